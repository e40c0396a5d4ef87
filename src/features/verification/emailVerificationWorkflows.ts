import { put, select } from 'typed-redux-saga';
import { getProfile, requestEmailCode, verifyEmail } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { request } from '#/api/rest/request';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { outcomesOf } from '#/core/store/requestActions';
import { isEmailVerified, isEmailVerifyInProgress } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { every, latest } from '#/core/workflow/watch';

export const requestEmailSaga = endpointSagaCreator({
  endpoint: requestEmailCode,
  ...outcomesOf(UserActions, 'requestEmailCode'),
});

export const verifyEmailSaga = endpointSagaCreator({
  endpoint: verifyEmail,
  ...outcomesOf(UserActions, 'verifyEmail'),
});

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
