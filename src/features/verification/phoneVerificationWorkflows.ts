import type { Action } from '@reduxjs/toolkit';
import { call, put, select, take } from 'typed-redux-saga';
import type { Failure } from '#/api/Failure';
import { verdictOf } from '#/api/lostAnswers/verdictOf';
import {
  requestAnonCode,
  requestUserCode,
  updateUserPhone,
  validateAnonPhone,
  verifyUserPhone,
} from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { requestSaga } from '#/api/rest/requestSaga';
import type { RequestData } from '#/api/rest/Api';
import type { ApiResponse } from '#/api/rest/ApiRequest';
import { selectIsOnline } from '#/core/app/appSelectors';
import type { Resolve } from '#/core/store/fetchState';
import { outcomesOf } from '#/core/store/requestActions';
import { isLoggedIn, selectPhoneRaw } from '#/core/user/userSelectors';
import { nexmoConcurrentRequestNotice, UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { loadWithRetries } from '#/platform/lazyComponent/loadWithRetries';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

export const extractUpdatePhoneResult = (_answer: unknown, data?: RequestData) => ({ phone: String(data?.phone) });

export const extractRequestAnonCodeResult = (answer: ApiResponse<{ result?: unknown }>, data?: RequestData) => ({
  ...extractUpdatePhoneResult(answer, data),
  phoneValidateId: String(answer.body.result ?? ''),
});

export const requesAnonCodeSaga = requestSaga(UserActions, 'requestAnonCode', requestAnonCode, {
  extractResult: extractRequestAnonCodeResult,
});
export const updateUserPhoneSaga = requestSaga(UserActions, 'updateUserPhone', updateUserPhone, {
  extractResult: extractUpdatePhoneResult,
});
export const validateAnonPhoneSaga = requestSaga(UserActions, 'validateAnonPhone', validateAnonPhone);
export const requestUserCodeSaga = requestSaga(UserActions, 'requestUserCode', requestUserCode);
export const verifyUserPhoneSaga = requestSaga(UserActions, 'verifyUserPhone', verifyUserPhone, {
  error: UserActions.setVerifyPhoneError,
});

function* isStoredNumber(phone: string) {
  const stored = yield* select(selectPhoneRaw());
  if (!stored || stored === phone) return Boolean(stored);
  // The rules of all countries' numbers stay out of the app's start.
  const { isSamePhoneNumber } = yield* call(() => loadWithRetries(() => import('#/core/phone/parsePhoneNumber')));
  return isSamePhoneNumber(stored, phone);
}

/** An answer may have got lost, and a refusal may say that an earlier code is on its way. */
const mayCodeCome = (failure: Failure) =>
  !failure.status || verdictOf(failure) === 'at work' || failureBody(failure)?.error === nexmoConcurrentRequestNotice;

const CODE_REQUESTS = ['requestAnonCode', 'requestUserCode', 'updateUserPhone'] as const;
const ENDS = CODE_REQUESTS.flatMap((name) => {
  const { success, error } = outcomesOf(UserActions, name);
  return [success.type, error.type];
});

export function* requestCodeSaga({ data, resolve, reject }: ReturnType<typeof UserActions.requestCode>) {
  if (!(yield* select(isLoggedIn()))) yield* put(UserActions.requestAnonCode(data, resolve, reject));
  else if (yield* isStoredNumber(data.phone)) yield* put(UserActions.requestUserCode({}, resolve, reject));
  else yield* put(UserActions.updateUserPhone(data, resolve, reject));

  const { error } = yield* take<Action & { error?: Failure }>(ENDS);
  const isSent = !error || ((yield* select(selectIsOnline())) && mayCodeCome(error));
  if (isSent) yield* put(UserActions.phoneCodeSent(data.phone));
}

export function* verifyPhoneSaga({ data, resolve, reject }: ReturnType<typeof UserActions.verifyPhone>) {
  const verified: Resolve = (success) => {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SETTINGS_PHONE_NUMBER_VERIFIED);
    resolve?.(success);
  };
  const check = (yield* select(isLoggedIn())) ? UserActions.verifyUserPhone : UserActions.validateAnonPhone;
  yield* put(check(data, verified, reject));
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
