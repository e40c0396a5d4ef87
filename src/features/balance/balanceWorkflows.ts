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
  analyticsGenerator: onGetBalanceSuccessAnalytics,
});

export const refreshBalanceSaga = () => refreshSaga();

/** Fetches the balance behind the scenes: it isn't shown as loading. */
export const updateBalance = () => getBalanceSaga();

export const balanceWatchers = () => [
  latest(BalanceActions.getBalance, getBalanceSaga),
  every(BalanceActions.refresh, refreshBalanceSaga),
  latest(UserActions.autoLoginSuccess, updateBalance),
];
