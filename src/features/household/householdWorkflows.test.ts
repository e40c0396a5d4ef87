import type { Action } from '@reduxjs/toolkit';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import type { RootState } from '#/app/reducers';
import { lostAnswerWatchers } from '#/api/lostAnswers/outcome/lostAnswerWatchers';
import { refetchWatchers } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectRequestStatus } from '#/core/store/phases';
import { UserActions } from '#/core/user/userSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { scannerWatchers } from '#/features/scanner/scannerWorkflows';
import { simulateLocation } from '#/platform/location/index.web';
import { simulatePermission } from '#/platform/permissions/index.web';
import { issueToken } from '#sandbox/auth';
import { removeMember } from '#sandbox/households';
import { addToBag } from '#sandbox/recycling';
import { neighbours } from '#sandbox/seed/households';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { accountOf, householdBag } from './bagRecords';
import { HouseholdActions } from './householdSlice';
import { householdWatchers } from './householdWatchers';
import { getRecyclingListById } from './recyclingBagGroups';

const FAMILY = { name: 'Family', color: '#CCE4FF', type: 'HOUSEHOLD' };
const INVITATION = { _id: neighbours.id, data: { name: 'Next door', color: '', creator: { fullname: '' } } };
const ACCEPTANCE = { groupId: neighbours.id, item: INVITATION };

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;
let lastSent: unknown;

const { fetch } = globalThis;
globalThis.fetch = (address, options) => {
  if (options?.method === 'POST') lastSent = JSON.parse(String(options.body));
  return fetch(address, options);
};

const startApp = (preloadedState?: Partial<RootState>) =>
  makeStore({
    preloadedState,
    watchers: [...householdWatchers(), ...scannerWatchers(), ...refetchWatchers(), ...lostAnswerWatchers()],
  });

const household = () => app.getState().household;
const selected = () => app.getState().appSettings.selectedRecyclingBag;
const notices = () => app.getState().appNotification.notifications.map(({ message }) => message);

const settled = () => until(() => !household().inProgress && !app.getState().scanner2.recyclingBagInProgress);

const ask: typeof app.succeeds = async (...request) => {
  const isDone = await app.succeeds(...request);
  await settled();
  return isDone;
};
const fetchList = () => ask(HouseholdActions.getHouseholdAccounts, undefined);

/** Gives the user these households, and selects the first. */
async function own(...ids: string[]) {
  const members = [demoUser.id, friendUser.id];
  const own = { ...neighbours, ...FAMILY, owner: demoUser.id, members };
  sandbox.state.households.push(...ids.map((id) => ({ ...own, id, name: id })));
  await fetchList();
  app.dispatch(AppSettingsActions.setSelectedRecyclingBag(householdBag(household().householdAccounts![0]!)));
}
const onServer = (id: string) => sandbox.state.households.find((one) => one.id === id)!;

beforeEach(async () => {
  jest.clearAllMocks();
  app = startApp();
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  updateAPIHeaders({ authorization: issueToken(sandbox.state, demoUser) });
  app.dispatch(UserActions.loginSuccess({ id: demoUser.id }));
  await Promise.all([fetchList(), ask(ScannerActions2.getRecyclingBag, undefined)]);
});

