import { call, delay, put, race, select, take } from 'typed-redux-saga';
import type { HistoryEntry } from '#/api/records/historyEntry';
import { clockOffset, dateWithOffset } from '#/api/records/serverTime';
import type { Answer, EndpointHandler, RequestData } from '#/api/rest/Api';
import * as unsettled from '#/api/rest/doOnce';
import { getHistory } from '#/api/rest/endpoints';
import type { Failure } from '#/api/rest/handleError';
import { request } from '#/api/rest/request';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { transactionTypes } from '#/core/constants';
import { ISActions, type ISItem } from '#/core/infiniteScroll/infiniteScrollSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { selectName, selectTimeOffset } from '#/core/user/userSelectors';
import { every, latest, type Workflow } from '#/core/workflow/watch';
import { formatMessage } from '#/i18n/messages';
import { paidNotice } from './paidNotice';
import { paymentEffect } from './paymentEffect';

const { LONGEST_LOOK } = unsettled;
const STATES = ['SUCCESS', 'PENDING'];

/** The user's payments among the history's entries, with the moments on this phone's clock. */
function* paymentsIn(entries: HistoryEntry[], offset: number) {
  const name = yield* select(selectName());
  const isReceived = ({ type, to, points = 0, cash = 0 }: HistoryEntry) =>
    type === transactionTypes.TRANSFERS && to === name && points >= 0 && cash >= 0;
  return entries
    .filter((entry) => !isReceived(entry))
    .map((entry) => ({ effect: paymentEffect(entry), date: dateWithOffset(entry.date, offset).getTime() }));
}

/** Those that the user may not have heard of yet. A coupon is none: the same again brings the one that was bought. */
function* fetchNews(status: string) {
  const { result, serverDateTime } = yield* request(getHistory, { status });
  if (!serverDateTime) return { payments: [] };
  const offset = clockOffset(serverDateTime);
  const payments = yield* call(
    paymentsIn,
    result.filter(({ type }) => type !== transactionTypes.VOUCHERS),
    offset,
  );
  const isNews = ({ effect, date }: (typeof payments)[number]) => {
    const known = unsettled.lastTold(effect);
    return !known || date > dateWithOffset(known, offset).getTime();
  };
  return { payments: payments.filter(isNews), serverDateTime };
}

/** The user may have paid as much before, or be waiting to hear of another payment of as much. In doubt it says no. */
function* isInHistory(effect: string, since: number) {
  try {
    if (!(yield* select(selectIsOnline()))) yield* take(AppActions.setIsOnline.type);
    for (const status of STATES) {
      const { payments, serverDateTime } = yield* fetchNews(status);
      const like = payments.filter((one) => one.effect === effect && unsettled.isSince(one.date, since)).length;
      if (like && like >= unsettled.countOpen(effect)) {
        unsettled.noteTold(effect, serverDateTime);
        return true;
      }
    }
  } catch {
    // Then nobody can tell.
  }
  return false;
}

/**
 * Sends a payment. One whose answer got lost is made when the history has it, and then gives nothing. The same again is
 * a new one then.
 */
export function* requestPayment<Result>(
  endpoint: EndpointHandler<Answer<Result>>,
  order: RequestData & { effect: string },
): Workflow<Result | undefined> {
  const since = Date.now();
  try {
    const { result, serverDateTime } = yield* request(endpoint, order);
    unsettled.noteTold(order.effect, serverDateTime);
    return result;
  } catch (failure) {
    const { isUnconfirmed, key } = failure as Failure;
    if (!isUnconfirmed) throw failure;
    const { isPaid } = yield* race({ isPaid: call(isInHistory, order.effect, since), late: delay(LONGEST_LOOK) });
    if (!isPaid) throw failure;
    unsettled.settleFailed(key);
    return undefined;
  }
}

/** By then the user has heard that nobody knows. */
const UNTIL_HEARD = LONGEST_LOOK + 2000;
const TIME_TO_READ = 10_000;

/**
 * Tells what has become of payments whose answers got lost with the network. Until that could be read, who sends the same
 * again doesn't mean a new one.
 */
export function* tellOfLostPayments() {
  yield* delay(UNTIL_HEARD);
  if (!unsettled.hasLost()) return;
  const found: string[] = [];
  try {
    for (const status of STATES) found.push(...unsettled.findLost((yield* fetchNews(status)).payments));
  } catch {
    // The next network may be better.
  }
  if (!found.length) return;
  yield* put(AppNotificationActions.addNotification(paidNotice(formatMessage)));
  // Also when the network changes again: the next look comes later, and finds nothing to tell.
  setTimeout(() => unsettled.settleLost(found), TIME_TO_READ);
}

/**
 * The user opens the history to see what has become of an unconfirmed payment. Who then sends the same again means a
 * new one.
 */
export function* settleSeenPayments({ data = [] }: { data?: ISItem[] }) {
  const offset = yield* select(selectTimeOffset());
  yield* call(unsettled.settleShown, yield* call(paymentsIn, data as HistoryEntry[], offset));
}

export const lostPaymentWatchers = () => [
  latest([AppActions.setIsOnline, TokenActions.setAuthTokenSuccess], tellOfLostPayments),
  every([ISActions.getIsDataSuccess, ISActions.refreshIsSuccess], settleSeenPayments, ({ key }) =>
    ['history', 'historyPending'].includes(key),
  ),
];
