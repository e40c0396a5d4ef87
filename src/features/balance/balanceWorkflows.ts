import { call, race, take } from 'typed-redux-saga';
import { getBalance } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { UserActions } from '#/core/user/userSlice';
import { every, latest } from '#/core/workflow/watch';
import { latestInSession } from '#/core/workflow/latestInSession';
import { BalanceActions } from './balanceSlice';
import { onGetBalanceSuccessAnalytics } from './onGetBalanceSuccessAnalytics';

export const getBalanceSaga = endpointSagaCreator({
  endpoint: getBalance,
  success: BalanceActions.getBalanceSuccess,
  fail: BalanceActions.getBalanceFail,
  error: BalanceActions.getBalanceError,
  reloadAction: BalanceActions.getBalance,
  analyticsGenerator: onGetBalanceSuccessAnalytics,
});

export const refreshSaga = endpointSagaCreator({
  endpoint: getBalance,
  success: BalanceActions.refreshSuccess,
  fail: BalanceActions.refreshFail,
  error: BalanceActions.refreshError,
});

/** Runs without an action, and ends with the session: a late answer must not reach the next user. */
const inSession = (saga: typeof getBalanceSaga) =>
  function* () {
    yield* race({ ended: call(saga), loggedOut: take(UserActions.logout.type) });
  };

export const refreshBalanceSaga = inSession(refreshSaga);

/** Fetches the balance behind the scenes: it isn't shown as loading. */
export const updateBalance = inSession(getBalanceSaga);

/** After these the balance is another one. Transactions and vouchers go by name, as they build on this feature. */
const BALANCE_CHANGES = [
  UserActions.autoLoginSuccess,
  'Transaction/RUN_SUCCESS',
  'Vouchers/GET_VOUCHER_SHARE_URL_SUCCESS',
  'Vouchers/ROLLBACK_SHARE_URL_SUCCESS',
];

export const balanceWatchers = () => [
  latestInSession(BalanceActions.getBalance, getBalanceSaga),
  every(BalanceActions.refresh, refreshBalanceSaga),
  ...BALANCE_CHANGES.map((change) => latest(change, updateBalance)),
];