describe('creating a bag', () => {
  test.each([
    ['granted', { coords: { lat: 59.3, lng: 18.1 } }],
    ['denied', {}],
  ] as const)('with the position %s selects it', async (permission, place) => {
    simulatePermission('location', permission);
    simulateLocation({ latitude: 59.3, longitude: 18.1 });
    expect(await ask(HouseholdActions.createHousehold, { ...FAMILY, root: 'Dashboard' })).toBe(true);
    expect(lastSent).toEqual({ ...FAMILY, root: 'Dashboard', ...place });
    expect(selected()).toMatchObject({ ...FAMILY, id: household().createdHousehold!._id });
    expect(household()).toMatchObject({ inProgressCreateBag: false, householdAccounts: [{ data: FAMILY }] });
  });

  test.each([
    ['the limit', () => own('a', 'b', 'c', 'd'), 'group_max_limit'],
    ['a broken service', () => sandbox.steer.disturb({ on: 'POST /group', status: 500 }), ''],
    ['a lost network', () => app.dispatch(AppActions.setIsOffline()), ''],
  ])('comes to an end at %s', async (_what, prepare, error) => {
    await prepare();
    expect(await ask(HouseholdActions.createHousehold, FAMILY)).toBe(false);
    expect(household()).toMatchObject({ inProgressCreateBag: false, error });
  });

  const create = () => ask(HouseholdActions.createHousehold, FAMILY);
  const made = () => sandbox.state.households.filter(({ name }) => name === FAMILY.name);

  test.each([
    ['is there all the same', true],
    ['is not there, and can be made again', false],
  ])('whose answer got lost %s, beside an older one of that name', async (_what, afterwards) => {
    await own(FAMILY.name);
    sandbox.steer.disturb({ on: 'POST /group', times: 1, drop: true, afterwards });
    expect(await create()).toBe(afterwards);
    if (!afterwards) await create();
    expect(made()).toHaveLength(2);
    expect(selected().id).toBe(made()[1]!.id);
  });

  test('that nobody could find at first is found by the next press, and the one after that makes another', async () => {
    simulatePermission('location', 'denied');
    sandbox.steer.setServiceMode({ mode: 'strict' });
    sandbox.steer.disturb({ on: 'POST /group', times: 1, drop: true, afterwards: true });
    sandbox.steer.disturb({ on: 'GET /group', status: 500 });
    expect([await create(), made().length]).toEqual([false, 1]);
    sandbox.state.disturbances = [];
    simulatePermission('location', 'granted'); // the repeat differs in a word
    expect([await create(), made().length, selected().id]).toEqual([true, 1, made()[0]!.id]);
    expect([await create(), made().length]).toEqual([true, 2]);
  });

  test.each([
    ['deleted', HouseholdActions.deleteBag, 1],
    ['renamed', HouseholdActions.updateGroup, 2],
  ])('that came in spite of a lost answer, and was %s, can be made anew', async (_what, part, amount) => {
    sandbox.steer.disturb({ on: 'POST /group', times: 1, drop: true, afterwards: true });
    sandbox.steer.disturb({ on: 'GET /group', status: 500 });
    expect(await create()).toBe(false);
    sandbox.state.disturbances = [];
    await ask(part, { ...FAMILY, name: 'Cabin', groupId: made()[0]!.id });
    expect([await create(), made().length]).toEqual([true, 1]);
    expect(household().householdAccounts).toHaveLength(amount);
  });

  test('stays refused at the limit while the selected bag is checked', async () => {
    await own('a', 'b', 'c', 'd');
    await ask(HouseholdActions.createHousehold, FAMILY);
    await ask(HouseholdActions.getSelectedBagDetails, { groupId: 'a' });
    expect(household().error).toBe('group_max_limit');
  });
});

