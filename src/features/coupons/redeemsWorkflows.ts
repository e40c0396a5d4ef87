import type { Action } from '@reduxjs/toolkit';
import { call, cancel, delay, fork, put, race, select, take } from 'typed-redux-saga';
import type { Failure } from '#/api/Failure';
import { isSince } from '#/api/lostAnswers/entries';
import { lookUntilSeen, requestAndLook } from '#/api/lostAnswers/outcome/look';
import { findKey } from '#/api/lostAnswers/outcome/sentBefore';
import { isInDoubt, LONGEST_WORK, setStage, settle } from '#/api/lostAnswers/stages';
import { isEndOfDay, type Redeem } from '#/api/records/redeem';
import type { RequestData } from '#/api/rest/Api';
import {
  getRedeems,
  getTrustlySelectAccountUrl,
  markAsDoneRedeem,
  redeemVoucher,
  updateRedeem,
} from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { selectLocalPoints } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { transactionTypes } from '#/core/constants';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { BALANCE_MAIN, VOUCHERS_BRANDS_LIST } from '#/core/routes';
import { serviceTime } from '#/core/time/serviceClock';
import { every, inTurn, latest, type Workflow } from '#/core/workflow/watch';
import { requestPayment } from '#/features/payments/lostPayments';
import { paymentFingerprint } from '#/features/payments/paymentFingerprint';
import messages from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import {
  getNextPossibleRedeemsBrandSaga,
  getNextPossibleRedeemsReceiptsSaga,
  getNextPossibleRedeemsSaga,
} from './nextRedeemWorkflows';
import { isInProgress, selectEtag, selectRedeem, selectRedeems } from './redeemsSelectors';
import { ALL_REDEEMS, RedeemsActions } from './redeemsSlice';
import { settleOrder } from './settleOrder';
import { takenNotice } from './takenNotice';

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

/** What an order that has left at this time has brought, if the list knows it. */
const findTaken = (redeems: Redeem[], { voucher_type_id }: RequestData, firstSentAt: number) =>
  redeems.find(
    ({ voucherId, share, redeemDate }) =>
      voucherId === voucher_type_id && !share && isSince(serviceTime(redeemDate.getTime()), firstSentAt),
  );

/** Before this moment. Services may tell whole seconds only. */
function hasRunOut({ validTo }: Redeem, moment: number) {
  if (!validTo) return false;
  return validTo.getTime() < (isEndOfDay(validTo) ? serviceTime(moment) : moment) - 1000;
}

/** A coupon whose answer got lost, or is long in coming, may be among the user's by now. */
function* takeCoupon(order: RequestData): Workflow<Redeem> {
  const lostKey = findKey('redeemVoucher', order);
  const now = Date.now();
  const { result } = yield* requestAndLook(redeemVoucher, order, function* ({ firstSentAt }) {
    const { result: redeems } = yield* request(getRedeems, ALL_REDEEMS);
    const taken = findTaken(redeems, order, firstSentAt);
    return taken && { result: taken };
  });
  if (!lostKey || !hasRunOut(result, now)) return result;
  // The same again has brought the one that got lost, and a new one is meant.
  settle(lostKey);
  return yield* call(takeCoupon, order);
}

/** Gives nothing when the service doesn't. */
function* listRedeems() {
  yield* put(AppActions.silenceNextFailure(RedeemsActions.getRedeems.type));
  yield* put(RedeemsActions.getRedeems(ALL_REDEEMS));
  const { getRedeemsSuccess, getRedeemsFail, getRedeemsError } = RedeemsActions;
  return (yield* race({ listed: take(getRedeemsSuccess), failed: take([getRedeemsFail.type, getRedeemsError.type]) }))
    .listed;
}

/** A coupon that nobody knew of in time is told of as soon as the list has it, for it may hold for minutes only. */
export function* tellOfLateCoupon({ order, key, firstSentAt }: ReturnType<typeof RedeemsActions.followCoupon>) {
  const find = function* () {
    return findTaken(yield* select(selectRedeems()), order, firstSentAt);
  };
  const isSameLostAgain = (action: Action & { key?: string }) =>
    action.type === RedeemsActions.followCoupon.type && action.key === key;
  const looking = yield* fork(function* () {
    const seen = lookUntilSeen(function* () {
      yield* listRedeems();
      return yield* find();
    });
    yield* race({ seen, late: delay(LONGEST_WORK), another: take(isSameLostAgain) });
  });
  while (isInDoubt(key)) {
    const taken = yield* find();
    if (taken) {
      setStage(key, 'shown');
      yield* put(AppNotificationActions.addNotification(takenNotice(taken)));
    } else yield* take(RedeemsActions.getRedeemsSuccess.type);
  }
  yield* cancel(looking);
}

const buy = serving(
  RedeemsActions,
  'redeemVoucher',
  function* (data) {
    const { couponMethod, price } = data;
    // Without a fingerprint: that the history shows it is no news, for the same again brings the one that was bought.
    if (couponMethod !== 'money') {
      try {
        return yield* takeCoupon(data);
      } catch (failure) {
        const { isUnconfirmed, key, firstSentAt } = failure as Failure;
        if (isUnconfirmed && key && firstSentAt) yield* put(RedeemsActions.followCoupon(data, { key, firstSentAt }));
        throw failure;
      }
    }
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
  every(RedeemsActions.followCoupon, tellOfLateCoupon),
  latest(RedeemsActions.getNextPossibleRedeems, getNextPossibleRedeemsSaga),
  latest(RedeemsActions.getNextPossibleRedeemsBrand, getNextPossibleRedeemsBrandSaga),
  latest(RedeemsActions.getNextPossibleRedeemsReceipts, getNextPossibleRedeemsReceiptsSaga),
  latest(RedeemsActions.getNextPossibleRedeemsSuccess, getRedeemsData),
];
export default redeemWatchers;
