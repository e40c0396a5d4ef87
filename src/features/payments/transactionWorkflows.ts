import type { Action } from '@reduxjs/toolkit';
import { call, delay, put, race, select } from 'typed-redux-saga';
import type { HistoryEntry } from '#/api/records/historyEntry';
import { clockOffset, dateWithOffset, type ServerTime } from '#/api/records/serverTime';
import type { TransactionReply } from '#/api/records/transaction';
import { contentOf, type Answer, type EndpointHandler } from '#/api/rest/Api';
import { checkOnline } from '#/api/rest/checkOnline';
import { countOpen, isSince, LONGEST_LOOK, settleShown, settleUntil } from '#/api/rest/doOnce';
import { buildTransaction, executeTransaction, getHistory, simpleTransaction } from '#/api/rest/endpoints';
import type { ServedAction } from '#/api/rest/endpointSagaCreator';
import { formError, type Failure, type FailureAction } from '#/api/rest/handleError';
import { readRefusal } from '#/api/rest/readRefusal';
import { Refusal } from '#/api/rest/Refusal';
import { request } from '#/api/rest/request';
import { serve, serving } from '#/api/rest/serving';
import { selectCountryCode, selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { transactionTypes } from '#/core/constants';
import { ISActions, type ISItem } from '#/core/infiniteScroll/infiniteScrollSlice';
import { decode, encode, getSigningKey } from '#/core/money/transactionToken';
import { outcomesOf } from '#/core/store/requestActions';
import { selectName, selectTimeOffset } from '#/core/user/userSelectors';
import { every, inTurn } from '#/core/workflow/watch';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { paymentEffect } from './paymentEffect';
import { transactionStatus } from './TransactionData';
import { TransactionActions } from './transactionSlice';

const { transactionFailed, transactionUnconfirmed } = messages.app.form.error;

function* sign(record: object) {
  return encode(record, getSigningKey(yield* select(selectSelectedCountry())));
}

const refusal = () => formError({ errorStr: formatMessage(transactionFailed), errorExtra: null });

/** The user's payments among the history's entries, with the moments on this phone's clock. */
function* paymentsIn(entries: HistoryEntry[], offset: number) {
  const name = yield* select(selectName());
  const isReceived = ({ type, to, points = 0, cash = 0 }: HistoryEntry) =>
    type === transactionTypes.TRANSFERS && to === name && points >= 0 && cash >= 0;
  return entries
    .filter((entry) => !isReceived(entry))
    .map((entry) => ({ effect: paymentEffect(entry), date: dateWithOffset(entry.date, offset).getTime() }));
}

/** The service's time when it last told of a payment: what is dated up to then is no later one. */
let lastTold: ServerTime;

/** The user may have paid as much before, or be waiting to hear of another payment of as much. In doubt it says no. */
function* isInHistory(effect: string, since: number) {
  try {
    for (const status of ['SUCCESS', 'PENDING']) {
      const { result, serverDateTime } = yield* request(getHistory, { status });
      if (!serverDateTime) return false;
      const offset = clockOffset(serverDateTime);
      const known = lastTold ? dateWithOffset(lastTold, offset).getTime() : 0;
      const payments = yield* call(paymentsIn, result, offset);
      const news = payments.filter(
        (one) => one.effect === effect && one.date > known && isSince(one.date, since),
      ).length;
      if (news && news >= countOpen(effect)) {
        lastTold = serverDateTime;
        return true;
      }
    }
  } catch {
    // Then nobody can tell.
  }
  return false;
}

/** A payment whose answer got lost is made when the history has it. The same again is a new one then. */
function* send(order: { transaction_token: string; effect: string }) {
  const since = Date.now();
  try {
    const { result, serverDateTime } = yield* request(simpleTransaction, order);
    lastTold = serverDateTime;
    return result;
  } catch (failure) {
    if (!(failure as Failure).isUnconfirmed) throw failure;
    const { isPaid } = yield* race({ isPaid: call(isInHistory, order.effect, since), late: delay(LONGEST_LOOK) });
    if (!isPaid) throw failure;
    settleUntil(Date.now(), [simpleTransaction.endpointInfo.name], contentOf(order));
    return {};
  }
}

const pay = serving(
  TransactionActions,
  'run',
  function* (record) {
    const transaction_token = yield* call(sign, record);
    const reply: TransactionReply = yield* call(send, { transaction_token, effect: paymentEffect(record.value) });
    if (reply.status === transactionStatus.FAIL) throw new Refusal(refusal());
    return reply;
  },
  {
    extraInfo: { module: 'runTransactionSaga' },
    fallbackMessage: transactionFailed,
    unconfirmedMessage: transactionUnconfirmed,
  },
);

export function* runTransactionSaga({ data, resolve, reject }: ReturnType<typeof TransactionActions.run>) {
  // Also takes away the network popup of the last try, which would stand on the receipt.
  const isOnline = yield* call(checkOnline);
  const country_code = yield* select(selectCountryCode());
  const record = { ...data, value: { ...data?.value, deviceUID: deviceInfo.deviceUID, country_code } };
  const reply = yield* pay({
    data: record,
    // Offline, the popup says it all.
    reject: (error) => reject?.(isOnline && !readRefusal(error).message ? refusal() : error),
  });
  if (!reply) return;

  // The money has moved: nothing below may read as a failure.
  try {
    const { cash, points } = record.value;
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.TRANSFER_TRANSACTION_SUCCESS, { cash, points });
    resolve?.(record, reply);
  } finally {
    yield* put(TransactionActions.runSuccess(record));
  }
}

