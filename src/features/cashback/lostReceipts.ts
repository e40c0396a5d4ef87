import { call, delay, put, race, select, take } from 'typed-redux-saga';
import type { Failure } from '#/api/Failure';
import { findEntries, hasFingerprint, type FoundEntry } from '#/api/lostAnswers/entries';
import { foundBy, lookInTime, lookUntilSeen, requestAndLook } from '#/api/lostAnswers/outcome/look';
import { LONGEST_WORK, settle, unsettledRequests, type UnsettledRequest } from '#/api/lostAnswers/stages';
import { tellFound } from '#/api/lostAnswers/outcome/tell';
import { toDate } from '#/api/records/serverTime';
import { createReceipt, getUserReceipts } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { requestFailure } from '#/api/rest/RequestFailure';
import type { UploadForm } from '#/api/rest/sendForm';
import { AppActions } from '#/core/app/appSlice';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { serviceTime } from '#/core/time/serviceClock';
import { UserActions } from '#/core/user/userSlice';
import { latest, type Workflow } from '#/core/workflow/watch';
import messages, { formatMessage } from '#/i18n/messages';
import { PENDING_FEED } from './receiptFeeds';
import { selectCart } from './receiptsSelectors';
import { ReceiptsActions, type NewReceipt } from './receiptsSlice';
import { couponsIdsOf } from './receiptTotals';

/*
 * A receipt whose answer got lost has arrived when it is among the user's. Until the user has read of that it keeps
 * its key, so the same file is the same receipt. The list tells receipts apart by their coupons only: each that the user
 * has been told of accounts for one there.
 */

/** What a receipt with these coupons is recognised by. */
const receiptFingerprint = (couponsIds: string[]) => ['receipts', ...[...couponsIds].sort()].join(' ');

function* fetchReceipts() {
  const lists = [];
  // One that has arrived long ago may have been reviewed.
  for (const status of ['PENDING', 'USED']) lists.push(yield* request(getUserReceipts, { status, limit: 1000 }));
  const received = lists.flatMap(({ result }) => result);
  return received.map(({ data: { vouchers } }) => {
    const claims = vouchers.map(({ voucher }) => voucher.data);
    const couponsIds = claims.map(({ voucher_type_id }) => voucher_type_id);
    const date = Math.min(...claims.map(({ redeem_date }) => toDate(redeem_date).getTime()));
    return { couponsIds, fingerprint: receiptFingerprint(couponsIds), date };
  });
}

type Arrival = FoundEntry & { couponsIds: string[] };

/** The lost ones that have arrived. */
function* findArrivals(isMeant: (one: UnsettledRequest) => boolean): Workflow<Arrival[]> {
  const sent = unsettledRequests('createReceipt');
  const meant = sent.filter(isMeant).map(({ key }) => key);
  if (!meant.length) return [];
  // What a notice shows, read or not, accounts for one there, too.
  const lost = sent.filter(({ key, stage }) => stage === 'shown' || meant.includes(key));
  const arrivals = findEntries(lost, yield* call(fetchReceipts), LONGEST_WORK);
  return arrivals.filter(({ key }) => meant.includes(key));
}

/** What has got lost since the start, by key. Until it is found, its coupons stay in the cart. */
const lostOrders = new Map<string, Pick<NewReceipt, 'couponsIds'> & { content: string; isMissing?: boolean }>();

/** With the same content it goes under the same key. A file that is chosen again has another address. */
const contentOf = ({ couponsIds, photo, comment }: NewReceipt) => JSON.stringify([couponsIds, photo.base64, comment]);

const isDoubted = ({ stage }: UnsettledRequest) => stage === 'doubted';

/** For lost ones with one of these coupons. */
const isLostWith = (couponsIds: string[]) => (one: UnsettledRequest) =>
  isDoubted(one) && couponsIds.some((id) => lostOrders.get(one.key)?.couponsIds.includes(id));

/** A coupon that can't be had any more may have been used up by a lost receipt, unless that was looked for in vain. */
export const mayBeHandedIn = (couponId: string) =>
  unsettledRequests('createReceipt').some((one) => isLostWith([couponId])(one) && !lostOrders.get(one.key)?.isMissing);

/** The service may still be at work on it. */
const mayCome = ({ latestDoneAt }: UnsettledRequest) => latestDoneAt > serviceTime();

