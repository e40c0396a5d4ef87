import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import type { TransactionReply } from '#/api/records/transaction';
import type { EndpointHandler } from '#/api/rest/Api';
import type { ApiResponse } from '#/api/rest/ApiRequest';
import { checkOnline } from '#/api/rest/checkOnline';
import { buildTransaction, executeTransaction, simpleTransaction } from '#/api/rest/endpoints';
import { NO_INTERNET_CONNECTION, type ServedAction } from '#/api/rest/endpointSagaCreator';
import { formError, handleError, type Failure, type FailureAction } from '#/api/rest/handleError';
import { isUndecided } from '#/api/rest/isUndecided';
import { readRefusal } from '#/api/rest/readRefusal';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import { selectIsOnline } from '#/core/app/appSelectors';
import { selectCountryCode, selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import { decode, encode, getSigningKey } from '#/core/money/transactionToken';
import { createUUID } from '#/core/text/createUUID';
import { leading } from '#/core/workflow/watch';
import { BalanceActions } from '#/features/balance/balanceSlice';
import messages, { formatMessage, type TextDescriptor } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, type AnalyticsEvent } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { transactionStatus, UNCONFIRMED } from './TransactionData';
import { TransactionActions } from './transactionSlice';

const { transactionFailed, transactionUnconfirmed } = messages.app.form.error;

function* sign(record: object) {
  return encode(record, getSigningKey(yield* select(selectSelectedCountry())));
}

/** A no that came with a good status, in the form of any other refusal. */
const refusal = (response: ApiResponse) => Object.assign(new Error('The transaction was refused'), { response });

const told = (message: TextDescriptor<string>, errorCode?: string) =>
  formError({ errorStr: formatMessage(message), errorCode, errorExtra: null });

export function* runTransactionSaga({
  data,
  resolve,
  reject,
  paymentId = createUUID(),
}: ReturnType<typeof TransactionActions.run>) {
  // Also takes away the network popup of the last try, which would stand on the receipt.
  const isOnline = yield* call(checkOnline);
  const country_code = yield* select(selectCountryCode());
  const record = { ...data, value: { ...data?.value, deviceUID: deviceInfo.deviceUID, country_code } };
  let hasLeft = false;
  let reply: TransactionReply;

  try {
    if (!isOnline) throw new Error(NO_INTERNET_CONNECTION);
    const transaction_token = yield* call(sign, record);
    hasLeft = true;
    const response = yield* call(async () => simpleTransaction({ transaction_token }).withIdempotencyKey(paymentId));
    const { success, result } = response.body;
    if (success === false || result?.status === transactionStatus.FAIL) throw refusal(response);
    if (!success) throw new Error('The answer is neither a yes nor a no');
    reply = result ?? {};
  } catch (err) {
    const mayBePaid = hasLeft && isUndecided(err as Failure);
    yield* call(handleError, {
      err,
      failAction: TransactionActions.runFail,
      errorAction: TransactionActions.runError,
      // "Try again" is only said when it is certain that nothing was paid. Offline, the popup says it all.
      reject: (error: unknown) => {
        if (mayBePaid) reject?.(told(transactionUnconfirmed, UNCONFIRMED));
        else reject?.(isOnline && !readRefusal(error).message ? told(transactionFailed) : error);
      },
      fallbackMessage: transactionFailed,
      extraInfo: { module: 'runTransactionSaga' },
    });
    if (mayBePaid) yield* put(BalanceActions.getBalance());
    return;
  }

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
  endpoint: EndpointHandler<unknown>;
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
    let reply: TransactionReply | null;
    try {
      if (!(yield* select(selectIsOnline()))) throw new Error(NO_INTERNET_CONNECTION);
      yield* call(waitForRenewal);
      const token = yield* call(sign, data);
      const response = yield* call(async () => endpoint({ [tokenName]: token }));
      reply = decode(getValueFromPath(response, 'body.result')).payload;
      if (!reply) throw refusal(response);
    } catch (err) {
      const extraInfo = { module: 'createTransactionSaga' };
      yield* call(handleError, { err, failAction: fail, errorAction: error, reject, extraInfo });
      return;
    }

    if (reply.status === transactionStatus.FAIL) {
      reject?.(reply);
      yield* put(fail(reply));
      return;
    }
    if (analyticsSuccessEvent) void AnalyticsService.sendEvent(analyticsSuccessEvent);
    resolve?.(reply);
    yield* put(success(reply));
  };

export const buildTransactionSaga = createTransactionSaga({
  endpoint: buildTransaction,
  tokenName: 'transaction_token',
  success: TransactionActions.buildSuccess,
  fail: TransactionActions.buildFail,
  error: TransactionActions.buildError,
});

export const executeTransactionSaga = createTransactionSaga({
  endpoint: executeTransaction,
  tokenName: 'transaction_state',
  success: TransactionActions.executeSuccess,
  fail: TransactionActions.executeFail,
  error: TransactionActions.executeError,
});

export const transactionWatchers = () => [
  leading(TransactionActions.run, runTransactionSaga),
  leading(TransactionActions.build, buildTransactionSaga),
  leading(TransactionActions.execute, executeTransactionSaga),
];