describe('the selected bag', () => {
  test('follows a new name, a removed member and every fetched list', async () => {
    await own('home');
    await ask(HouseholdActions.updateGroup, { ...FAMILY, groupId: 'home', color: '#285F3C' });
    expect(selected()).toMatchObject({ id: 'home', name: 'Family', color: '#285F3C' });
    await ask(HouseholdActions.removeGroupMember, { groupId: 'home', memberAccountId: String(friendUser.id) });
    expect(accountOf(selected()).data?.members).toMatchObject([{ accountId: demoUser.id }]);
    onServer('home').name = 'Upstairs';
    await fetchList();
    expect(selected().name).toBe('Upstairs');
  });

  test('stays as it is when packages are moved', async () => {
    await own('home', 'cabin');
    addToBag(sandbox, demoUser, [{ code: '1' }]);
    await ask(HouseholdActions.moveHousehold, { groupId: 'cabin' });
    expect(app.getState().scanner2.recyclingBag).toMatchObject([{ group_id: 'cabin' }]);
    expect(selected().id).toBe('home');
  });

  test('is the own one after deleting, and after leaving', async () => {
    await own('home', 'cabin', 'club');
    await ask(HouseholdActions.deleteBag, { groupId: 'home' });
    expect(selected()).toMatchObject({ id: '', type: 'PRIVATE', data: null });
    expect(household().householdAccounts).toHaveLength(2);
    expect(notices()).toEqual([]);

    await own();
    onServer('cabin').owner = friendUser.id;
    await ask(HouseholdActions.leaveGroup, { groupId: 'cabin' });
    expect([selected().id, selected().data]).toEqual(['', {}]);
    expect(notices()).toEqual([]);
  });

  test.each([
    ['leave', HouseholdActions.leaveGroup, 'DELETE /group/:id/members/leave', friendUser, true],
    ['leave', HouseholdActions.leaveGroup, 'DELETE /group/:id/members/leave', friendUser, false],
    ['deletion', HouseholdActions.deleteBag, 'DELETE /group/:id', demoUser, true],
    ['deletion', HouseholdActions.deleteBag, 'DELETE /group/:id', demoUser, false],
  ])('after a %s whose answer got lost goes by what has come of it', async (_what, part, on, owner, isDone) => {
    await own('home');
    onServer('home').owner = owner.id;
    sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: isDone });
    expect(await ask(part, { groupId: 'home' })).toBe(isDone);
    expect(selected().id).toBe(isDone ? '' : 'home');
    expect(notices()).toEqual([]);
  });

  const scanInto = (groupId?: string) =>
    app.succeeds(ScannerActions2.scan, { type: 'barcodes', items: [{ code: '1', code_type: 'ean13' }], groupId });

  test('that the user has left gives way without a word also when nobody could tell at first, and they went on', async () => {
    await own('home');
    onServer('home').owner = friendUser.id;
    sandbox.steer.disturb({ on: 'DELETE /group/:id/members/leave', times: 1, drop: true, afterwards: true });
    sandbox.steer.disturb({ on: 'GET /group', drop: true });
    expect(await ask(HouseholdActions.leaveGroup, { groupId: 'home' })).toBe(false);
    sandbox.steer.endDisturbances();
    await scanInto();
    await fetchList();
    expect([selected().id, notices()]).toEqual(['', []]);
  });

  test('that the user is leaving gives way without a word when a list comes before the answer', async () => {
    await own('home');
    onServer('home').owner = friendUser.id;
    const answer = sandbox.hold({ on: 'DELETE /group/:id/members/leave', times: 1, afterwards: true });
    const leave = ask(HouseholdActions.leaveGroup, { groupId: 'home' });
    await until(() => !sandbox.state.disturbances.length);
    await scanInto('home'); // refused, which has the list fetched
    await until(() => !selected().id);
    answer();
    await leave;
    expect(notices()).toEqual([]);
  });

  test.each([
    [
      'for a lost request',
      async () => {
        sandbox.steer.disturb({ on: 'DELETE /group/:id/members/leave', times: 1, drop: true });
        expect(await ask(HouseholdActions.leaveGroup, { groupId: 'home' })).toBe(false);
        await fetchList();
      },
    ],
    [
      'without a network',
      async () => {
        app.dispatch(AppActions.setIsOffline());
        expect(await ask(HouseholdActions.leaveGroup, { groupId: 'home' })).toBe(false);
        app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
      },
    ],
  ])('that the user couldn’t leave %s is told of when it is lost after that', async (_why, fail) => {
    await own('home');
    await fail();
    removeMember(sandbox.state, onServer('home'), demoUser.id);
    await fetchList();
    await until(() => notices().length);
    expect(selected().id).toBe('');
  });

  test.each([
    ['the list has others', ['home', 'cabin'], fetchList],
    ['the list is empty', ['home'], fetchList],
    ['its check is refused', ['home'], () => ask(HouseholdActions.getSelectedBagDetails, { groupId: 'home' })],
    ['a scan is refused', ['home'], () => scanInto('home')],
  ])('gives way when it is lost and %s, and the user is told of their own packages', async (_what, ids, notice) => {
    await own(...ids);
    for (const user of [demoUser, demoUser, friendUser]) addToBag(sandbox, user, [{ code: '1', groupId: 'home' }]);
    await ask(ScannerActions2.getRecyclingBag, undefined);
    removeMember(sandbox.state, onServer('home'), demoUser.id);
    await notice();
    await until(() => notices().length);
    await settled();
    expect(selected()).toMatchObject({ id: '', data: null });
    expect(notices()).toEqual(['The shared bag home was deleted. Your packages (2) are now in your private bag.']);
    expect(household().householdAccounts).toHaveLength(ids.length - 1);
    expect(getRecyclingListById(app.getState().scanner2.recyclingBag)).toHaveLength(2);
  });

  test('that is lost after the user has left and joined it again counts only what came into it since', async () => {
    await own('home', 'cabin');
    const { members } = onServer('home');
    addToBag(sandbox, demoUser, [{ code: '1', groupId: 'home' }]);
    await ask(ScannerActions2.getRecyclingBag, undefined);
    onServer('home').owner = friendUser.id;
    await ask(HouseholdActions.leaveGroup, { groupId: 'home' });
    await fetchList();

    onServer('home').members = members;
    await fetchList();
    app.dispatch(AppSettingsActions.setSelectedRecyclingBag({ ...selected(), id: 'home', name: 'home' }));
    addToBag(sandbox, demoUser, [{ code: '2', groupId: 'home' }]);
    await ask(ScannerActions2.getRecyclingBag, undefined);
    removeMember(sandbox.state, onServer('home'), demoUser.id);
    await fetchList();
    await until(() => notices().length);
    expect(notices()).toEqual(['The shared bag home was deleted. Your packages (1) are now in your private bag.']);
  });

  test('gives way when a fetch of the packages finds none of it, and only if it is lost', async () => {
    await own('home');
    await ask(ScannerActions2.getRecyclingBag, undefined);
    await settled();
    expect(selected().id).toBe('home');

    addToBag(sandbox, demoUser, [{ code: '1', groupId: 'home' }]);
    await ask(ScannerActions2.getRecyclingBag, undefined);
    removeMember(sandbox.state, onServer('home'), demoUser.id);
    await ask(ScannerActions2.getRecyclingBag, undefined);
    await until(() => notices().length);
    expect(selected()).toMatchObject({ id: '', data: null });
    expect(notices()).toEqual(['The shared bag home was deleted. Your packages (1) are now in your private bag.']);
  });

  test.each([
    ['packages', 'GET /group', 2],
    ['bags', 'GET /scans/pre', 2],
    ['bags, and others have dropped off the packages', 'GET /scans/pre', 0],
  ])('that was lost while the app was closed is told of when a start fetches first the %s', async (_what, on, left) => {
    await own('home', 'cabin');
    for (const user of [demoUser, demoUser, friendUser]) addToBag(sandbox, user, [{ code: '1', groupId: 'home' }]);
    await ask(ScannerActions2.getRecyclingBag, undefined);
    removeMember(sandbox.state, onServer('home'), demoUser.id);
    if (!left) sandbox.state.scans = [];
    app.end();
    const { user, appSettings, household: saved } = app.getState();
    app = startApp({ user, appSettings, household: saved });
    app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));

    sandbox.steer.disturb({ on, times: 1, delay: 200 });
    app.dispatch<Action>(ScannerActions2.getRecyclingBag());
    app.dispatch<Action>(HouseholdActions.getHouseholdAccounts());
    await until(() => household().householdAccounts?.length === 1);
    expect(selected().id).toBe('');
    await until(() => notices().length);
    await settled();
    const place = left
      ? `Your packages (${left}) are now in your private bag.`
      : "You're now scanning into your private bag.";
    expect(notices()).toEqual([`The shared bag home was deleted. ${place}`]);
  });

  test('that was joined again stays when a refusal from before comes late', async () => {
    await own('home');
    const { members } = onServer('home');
    removeMember(sandbox.state, onServer('home'), demoUser.id);
    const refuse = sandbox.hold({ on: 'GET /group/:id', times: 1, afterwards: true });
    const check = ask(HouseholdActions.getSelectedBagDetails, { groupId: 'home' });
    await until(() => !sandbox.state.disturbances.length);
    onServer('home').members = members;
    refuse();
    await check;
    expect([selected().id, notices()]).toEqual(['home', []]);
  });

  test('that is refused stays without a word while the list can’t be fetched', async () => {
    await own('home');
    removeMember(sandbox.state, onServer('home'), demoUser.id);
    sandbox.steer.disturb({ on: 'GET /group', status: 500 });
    await ask(HouseholdActions.getSelectedBagDetails, { groupId: 'home' });
    await until(() => selectRequestStatus(HouseholdActions.getHouseholdAccounts)(app.getState()) === 'failed');
    expect([selected().id, app.getState().app.showMaintenancePopup]).toEqual(['home', false]);
  });

  test.each([{ status: 500 }, { drop: true }])('stays without a word when nobody can tell: %o', async (failure) => {
    await own('home');
    sandbox.steer.disturb({ on: 'GET /group/:id', times: 3, ...failure });
    addToBag(sandbox, demoUser, [{ code: '1' }]);
    await ask(ScannerActions2.getRecyclingBag, undefined);
    await until(() => !sandbox.state.disturbances.length);
    await settled();
    expect(app.getState().app).toMatchObject({ showMaintenancePopup: false, showCheckNetworkPopup: false });
    expect(selected().id).toBe('home');
  });
});

