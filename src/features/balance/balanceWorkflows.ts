import { getBalance } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { UserActions } from '#/core/user/userSlice';
import { every, latest } from '#/core/workflow/watch';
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

export const refreshBalanceSaga = () => refreshSaga();

/** Fetches the balance behind the scenes: it isn't shown as loading. */
export const updateBalance = () => getBalanceSaga();

/** After these the balance is another one. Transactions and vouchers go by name, as they build on this feature. */
const BALANCE_CHANGES = [
  UserActions.autoLoginSuccess,
  'Transaction/RUN_SUCCESS',
  'Vouchers/GET_VOUCHER_SHARE_URL_SUCCESS',
  'Vouchers/ROLLBACK_SHARE_URL_SUCCESS',
];

export const balanceWatchers = () => [
  latest(BalanceActions.getBalance, getBalanceSaga),
  every(BalanceActions.refresh, refreshBalanceSaga),
  ...BALANCE_CHANGES.map((change) => latest(change, updateBalance)),
];
