import { eventChannel } from 'redux-saga';
import { call, delay, put, race, select, take } from 'typed-redux-saga';
import { findEntries, type FoundEntry } from '#/api/lostAnswers/entries';
import { foundBy, lookUntilSeen, requestAndLook } from '#/api/lostAnswers/outcome/look';
import { LONGEST_LOOK, settle, unsettledRequests, type UnsettledRequest } from '#/api/lostAnswers/stages';
import { tellFound } from '#/api/lostAnswers/outcome/tell';
import type { HistoryEntry } from '#/api/records/historyEntry';
import { toDate } from '#/api/records/serverTime';
import type { Answer, EndpointHandler, RequestData } from '#/api/rest/Api';
import { getHistory, redeemVoucher, simpleTransaction } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import type { RootState } from '#/app/reducers';
import { isActive } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { transactionTypes } from '#/core/constants';
import { selectISData } from '#/core/infiniteScroll/infiniteScrollSelectors';
import { ISActions, type ISKey } from '#/core/infiniteScroll/infiniteScrollSlice';
import { subscribeToRoute, selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { HISTORY, HISTORY_DASHBOARD } from '#/core/routes';
import { serviceTime } from '#/core/time/serviceClock';
import { TokenActions } from '#/core/token/tokenSlice';
import { selectName } from '#/core/user/userSelectors';
import { every, latest, type Workflow } from '#/core/workflow/watch';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { paidNotice } from './paidNotice';
import { paymentFingerprint } from './paymentFingerprint';
import { TransactionActions } from './transactionSlice';

/*
 * The life of a payment whose answer got lost, by its stages (`api/lostAnswers/stages`):
 *
 * - lost: `requestPayment` looks for it in the history at once. If it is there, the user never hears of the loss.
 * - doubted: the form says that it may have gone through. `tellOfLostPayments` looks again at each start, whenever the
 *   network or the service is back, and after the next payment.
 * - shown: a notice names what it has found. An open question whether to pay the same again closes (`useAskBeforePaying`).
 * - settled: the user has read that notice, or has seen the payment in the history. The same again is a new one now, as it
 *   is after a day. Of an old one that nobody has seen they still hear for a week.
 *
 * The history tells payments apart by kind and amount only. So every success that the user has been told of accounts
 * for one entry, and lost payments that are alike are found only once there is another entry for each of them.
 */

const PAYMENTS = [simpleTransaction, redeemVoucher].map(({ endpointInfo }) => endpointInfo.name);
const STATES = ['SUCCESS', 'PENDING'];
const GLANCE = 1000;

type Paid = FoundEntry & { entry: HistoryEntry };

/**
 * Those of the meant ones that these entries show. Of several that are alike they can't tell which, until there is one for
 * each. A coupon is no news: the same again brings the one that was bought.
 */
function* paidAmong(entries: HistoryEntry[], isMeant: (one: UnsettledRequest) => boolean, longestDelay?: number) {
  const name = yield* select(selectName());
  const isReceived = ({ type, to, points = 0, cash = 0 }: HistoryEntry) =>
    type === transactionTypes.TRANSFERS && to === name && points >= 0 && cash >= 0;
  const payments = entries
    .filter((entry) => entry.type !== transactionTypes.VOUCHERS && !isReceived(entry))
    .map((entry) => ({ entry, fingerprint: paymentFingerprint(entry), date: toDate(entry.date).getTime() }));
  const lost = unsettledRequests(...PAYMENTS);
  const paid = findEntries(lost, payments, longestDelay);
  return lost.filter(isMeant).flatMap((one): Paid[] => {
    const alike = lost.filter(({ fingerprint }) => fingerprint === one.fingerprint);
    const isSure = alike.every(({ key }) => paid.some((found) => found.key === key));
    return isSure ? paid.filter(({ key }) => key === one.key) : [];
  });
}

/** Finds those that are made. Nobody looks at the history, so only what was made as they were sent counts. */
const findPaid = (status: string, limit?: number) =>
  function* (isMeant: (one: UnsettledRequest) => boolean): Workflow<Paid[]> {
    if (!unsettledRequests(...PAYMENTS).some(isMeant)) return [];
    const { result } = yield* request(getHistory, { status, limit });
    return yield* paidAmong(result, isMeant, LONGEST_LOOK);
  };

/** Of an earlier payment of as much. They would read as the success of the one that is sent now. */
function* clearNotices(fingerprint: string) {
  const notices = yield* select(({ appNotification }: RootState) => appNotification.notifications);
  for (const { id, type } of notices) {
    if (type === fingerprint) yield* put(AppNotificationActions.clearNotification(id));
  }
}

/**
 * Sends a payment. One whose answer got lost is made when the history has it, and then gives nothing. The same again is
 * a new one then.
 */
export function* requestPayment<Result>(
  endpoint: EndpointHandler<Answer<Result>>,
  order: RequestData & { fingerprint: string },
): Workflow<Result | undefined> {
  yield* call(clearNotices, order.fingerprint);
  const answer = yield* requestAndLook(endpoint, order, foundBy(...STATES.map((status) => findPaid(status))));
  return answer === true ? undefined : answer.result;
}

/** The user knows no more of it than that it may have been made. A coupon has no fingerprint. */
const isDoubted = ({ fingerprint, stage }: UnsettledRequest) =>
  Boolean(fingerprint) && ['doubted', 'shown'].includes(stage);

/** Tells of the payments that have gone through although their answers got lost with the network. */
export function* tellOfLostPayments() {
  yield* delay(LONGEST_LOOK + 2000); // by then the user has heard that nobody knows
  const told: string[] = [];
  const isMeant = (one: UnsettledRequest) => isDoubted(one) && !told.includes(one.key);
  /** The service may still be at work on one. */
  const mayCome = () => unsettledRequests(...PAYMENTS).some((one) => isMeant(one) && one.latestDoneAt > serviceTime());
  function* find() {
    const found: Paid[] = [];
    for (const status of STATES) found.push(...(yield* findPaid(status, 1000)(isMeant)));
    return found.length || !mayCome() ? found : undefined;
  }
  do {
    for (const paid of yield* lookUntilSeen(find)) {
      told.push(paid.key);
      yield* tellFound(paid, paidNotice(paid.entry, yield* select()));
    }
  } while (mayCome());
}

function* isHistoryInFront() {
  const isShown = [HISTORY, HISTORY_DASHBOARD].includes(selectActiveRouteName()() ?? '');
  return isShown && (yield* select(isActive()));
}

/** Who has left before it has loaded sees it when they come back, unless they leave again at once. */
function* untilHistoryIsSeen() {
  let isSeen = yield* call(isHistoryInFront);
  if (isSeen) return;
  const moves = yield* call(() => eventChannel<true>((tell) => subscribeToRoute(() => tell(true))));
  try {
    while (!isSeen) {
      const glance = (yield* call(isHistoryInFront)) && { isSeen: delay(GLANCE) };
      const change = yield* race({ moved: take(moves), woken: take(AppActions.setAppState.type), ...glance });
      isSeen = 'isSeen' in change;
    }
  } finally {
    moves.close();
  }
}

/** The user opens the history to see what has become of an unconfirmed payment. */
export function* settleSeenPayments({ key }: { key: ISKey }) {
  yield* call(untilHistoryIsSeen);
  const data = yield* select(selectISData(key));
  for (const paid of yield* paidAmong(data as HistoryEntry[], () => true)) settle(paid.key, paid);
}

export const lostPaymentWatchers = () => [
  latest([AppActions.setIsOnline, TokenActions.setAuthTokenSuccess, TransactionActions.runSuccess], tellOfLostPayments),
  // The service may only have been slow, or the history out of reach.
  latest([TransactionActions.runError, RedeemsActions.redeemVoucherError], tellOfLostPayments),
  every(
    [ISActions.getIsDataSuccess, ISActions.refreshIsSuccess, ISActions.loadMoreIsSuccess],
    settleSeenPayments,
    ({ key }) => ['history', 'historyPending'].includes(key),
  ),
];
