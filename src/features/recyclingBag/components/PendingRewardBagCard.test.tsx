import { fireEvent, screen } from '@testing-library/react-native';
import type { ScanRecord } from '#/api/records/scan';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { getInitialState } from '#/core/user/UserState';
import { HouseholdActions } from '#/features/household/householdSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { PendingRewardBagCard } from './PendingRewardBagCard';

jest.mock('#/core/navigation/navigationService');

const access = { id: 'access', type: 'access' };
const levels: Record<string, object> = { SHOW_POINTS: access, HIDE_XP_VISIBILITY: access };

function show(
  reward: object | undefined,
  { isRecyclingBag = true, isPromptShown = null as boolean | null, accessLevels = levels } = {},
) {
  const user = getInitialState({ recycleHistory: [{ amountTimes: 1 }] as never });
  const store = makeStore({ preloadedState: { user } });
  const can = { id: 'can', recycle_bag_type: 'PRIVATE', recycleReward: [{ data: reward }] } as ScanRecord;
  const bag = reward ? [can] : [];
  store.dispatch(AppInfoActions.setAppInfo({ accessLevels } as never, null));
  store.dispatch(ScannerActions2.getRecyclingBagSuccess({ data: bag, isChanged: true }));
  store.dispatch(HouseholdActions.setProfileRewardsCardShown(isPromptShown));
  renderIn(store, <PendingRewardBagCard isRecyclingBag={isRecyclingBag} />);
  return store;
}

test.each([
  ['nothing, being empty', undefined, 'Your bag is empty', [], 'Scan packages', 'ScannerInit'],
  ['nothing for its packages', {}, 'No pending rewards', [], 'Scan waste', 'ScannerInit'],
  ['XP alone, though it is hidden', { xp: 5 }, 'Pending rewards', ['5'], 'Unlock rewards', 'Stations'],
  ['coins in place of hidden XP', { xp: 5, points: 7 }, 'Pending rewards', ['7'], 'Unlock rewards', 'Stations'],
  ['cash that the market does not show', { cash: 3 }, 'Pending rewards', [], 'Unlock rewards', 'Stations'],
])('a bag that brings %s', (_, reward, title, amounts, button, nextScreen) => {
  show(reward);
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(screen.queryAllByText(/^\d+$/).map(({ props }) => `${props.children}`)).toEqual(amounts);
  fireEvent.press(screen.getByText(button));
  const params = { startRecycleFromScanner: true };
  expect(navigateAnotherStackWithParams).toHaveBeenLastCalledWith('Scanner', nextScreen, params);
});

test('on the bag’s own screen nothing leads to the bag', () => {
  show({ xp: 5 });
  expect(screen.getAllByRole('button')).toEqual([screen.getByRole('button', { name: 'Unlock rewards' })]);
});

test('cash that can’t be written without an exchange rate has no tag', () => {
  show({ cash: 3 }, { accessLevels: { ...levels, SHOW_CASH: access } });
  expect(screen.getByText('Pending rewards')).toBeOnTheScreen();
  expect(screen.queryByText('null')).toBeNull();
});

test.each([
  ['Home', null, false],
  ['Home', false, false],
  ['the bag’s screen', null, null],
  ['the bag’s screen', false, true],
  ['Home', true, true],
])('on %s the prompt of the first drop-off goes from %s to %s', (place, isPromptShown, after) => {
  const store = show({}, { isRecyclingBag: place !== 'Home', isPromptShown });
  expect(store.getState().household.isProfileRewardsCardShown).toBe(after);
});
