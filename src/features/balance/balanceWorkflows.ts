import { call, select } from 'typed-redux-saga';
import { getBalance } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { selectRequestStatus } from '#/core/store/phases';
import { UserActions } from '#/core/user/userSlice';
import { every, latest } from '#/core/workflow/watch';
import { BalanceActions } from './balanceSlice';
import { onGetBalanceSuccessAnalytics } from './onGetBalanceSuccessAnalytics';

export const getBalanceSaga = requestSaga(BalanceActions, 'getBalance', getBalance, {
  isReloaded: true,
  analyticsGenerator: onGetBalanceSuccessAnalytics,
});

export const refreshSaga = requestSaga(BalanceActions, 'refresh', getBalance, {
  analyticsGenerator: onGetBalanceSuccessAnalytics,
});

export const refreshBalanceSaga = () => refreshSaga();

/** Fetches the balance behind the scenes: it isn't shown as loading. */
export const updateBalance = () => getBalanceSaga();

/** Whoever shows the balance may have asked for it already. */
function* fetchAfterSignIn() {
  const last = yield* select(selectRequestStatus(BalanceActions.getBalance));
  if (last === 'due' || last === 'failed') yield* call(updateBalance);
}

export const balanceWatchers = () => [
  latest(BalanceActions.getBalance, getBalanceSaga),
  every(BalanceActions.refresh, refreshBalanceSaga),
  latest(UserActions.autoLoginSuccess, fetchAfterSignIn),
];