describe('an invitation', () => {
  const open = () => ask(HouseholdActions.getInviteDetails, { invite_code: 'NEIGHBOURS' });

  test('that is accepted selects the joined bag, also in place of another household', async () => {
    await own('home');
    await open();
    expect(household().isVisibleHouseholdInvitingPopup).toBe(true);
    await ask(HouseholdActions.acceptInvite, ACCEPTANCE);
    expect(selected()).toMatchObject({ id: neighbours.id, name: 'Neighbours' });
    expect(household()).toMatchObject({ isVisibleHouseholdInvitingPopup: false, householdInviteDetails: null });
    expect(notices()).toEqual(['You can now recycle using the bag "Next door".']);
  });

  test('that is accepted selects the joined bag also when the last one has been deleted meanwhile', async () => {
    await own('home');
    sandbox.state.households = sandbox.state.households.filter(({ id }) => id !== 'home');
    await open();
    await ask(HouseholdActions.acceptInvite, ACCEPTANCE);
    await settled();
    expect(selected().id).toBe(neighbours.id);
    expect(notices()).toEqual(['You can now recycle using the bag "Next door".']);
  });

  test('keeps the joined bag when a list from before arrives late', async () => {
    await open();
    sandbox.steer.disturb({ on: 'GET /group', delay: 300, afterwards: true, times: 1 });
    const list = fetchList();
    await ask(HouseholdActions.acceptInvite, ACCEPTANCE);
    await list;
    expect(selected().id).toBe(neighbours.id);
    expect(notices()).toHaveLength(1);
  });

  test('leaves one alone that is opened before the answer', async () => {
    await open();
    const next = { ...INVITATION, _id: 'cabin' };
    const joined = ask(HouseholdActions.acceptInvite, ACCEPTANCE);
    app.dispatch(HouseholdActions.getInviteDetailsSuccess(next));
    await joined;
    expect(household()).toMatchObject({ isVisibleHouseholdInvitingPopup: true, householdInviteDetails: next });
  });

  test('counts as accepted when only the list is refused', async () => {
    await open();
    sandbox.steer.disturb({ on: 'GET /group', status: 400, errorCode: 'other' });
    expect(await ask(HouseholdActions.acceptInvite, ACCEPTANCE)).toBe(true);
    expect([household().householdErrorCode, selected().id]).toEqual([null, '']);
  });

  test.each([
    ['is kept for later without an answer', { drop: true }, { postponedInviteDetails: [INVITATION] }],
    [
      'is explained and gone when it is refused',
      { status: 400, errorCode: 'group_max_members' },
      {
        postponedInviteDetails: null,
        householdErrorCode: 'group_max_members',
        householdInviteDetails: { error: true },
      },
    ],
    [
      'is explained also when the service has no code for it',
      { status: 400, errorCode: '' },
      { householdErrorCode: 'other' },
    ],
  ])('%s', async (_what, disturbance, outcome) => {
    sandbox.steer.disturb({ on: 'PATCH /group/:id/members/accept', ...disturbance });
    app.dispatch<Action>(HouseholdActions.acceptInvite(ACCEPTANCE));
    await settled();
    expect(household()).toMatchObject(outcome);
  });

  test('is stored with the household that its link leads to', async () => {
    await own('home', 'cabin');
    await ask(HouseholdActions.getInviteLink, { id: 'home' });
    sandbox.steer.disturb({ on: 'PATCH /group/share/:id', status: 400 });
    await ask(HouseholdActions.getInviteLink, { id: 'cabin' });
    expect(household().inviteLinkData).toMatchObject({
      householdId: 'home',
      data: { invite_link: expect.any(String) },
    });
  });
});