type Step = {
  endpoint: EndpointHandler<Answer<unknown>>;
  /** The body's field for the token. */
  tokenName: string;
  success: (reply: TransactionReply) => Action;
  fail: FailureAction;
  error: FailureAction;
  analyticsSuccessEvent?: AnalyticsEvent;
};

/** One step of the exchange in which a transaction is first built and then executed. */
export const createTransactionSaga = ({ endpoint, tokenName, success, fail, error, analyticsSuccessEvent }: Step) =>
  function* transactionSaga({ data = {}, resolve, reject }: ServedAction<TransactionReply>) {
    function* exchange() {
      const token = yield* call(sign, data);
      const { result } = yield* request(endpoint, { [tokenName]: token });
      const reply: TransactionReply | null = decode(result).payload;
      if (!reply) throw new Error('The transaction cannot be read');
      if (reply.status === transactionStatus.FAIL) throw new Refusal(reply);
      return reply;
    }
    const extraInfo = { module: 'createTransactionSaga' };
    const reply = yield* serve({ reject }, exchange, { fail, error, extraInfo });
    if (!reply) return;
    if (analyticsSuccessEvent) void AnalyticsService.sendEvent(analyticsSuccessEvent);
    resolve?.(reply);
    yield* put(success(reply));
  };

export const buildTransactionSaga = createTransactionSaga({
  endpoint: buildTransaction,
  tokenName: 'transaction_token',
  ...outcomesOf(TransactionActions, 'build'),
});

export const executeTransactionSaga = createTransactionSaga({
  endpoint: executeTransaction,
  tokenName: 'transaction_state',
  ...outcomesOf(TransactionActions, 'execute'),
});

/**
 * The user opens the history to see what has become of an unconfirmed payment. Who then sends the same again means a
 * new one.
 */
export function* settleSeenPayments({ data = [] }: { data?: ISItem[] }) {
  const offset = yield* select(selectTimeOffset());
  yield* call(settleShown, yield* call(paymentsIn, data as HistoryEntry[], offset));
}

export const transactionWatchers = () => [
  inTurn(TransactionActions.run, runTransactionSaga),
  inTurn(TransactionActions.build, buildTransactionSaga),
  inTurn(TransactionActions.execute, executeTransactionSaga),
  every([ISActions.getIsDataSuccess, ISActions.refreshIsSuccess], settleSeenPayments, ({ key }) =>
    ['history', 'historyPending'].includes(key),
  ),
];
