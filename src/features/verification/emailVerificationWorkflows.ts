import { requestEmailCode, verifyEmail } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { outcomesOf } from '#/core/store/requestActions';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';

export const requestEmailSaga = endpointSagaCreator({
  endpoint: requestEmailCode,
  ...outcomesOf(UserActions, 'requestEmailCode'),
});

export const verifyEmailSaga = endpointSagaCreator({
  endpoint: verifyEmail,
  ...outcomesOf(UserActions, 'verifyEmail'),
});

export const emailVerificationWatchers = () => [
  every(UserActions.requestEmailCode, requestEmailSaga),
  every(UserActions.verifyEmail, verifyEmailSaga),
];
