import { put, select } from 'typed-redux-saga';
import { acceptedResult } from '#/api/rest/acceptedResult';
import {
  getRedeems,
  getTrustlySelectAccountUrl,
  markAsDoneRedeem,
  redeemVoucher,
  updateRedeem,
} from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { tellNotSent } from '#/core/appNotification/tellNotSent';
import { selectLocalPoints } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { BALANCE_MAIN, VOUCHERS_BRANDS_LIST } from '#/core/routes';
import { every, latest, leading } from '#/core/workflow/watch';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import {
  getNextPossibleRedeemsBrandSaga,
  getNextPossibleRedeemsReceiptsSaga,
  getNextPossibleRedeemsSaga,
} from './nextRedeemWorkflows';
import { isInProgress, selectRedeems } from './redeemsSelectors';
import { ALL_REDEEMS, RedeemsActions } from './redeemsSlice';
import { spendCoins } from './spendCoins';

export { getNextPossibleRedeemsReceiptsSaga };

const getRedeemsSaga = endpointSagaCreator({
  endpoint: getRedeems,
  extractResult: acceptedResult,
  success: RedeemsActions.getRedeemsSuccess,
  fail: RedeemsActions.getRedeemsFail,
  error: RedeemsActions.getRedeemsError,
  reloadAction: RedeemsActions.getRedeems,
});

const markAsDoneSaga = endpointSagaCreator({
  endpoint: markAsDoneRedeem,
  extractResult: acceptedResult,
  success: RedeemsActions.markAsDoneRedeemSuccess,
  fail: RedeemsActions.markAsDoneRedeemFail,
  error: RedeemsActions.markAsDoneRedeemError,
});

const updateRedeemSaga = endpointSagaCreator({
  endpoint: updateRedeem,
  extractResult: acceptedResult,
  success: RedeemsActions.updateRedeemSuccess,
  fail: RedeemsActions.updateRedeemFail,
  error: RedeemsActions.updateRedeemError,
});

const getSelectAccountUrlSaga = endpointSagaCreator({
  endpoint: getTrustlySelectAccountUrl,
  extractResult: acceptedResult,
  success: RedeemsActions.getTrustlySelectAccountUrlSuccess,
  fail: RedeemsActions.getTrustlySelectAccountUrlFail,
  error: RedeemsActions.getTrustlySelectAccountUrlError,
  reloadAction: RedeemsActions.getTrustlySelectAccountUrl,
});

export function* redeemVoucherSaga({ data, resolve, reject }: ReturnType<typeof RedeemsActions.redeemVoucher>) {
  const answer = yield* spendCoins(() => redeemVoucher(data), {
    failAction: RedeemsActions.redeemVoucherFail,
    errorAction: RedeemsActions.redeemVoucherError,
    reject,
    extraInfo: { module: 'redeemVoucherSaga' },
  });
  if (!answer) return;
  const redeem = answer.data;

  // The Coins are spent: whatever happens from here on, the caller gets the code.
  try {
    const localPoints = yield* select(selectLocalPoints());
    const price = data.price?.points;
    yield* put(BalanceActions.refresh());
    if (data.couponMethod !== 'money') {
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.VOUCHERS_REDEEM_SUCCESS, {
        redeemData: redeem,
        voucherData: data,
      });
    }
    yield* put(RedeemsActions.redeemVoucherSuccess({ data: redeem }));
    if (price && localPoints) yield* put(AppSettingsActions.setLocalPoints(localPoints - price));
  } catch (fault) {
    resolve?.(redeem, data);
    throw fault;
  }
  resolve?.(redeem, data);
}

/** Fetches the user's redeems for the screens that show them, unless they are there or on their way. */
export function* getRedeemsData() {
  const route = yield* select(selectActiveRouteName());
  if (route !== BALANCE_MAIN && route !== VOUCHERS_BRANDS_LIST) return;
  if ((yield* select(isInProgress())) || (yield* select(selectRedeems())).length) return;
  yield* put(RedeemsActions.getRedeems(ALL_REDEEMS));
}

export const redeemWatchers = () => [
  every(RedeemsActions.getRedeems, getRedeemsSaga),
  every(RedeemsActions.markAsDoneRedeem, markAsDoneSaga),
  every(RedeemsActions.markAsDoneRedeemError, tellNotSent(RedeemsActions.clearRedeemError)),
  every(RedeemsActions.updateRedeem, updateRedeemSaga),
  every(RedeemsActions.getTrustlySelectAccountUrl, getSelectAccountUrlSaga),
  leading(RedeemsActions.redeemVoucher, redeemVoucherSaga),
  latest(RedeemsActions.getNextPossibleRedeems, getNextPossibleRedeemsSaga),
  latest(RedeemsActions.getNextPossibleRedeemsBrand, getNextPossibleRedeemsBrandSaga),
  latest(RedeemsActions.getNextPossibleRedeemsReceipts, getNextPossibleRedeemsReceiptsSaga),
  latest(RedeemsActions.getNextPossibleRedeemsSuccess, getRedeemsData),
  latest(RedeemsActions.redeemVoucherSuccess, getNextPossibleRedeemsSaga),
  latest(RedeemsActions.redeemVoucherSuccess, getNextPossibleRedeemsReceiptsSaga),
];
export default redeemWatchers;
