import type { Action } from '@reduxjs/toolkit';
import { call, cancel, delay, fork, put, race, select, take } from 'typed-redux-saga';
import type { Failure } from '#/api/Failure';
import { isSince } from '#/api/lostAnswers/entries';
import { lookUntilSeen, requestAndLook } from '#/api/lostAnswers/outcome/look';
import { isInDoubt, LONGEST_WORK, setStage } from '#/api/lostAnswers/stages';
import type { Redeem } from '#/api/records/redeem';
import { getRedeems, redeemVoucher } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { serviceTime } from '#/core/time/serviceClock';
import { selectRedeems } from './redeemsSelectors';
import { ALL_REDEEMS, RedeemsActions, type RedeemRequest } from './redeemsSlice';
import { takenNotice } from './takenNotice';

/** What an order that has left at this time has brought, if the list knows it. */
const findTaken = (redeems: Redeem[], { voucher_type_id }: RedeemRequest, firstSentAt: number) =>
  redeems.find(
    ({ voucherId, share, redeemDate }) =>
      voucherId === voucher_type_id && !share && isSince(serviceTime(redeemDate.getTime()), firstSentAt),
  );

/** A coupon whose answer got lost, or is long in coming, may be among the user's by now. */
export function* requestCoupon(order: RedeemRequest) {
  try {
    const { result } = yield* requestAndLook(redeemVoucher, order, function* ({ firstSentAt }) {
      const { result: redeems } = yield* request(getRedeems, ALL_REDEEMS);
      const taken = findTaken(redeems, order, firstSentAt);
      return taken && { result: taken };
    });
    return result;
  } catch (failure) {
    const { isUnconfirmed, key, firstSentAt } = failure as Failure;
    if (isUnconfirmed && key && firstSentAt) yield* put(RedeemsActions.followCoupon(order, { key, firstSentAt }));
    throw failure;
  }
}

/** Gives nothing: whoever waits for the list looks into it. */
function* fetchRedeems() {
  yield* put(AppActions.silenceNextFailure(RedeemsActions.getRedeems.type));
  yield* put(RedeemsActions.getRedeems(ALL_REDEEMS));
  const { getRedeemsSuccess, getRedeemsFail, getRedeemsError } = RedeemsActions;
  yield* take([getRedeemsSuccess.type, getRedeemsFail.type, getRedeemsError.type]);
}

/** A coupon that nobody knew of in time is told of as soon as the list has it, for it may hold for minutes only. */
export function* followCoupon({ order, key, firstSentAt }: ReturnType<typeof RedeemsActions.followCoupon>) {
  const isSameLostAgain = (action: Action & { key?: string }) =>
    action.type === RedeemsActions.followCoupon.type && action.key === key;
  const fetching = yield* fork(function* () {
    yield* race([call(lookUntilSeen, fetchRedeems), delay(LONGEST_WORK), take(isSameLostAgain)]);
  });
  while (isInDoubt(key)) {
    const taken = findTaken(yield* select(selectRedeems()), order, firstSentAt);
    if (taken) {
      setStage(key, 'shown');
      yield* put(AppNotificationActions.addNotification(takenNotice(taken)));
    } else yield* take(RedeemsActions.getRedeemsSuccess.type);
  }
  yield* cancel(fetching);
}
