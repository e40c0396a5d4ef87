import type { Action } from '@reduxjs/toolkit';
import { all, call, put, select, take } from 'typed-redux-saga';
import {
  requestAnonCode,
  requestUserCode,
  updateUserPhone,
  validateAnonPhone,
  verifyUserPhone,
} from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { formError } from '#/api/rest/handleError';
import type { RequestData } from '#/api/rest/Api';
import type { ApiResponse } from '#/api/rest/ApiRequest';
import { isRecord } from '#/core/data/isRecord';
import type { Reject, Resolve } from '#/core/store/fetchState';
import { isLoggedIn, selectPhoneRaw } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { loadPatiently } from '#/platform/lazyComponent/loadPatiently';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

type Outcome = Action & { error?: unknown };
type Outcomes = Record<'success' | 'fail' | 'error', { type: string }>;

const ANON_CODE = {
  success: UserActions.requestAnonCodeSuccess,
  fail: UserActions.requestAnonCodeFail,
  error: UserActions.requestAnonCodeError,
};
const ANON_CHECK = {
  success: UserActions.validateAnonPhoneSuccess,
  fail: UserActions.validateAnonPhoneFail,
  error: UserActions.validateAnonPhoneError,
};
const USER_CODE = {
  success: UserActions.requestUserCodeSuccess,
  fail: UserActions.requestUserCodeFail,
  error: UserActions.requestUserCodeError,
};
const NEW_NUMBER = {
  success: UserActions.updateUserPhoneSuccess,
  fail: UserActions.updateUserPhoneFail,
  error: UserActions.updateUserPhoneError,
};
const USER_CHECK = {
  success: UserActions.verifyUserPhoneSuccess,
  fail: UserActions.verifyUserPhoneFail,
  error: UserActions.setVerifyPhoneError,
};

export const extractUpdatePhoneResult = (_answer: unknown, data?: RequestData) => ({ phone: String(data?.phone) });

export const extractRequestAnonCodeResult = (answer: ApiResponse<{ result?: unknown }>, data?: RequestData) => ({
  ...extractUpdatePhoneResult(answer, data),
  phoneValidateId: String(answer.body.result ?? ''),
});

export const requesAnonCodeSaga = endpointSagaCreator({
  endpoint: requestAnonCode,
  extractResult: extractRequestAnonCodeResult,
  ...ANON_CODE,
});
export const updateUserPhoneSaga = endpointSagaCreator({
  endpoint: updateUserPhone,
  extractResult: extractUpdatePhoneResult,
  ...NEW_NUMBER,
});
export const validateAnonPhoneSaga = endpointSagaCreator({ endpoint: validateAnonPhone, ...ANON_CHECK });
export const requestUserCodeSaga = endpointSagaCreator({ endpoint: requestUserCode, ...USER_CODE });
export const verifyUserPhoneSaga = endpointSagaCreator({ endpoint: verifyUserPhone, ...USER_CHECK });

/** A refusal brings a text or the fields' errors; any other failure comes as itself. */
function reasonOf({ type, error = '' }: Outcome, { fail }: Outcomes): string {
  if (type === fail.type) return typeof error === 'string' ? error : JSON.stringify(error);
  return error instanceof Error || isRecord(error) ? String(error.message ?? '') : '';
}

/** Sends one request, and tells the caller how it has ended. */
export function* phoneSaga<Data>(
  request: (data: Data) => Action,
  data: Data,
  outcomes: Outcomes,
  onSuccess?: Resolve,
  onFailure?: Reject,
) {
  const { success, fail, error } = outcomes;
  // Listens first: without a network the request fails at once.
  const { outcome } = yield* all({
    outcome: take<Outcome>([success.type, fail.type, error.type]),
    sent: put(request(data)),
  });
  if (outcome.type === success.type) onSuccess?.(outcome);
  else onFailure?.(formError({ errorStr: reasonOf(outcome, outcomes), errorExtra: undefined }));
}

function* isStoredNumber(phone: string) {
  const stored = yield* select(selectPhoneRaw());
  if (!stored || stored === phone) return Boolean(stored);
  // The rules of all countries' numbers stay out of the app's start.
  const { normalizePhoneNumber } = yield* call(() => loadPatiently(() => import('#/core/phone/normalizePhoneNumber')));
  return normalizePhoneNumber(stored) === phone;
}

export function* requestCodeSaga({ data, resolve, reject }: ReturnType<typeof UserActions.requestCode>) {
  if (!(yield* select(isLoggedIn()))) yield* phoneSaga(UserActions.requestAnonCode, data, ANON_CODE, resolve, reject);
  else if (yield* isStoredNumber(data.phone))
    yield* phoneSaga(UserActions.requestUserCode, {}, USER_CODE, resolve, reject);
  else yield* phoneSaga(UserActions.updateUserPhone, data, NEW_NUMBER, resolve, reject);
}

export function* verifyPhoneSaga({ data, resolve, reject }: ReturnType<typeof UserActions.verifyPhone>) {
  const verified: Resolve = (success) => {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SETTINGS_PHONE_NUMBER_VERIFIED);
    resolve?.(success);
  };
  if (yield* select(isLoggedIn())) yield* phoneSaga(UserActions.verifyUserPhone, data, USER_CHECK, verified, reject);
  else yield* phoneSaga(UserActions.validateAnonPhone, data, ANON_CHECK, verified, reject);
}

export const phoneVerificationWatchers = () => [
  every(UserActions.requestAnonCode, requesAnonCodeSaga),
  every(UserActions.validateAnonPhone, validateAnonPhoneSaga),
  every(UserActions.updateUserPhone, updateUserPhoneSaga),
  every(UserActions.requestUserCode, requestUserCodeSaga),
  every(UserActions.verifyUserPhone, verifyUserPhoneSaga),
  every(UserActions.requestCode, requestCodeSaga),
  every(UserActions.verifyPhone, verifyPhoneSaga),
];
