import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import type { TransactionReply } from '#/api/records/transaction';
import type { Answer, EndpointHandler } from '#/api/rest/Api';
import { checkOnline } from '#/api/rest/checkOnline';
import { buildTransaction, executeTransaction, simpleTransaction } from '#/api/rest/endpoints';
import type { ServedAction } from '#/api/rest/endpointSagaCreator';
import { formError, type FailureAction } from '#/api/rest/handleError';
import { readRefusal } from '#/api/rest/readRefusal';
import { Refusal } from '#/api/rest/Refusal';
import { request } from '#/api/rest/request';
import { serve, serving } from '#/api/rest/serving';
import { selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { decode, encode, getSigningKey } from '#/core/money/transactionToken';
import { outcomesOf } from '#/core/store/requestActions';
import { inTurn } from '#/core/workflow/watch';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { lostPaymentWatchers, requestPayment } from './lostPayments';
import { paymentFingerprint } from './paymentFingerprint';
import { toSentPayment, toTypedPayment } from './toSentPayment';
import { transactionStatus } from './TransactionData';
import { TransactionActions } from './transactionSlice';

const { transactionFailed, transactionUnconfirmed } = messages.app.form.error;

function* sign(record: object) {
  return encode(record, getSigningKey(yield* select(selectSelectedCountry())));
}

const refusal = () => formError({ errorStr: formatMessage(transactionFailed) });

const pay = serving(
  TransactionActions,
  'run',
  function* (record) {
    const transaction_token = yield* call(sign, record);
    const typed = toTypedPayment(record, yield* select());
    const order = { transaction_token, typed, fingerprint: paymentFingerprint(record.value) };
    return (yield* requestPayment(simpleTransaction, order)) ?? {};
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
  const record = toSentPayment(data, yield* select());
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

export const transactionWatchers = () => [
  inTurn(TransactionActions.run, runTransactionSaga),
  inTurn(TransactionActions.build, buildTransactionSaga),
  inTurn(TransactionActions.execute, executeTransactionSaga),
  ...lostPaymentWatchers(),
];