/**
 * Who hands the same coupons in again, before they have heard that their receipt has arrived, has photographed it anew. As
 * long as nobody can tell whether it has, this throws: another photo would be another receipt, also one for more coupons.
 */
function* settleIfArrived(order: NewReceipt) {
  const fingerprint = receiptFingerprint(order.couponsIds);
  const cart = yield* select(selectCart());
  const isBeside = isLostWith(order.couponsIds.filter((id) => id in cart));
  const isMeant = (one: UnsettledRequest) => hasFingerprint(one, fingerprint) || isBeside(one);
  const lost = unsettledRequests('createReceipt').filter(isMeant);
  if (!lost.length) return false;
  const arrivals = yield* lookInTime(() => findArrivals(isMeant));
  const arrival = arrivals?.find((one) => one.fingerprint === fingerprint);
  if (arrival) {
    settle(arrival.key, arrival);
    return true;
  }
  const isOther = ({ key }: UnsettledRequest) => lostOrders.get(key)?.content !== contentOf(order);
  /** `tellOfLostReceipts` takes its coupons out of the cart then. */
  const hasArrived = ({ key }: UnsettledRequest) => arrivals?.some((one) => one.key === key);
  const open = lost.find((one) => !arrivals || hasArrived(one) || (mayCome(one) && isOther(one)));
  if (open) throw requestFailure('Nobody can tell whether it has arrived', { isUnconfirmed: true, key: open.key });
  return false;
}

/** Hands a receipt in, unless it has arrived before. */
export function* requestReceipt(order: NewReceipt, upload: UploadForm) {
  if (yield* settleIfArrived(order)) return;
  const { couponsIds } = order;
  try {
    const data = { fingerprint: receiptFingerprint(couponsIds) };
    yield* requestAndLook(createReceipt, data, foundBy(findArrivals), upload);
  } catch (failure) {
    const { isUnconfirmed, key } = failure as Failure;
    if (isUnconfirmed && key) lostOrders.set(key, { couponsIds, content: contentOf(order) });
    throw failure;
  }
}

/** Gives nothing while the service may still be at work on one. */
function* findDoubted() {
  const arrivals = yield* findArrivals(isDoubted);
  const isOver = !unsettledRequests('createReceipt').some((one) => isDoubted(one) && mayCome(one));
  if (isOver && !arrivals.length) for (const order of lostOrders.values()) order.isMissing = true;
  return arrivals.length || isOver ? arrivals : undefined;
}

function* lookForDoubted() {
  yield* delay(2000); // first the user hears that nobody knows
  return yield* lookUntilSeen(findDoubted);
}

/** Their coupons would wait in the cart, to be paid for again. */
function* tellOfLostReceipts(): Workflow {
  // Before another one goes out, `settleIfArrived` looks. Nobody is to hear of it twice.
  const { arrivals = [] } = yield* race({
    arrivals: call(lookForDoubted),
    another: take(ReceiptsActions.createReceipt.type),
  });
  for (const arrival of arrivals) {
    for (const id of arrival.couponsIds) yield* put(ReceiptsActions.cartRemoveItem({ id }));
    // Beside other coupons, the photo may be that of the next receipt.
    if (!couponsIdsOf(yield* select(selectCart())).length) yield* put(ReceiptsActions.setSavedPhoto(null));
    yield* tellFound(arrival, { message: formatMessage(messages.app.cashback.cashOnWay), icon: 'check' });
  }
  if (!arrivals.length) return;
  // What has been fetched may have come too early.
  yield* put(AppActions.refetch(createReceipt.endpointInfo.changes ?? []));
  yield* tellOfLostReceipts(); // others may still come
}

const { createReceiptSuccess, createReceiptFail, createReceiptError } = ReceiptsActions;
const { getIsDataSuccess } = ISActions;

export const lostReceiptWatchers = () => [
  latest(
    [
      UserActions.autoLoginSuccess,
      AppActions.setIsOnline,
      createReceiptSuccess,
      createReceiptFail,
      createReceiptError,
      getIsDataSuccess,
    ],
    tellOfLostReceipts,
    // Who is asked to check looks at the history, which may show it.
    (action) => action.type !== getIsDataSuccess.type || ('key' in action && action.key === PENDING_FEED),
  ),
];
