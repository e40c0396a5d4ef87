import type { Action } from '@reduxjs/toolkit';
import { act, screen } from '@testing-library/react-native';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectRequestStatus } from '#/core/store/phases';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { BalanceActions, getInitialState as initialBalance } from '#/features/balance/balanceSlice';
import { ImpactActions } from '#/features/impact/impactSlice';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { ProfileStatistics } from './ProfileStatistics';

jest.mock('#/platform/refreshControl', () => ({ RefreshControl: () => null }));

const dropOffs = (amountTimes: number) => UserActions.getUserRecycleHistorySuccess({ data: [{ amountTimes }] });
const impact = (has_data: boolean) => ImpactActions.getPersonalImpactSuccess({ has_data, charity: { cash: 3 } });

function show(answers: Action[], { scans = 51, isGlobal = false } = {}) {
  const store = makeStore({ preloadedState: { balance: initialBalance({ balanceId: 1, scans, redeems: 5 }) } });
  const accessLevels = isGlobal ? { IS_GLOBAL_MARKET: { id: 'access', type: 'access' } } : {};
  store.dispatch(AppInfoActions.setAppInfo({ accessLevels } as never, null));
  renderScreen(store, <ProfileStatistics />);
  act(() => answers.forEach((answer) => store.dispatch(answer)));
}

const refused = 'This couldn’t be loaded';

test.each<[string, string, Parameters<typeof show>]>([
  ['Start scanning', 'Global impact', [[dropOffs(0)]]],
  [refused, 'Start scanning', [[UserActions.getUserRecycleHistoryFail()]]],
  ['Recycle 50+ packages to unlock your top stats', 'Top category', [[dropOffs(1), impact(true)], { scans: 50 }]],
  ['We’re collecting your data', 'Top category', [[dropOffs(1), impact(false)]]],
  ['Your stats (last 12 months)', 'We’re collecting your data', [[dropOffs(1)]]],
  [refused, 'We’re collecting your data', [[dropOffs(1), ImpactActions.getPersonalImpactFail()], { isGlobal: true }]],
  ['Top category', 'Charity', [[dropOffs(1), impact(true)], { isGlobal: true }]],
])('the tab shows "%s" and not "%s" (%#)', (present, absent, given) => {
  show(...given);
  expect(screen.getByText(present)).toBeTruthy();
  expect(screen.queryByText(absent)).toBeNull();
});

test('without an exchange rate the two amounts are dashes', () => {
  show([dropOffs(1), impact(true)]);
  expect(screen.getAllByText('-')).toHaveLength(2);
});

test('each visit counts the packages anew that others may have dropped off', () => {
  const store = makeStore();
  store.dispatch(TokenActions.setAuthTokenSuccess());
  store.dispatch(BalanceActions.getBalanceSuccess({ data: {} as never }));
  renderScreen(store, <ProfileStatistics />);
  expect(selectRequestStatus(BalanceActions.getBalance)(store.getState())).toBe('asked');
});
