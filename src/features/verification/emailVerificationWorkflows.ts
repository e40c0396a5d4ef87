import { requestEmailCode, verifyEmail } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';

export const requestEmailSaga = endpointSagaCreator({
  endpoint: requestEmailCode,
  success: UserActions.requestEmailCodeSuccess,
  fail: UserActions.requestEmailCodeFail,
  error: UserActions.requestEmailCodeError,
});

export const verifyEmailSaga = endpointSagaCreator({
  endpoint: verifyEmail,
  success: UserActions.verifyEmailSuccess,
  fail: UserActions.verifyEmailFail,
  error: UserActions.verifyEmailError,
});

export const emailVerificationWatchers = () => [
  every(UserActions.requestEmailCode, requestEmailSaga),
  every(UserActions.verifyEmail, verifyEmailSaga),
];
