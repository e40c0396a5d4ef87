import type { HouseholdInvite } from '#/api/records/household';
import type { ScanRecord } from '#/api/records/scan';
import type { RootState } from '#/app/reducers';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import type { SelectedRecyclingBag } from '#/core/appSettings/privateRecyclingBag';
import { UserActions } from '#/core/user/userSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { stateAfter } from '#test/stateAfter';
import * as select from './bagSelectors';
import { getInitialState, household, HouseholdActions } from './householdSlice';
import { getCountRecyclingListById, getGroupedRecyclingList, getRecyclingListById } from './recyclingBagGroups';

const invite = (_id: string, name = _id): HouseholdInvite => ({
  _id,
  data: { name, color: '#CCE4FF', creator: { fullname: 'Anna' } },
});

describe('the invitations that wait', () => {
  const postpone = (...invites: HouseholdInvite[]) =>
    invites.map(HouseholdActions.setPostponedInviteDetails).reduce(household, getInitialState());
  const namesIn = ({ postponedInviteDetails }: ReturnType<typeof household>) =>
    postponedInviteDetails?.map(({ data }) => data.name) ?? null;

  test('are one a household, and a failed one is none', () => {
    const state = postpone(invite('home'), invite('work'), invite('home', 'renamed'));
    expect(namesIn(state)).toEqual(['home', 'work']);
    expect(household(state, HouseholdActions.setPostponedInviteDetails({ error: true }))).toBe(state);
  });

  test('go one by one; the last one whichever is named', () => {
    const without = (id: string, state: ReturnType<typeof household>) =>
      household(state, HouseholdActions.deletePostponedInviteDetails(id));
    const two = postpone(invite('home'), invite('work'));
    expect(namesIn(without('other', two))).toEqual(['home', 'work']);
    expect(namesIn(without('home', two))).toEqual(['work']);
    expect(namesIn(without('other', postpone(invite('home'))))).toBeNull();
    expect(namesIn(without('other', getInitialState()))).toBeNull();
  });
});

test('an invitation that is still open waits when another one comes, and not when it comes again', () => {
  const waiting = [invite('home'), invite('home'), invite('work')]
    .map(HouseholdActions.getInviteDetailsSuccess)
    .reduce<ReturnType<typeof household>[]>((states, action) => [...states, household(states.at(-1), action)], [])
    .map(({ postponedInviteDetails }) => postponedInviteDetails);
  expect(waiting).toEqual([null, null, [invite('home')]]);
});

test('a refused invitation ends the request and leaves its mark until the logout', () => {
  const asked = household(undefined, HouseholdActions.getInviteDetails({ invite_code: 'a' }));
  expect(asked.inProgress).toBe(true);
  const refused = household(asked, HouseholdActions.getInviteDetailsSuccess({ error: true }));
  expect(refused).toMatchObject({ householdInviteDetails: { error: true }, inProgress: false, error: '' });
  expect(household(refused, UserActions.logout())).toEqual(getInitialState());
});

const reward = (xp: number, points: number, cash: number) => [{ data: { xp, points, cash, connected_points: 1 } }];

const bag = [
  { id: 'can', recycle_bag_type: 'PRIVATE', addedPerson: '7', xp: 3, co2: 10, recycleReward: reward(1, 2, 0.5) },
  { id: 'jar', group_id: 'home', addedPerson: '7', xp: 4, co2: 20, recycleReward: reward(10, 20, 5) },
  { id: 'box', group_id: 'home', addedPerson: '8', xp: 5, co2: 30, scanReward: [{}, ...reward(2, 0, 0)] },
].map((item) => ({ scanReward: [], recycleReward: [], ...item })) as unknown as ScanRecord[];

const idsOf = (items: { id: string }[] | null) => items?.map(({ id }) => id);

test.each([
  [{}, ['can']],
  [undefined, ['can']],
  [{ id: 'home', type: 'PRIVATE' }, ['can']],
  [{ id: 'home', type: 'HOUSEHOLD' }, ['jar', 'box']],
  [{ id: 'home' }, ['jar', 'box']],
  [{ id: 'empty', type: 'HOUSEHOLD' }, []],
])('the bag %j holds %j', (reference, ids) => {
  expect(idsOf(getGroupedRecyclingList(bag, reference))).toEqual(ids);
});

test('the packages of a drop-off stay in their order when the bag comes in another', () => {
  const packages = ['A', 'B', 'C'].map((id) => ({ id }) as ScanRecord);
  const [first, , third] = packages.map((one) => ({ ...one, group_id: 'own' }));
  const state = [
    HouseholdActions.setTargetPackagesListForRecycle(packages),
    ScannerActions2.getRecyclingBagSuccess({ data: [third!, first!], isChanged: true }),
  ].reduce(household, getInitialState());
  expect(state.targetPackagesListForRecycle).toEqual([first, third]);
});

test('an id alone names a bag', () => {
  expect(idsOf(getRecyclingListById(bag))).toEqual(['can']);
  expect(getCountRecyclingListById(bag, 'home')).toBe(2);
  expect(getCountRecyclingListById(undefined, 'home')).toBe(0);
});

describe('the selected bag', () => {
  const start = stateAfter(AppInfoActions.setAppInfo({ exchangeRates: { SEK: 2 } } as never, null));
  const withBag = (selected: Partial<SelectedRecyclingBag>, recyclingBag?: ScanRecord[]) =>
    ({
      ...start,
      user: { ...start.user, id: 7, currency: 'SEK' },
      appSettings: {
        ...start.appSettings,
        selectedRecyclingBag: { ...start.appSettings.selectedRecyclingBag, ...selected },
      },
      scanner2: { recyclingBag },
    }) as RootState;
  const home = { id: 'home', type: 'HOUSEHOLD' };

  test('tells its packages and what they will bring', () => {
    const state = withBag(home, bag);
    expect(idsOf(select.selectSelectedBagPackages()(state))).toEqual(['jar', 'box']);
    expect(select.selectedRecyclingBagPendingRewards()(state)).toEqual({
      xp: 10,
      points: 21,
      cash: 5,
      co2: 50,
      cashValue: '10 SEK',
    });
    expect(select.selectedRecyclingBagPendingRewards()(withBag({}, bag))).toMatchObject({ xp: 1, cashValue: '1 SEK' });
  });

  test('is one of several that the user scans into', () => {
    const state = withBag(home, bag);
    expect(idsOf(select.selectUserScans()(state))).toEqual(['can', 'jar']);
    expect(select.selectPrivateBagAmount()(state)).toBe(1);
    expect(select.selectRecyclingBagXp()(state)).toBe(12);
    expect(select.selectPendingRecyclingXP()(state)).toEqual({ recycleXp: 11, scanXp: 2 });
  });

  test('is empty before the list has come', () => {
    const state = withBag(home);
    expect(select.selectSelectedBagAmount()(state)).toBe(0);
    expect(select.selectUserScans()(state)).toBeNull();
    expect(select.selectedRecyclingBagPendingRewards()(state)).toMatchObject({ xp: 0, cashValue: 0 });
  });
});
