import type { Action } from '@reduxjs/toolkit';
import { call, cancel, delay, fork, put, race, select, take } from 'typed-redux-saga';
import { isSince } from '#/api/lostAnswers/entries';
import { lookUntilSeen, requestAndLook } from '#/api/lostAnswers/outcome/look';
import { findKey } from '#/api/lostAnswers/outcome/sentBefore';
import { isInDoubt, LONGEST_WORK, setStage, settle } from '#/api/lostAnswers/stages';
import { isEndOfDay, type Redeem } from '#/api/records/redeem';
import type { RequestData } from '#/api/rest/Api';
import { getRedeems, redeemVoucher } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { serviceTime } from '#/core/time/serviceClock';
import type { Workflow } from '#/core/workflow/watch';
import { selectRedeems } from './redeemsSelectors';
import { ALL_REDEEMS, RedeemsActions } from './redeemsSlice';
import { takenNotice } from './takenNotice';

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
export function* takeCoupon(order: RequestData): Workflow<Redeem> {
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

/** Whoever waits for the list looks into it. */
function* fetchRedeems(): Workflow<undefined> {
  yield* put(AppActions.silenceNextFailure(RedeemsActions.getRedeems.type));
  yield* put(RedeemsActions.getRedeems(ALL_REDEEMS));
  const { getRedeemsSuccess, getRedeemsFail, getRedeemsError } = RedeemsActions;
  yield* take([getRedeemsSuccess.type, getRedeemsFail.type, getRedeemsError.type]);
  return undefined;
}

/** A coupon that nobody knew of in time is told of as soon as the list has it, for it may hold for minutes only. */
export function* tellOfLateCoupon({ order, key, firstSentAt }: ReturnType<typeof RedeemsActions.followCoupon>) {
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
