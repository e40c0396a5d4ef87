import { put, select } from 'typed-redux-saga';
import { getProfile, requestEmailCode, verifyEmail } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { request } from '#/api/rest/request';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { isEmailVerified, isEmailVerifyInProgress } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every, latest } from '#/core/workflow/watch';

export const requestEmailSaga = requestSaga(UserActions, 'requestEmailCode', requestEmailCode);

export const verifyEmailSaga = requestSaga(UserActions, 'verifyEmail', verifyEmail);

/** The link may have been opened on another device. Whoever comes back from there has nothing left to verify. */
export function* lookForVerification() {
  const isAwaited = (yield* select(isEmailVerifyInProgress())) && !(yield* select(isEmailVerified()));
  if (!isAwaited || !(yield* select(selectIsAuthSuccess()))) return;
  try {
    const { result } = yield* request(getProfile);
    if (result.emailVerified) yield* put(UserActions.verifyEmailSuccess());
  } catch {
    // The user has asked for nothing, and the code still works.
  }
}

export const emailVerificationWatchers = () => [
  every(UserActions.requestEmailCode, requestEmailSaga),
  every(UserActions.verifyEmail, verifyEmailSaga),
  latest(AppActions.setIsOnline, lookForVerification),
];
