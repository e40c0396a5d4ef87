import { call, put, select } from 'typed-redux-saga';
import { findKey } from '#/api/lostAnswers/outcome/sentBefore';
import { settle } from '#/api/lostAnswers/stages';
import { isEndOfDay, type Redeem } from '#/api/records/redeem';
import {
  getRedeems,
  getTrustlySelectAccountUrl,
  markAsDoneRedeem,
  redeemVoucher,
  updateRedeem,
} from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { serving } from '#/api/rest/serving';
import { selectLocalPoints } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { transactionTypes } from '#/core/constants';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { BALANCE_MAIN, VOUCHERS_BRANDS_LIST } from '#/core/routes';
import { serviceTime } from '#/core/time/serviceClock';
import { every, inTurn, latest } from '#/core/workflow/watch';
import { requestPayment } from '#/features/payments/lostPayments';
import { paymentFingerprint } from '#/features/payments/paymentFingerprint';
import messages from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { followCoupon, requestCoupon } from './lostCoupons';
import {
  getNextPossibleRedeemsBrandSaga,
  getNextPossibleRedeemsReceiptsSaga,
  getNextPossibleRedeemsSaga,
} from './nextRedeemWorkflows';
import { isInProgress, selectEtag, selectRedeem, selectRedeems } from './redeemsSelectors';
import { ALL_REDEEMS, RedeemsActions, type RedeemRequest } from './redeemsSlice';
import { settleOrder } from './settleOrder';

export { getNextPossibleRedeemsReceiptsSaga };

const { MONEY_VOUCHERS_REDEEM_SUCCESS, VOUCHERS_REDEEM_SUCCESS } = ANALYTICS_EVENTS;

const getRedeemsSaga = requestSaga(RedeemsActions, 'getRedeems', getRedeems, {
  reloadAction: () => RedeemsActions.getRedeems(ALL_REDEEMS),
  // Each way back from a coupon asks for them.
  etagSelector: selectEtag,
});

const sendMarkAsDone = requestSaga(RedeemsActions, 'markAsDoneRedeem', markAsDoneRedeem);

export function* markAsDoneSaga(action: ReturnType<typeof RedeemsActions.markAsDoneRedeem>) {
  const redeem = yield* select(selectRedeem(action.data.voucherId));
  if (redeem) settleOrder(redeem);
  yield* call(sendMarkAsDone, action);
}

const updateRedeemSaga = requestSaga(RedeemsActions, 'updateRedeem', updateRedeem);

const getSelectAccountUrlSaga = requestSaga(RedeemsActions, 'getTrustlySelectAccountUrl', getTrustlySelectAccountUrl, {
  isReloaded: true,
});

/** Before this moment. Services may tell whole seconds only. */
function hasRunOut({ validTo }: Redeem, moment: number) {
  if (!validTo) return false;
  return validTo.getTime() < (isEndOfDay(validTo) ? serviceTime(moment) : moment) - 1000;
}

/** The same order again brings a coupon whose answer got lost. Once that has run out, a new one is meant. */
function* takeCoupon(order: RedeemRequest) {
  const lostKey = findKey('redeemVoucher', order);
  const now = Date.now();
  const coupon = yield* requestCoupon(order);
  if (!lostKey || !hasRunOut(coupon, now)) return coupon;
  settle(lostKey);
  return yield* requestCoupon(order);
}

const buy = serving(
  RedeemsActions,
  'redeemVoucher',
  function* (data) {
    const { couponMethod, price } = data;
    // Without a fingerprint: that the history shows it is no news, for the same again brings the one that was bought.
    if (couponMethod !== 'money') return yield* takeCoupon(data);
    const fingerprint = paymentFingerprint({ type: transactionTypes.MONEY_VOUCHER, points: price?.points });
    // Money leaves no coupon, so nobody reads more of it.
    const exchanged = yield* requestPayment(redeemVoucher, { ...data, fingerprint });
    return exchanged ?? ({ couponMethod } as Redeem);
  },
  { unconfirmedMessage: messages.app.form.error.transactionUnconfirmed },
);

export function* redeemVoucherSaga({ data, resolve, reject }: ReturnType<typeof RedeemsActions.redeemVoucher>) {
  const redeem = yield* buy({ data, reject });
  if (!redeem) return;

  // The Coins are spent: whatever happens from here on, the caller gets the code.
  try {
    const localPoints = yield* select(selectLocalPoints());
    const price = data.price?.points;
    void AnalyticsService.sendEvent(
      data.couponMethod === 'money' ? MONEY_VOUCHERS_REDEEM_SUCCESS : VOUCHERS_REDEEM_SUCCESS,
      { redeemData: redeem, voucherData: { ...data, id: data.voucher_type_id } },
    );
    yield* put(RedeemsActions.redeemVoucherSuccess({ data: redeem }));
    if (price && localPoints) yield* put(AppSettingsActions.setLocalPoints(localPoints - price));
  } finally {
    resolve?.(redeem, data);
  }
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
  every(RedeemsActions.updateRedeem, updateRedeemSaga),
  every(RedeemsActions.getTrustlySelectAccountUrl, getSelectAccountUrlSaga),
  inTurn(RedeemsActions.redeemVoucher, redeemVoucherSaga),
  every(RedeemsActions.followCoupon, followCoupon),
  latest(RedeemsActions.getNextPossibleRedeems, getNextPossibleRedeemsSaga),
  latest(RedeemsActions.getNextPossibleRedeemsBrand, getNextPossibleRedeemsBrandSaga),
  latest(RedeemsActions.getNextPossibleRedeemsReceipts, getNextPossibleRedeemsReceiptsSaga),
  latest(RedeemsActions.getNextPossibleRedeemsSuccess, getRedeemsData),
];
export default redeemWatchers;
