import { recoverPassword, validatePasswordCode } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { outcomesOf } from '#/core/store/requestActions';
import { UserActions } from '#/core/user/userSlice';
import { every, leading } from '#/core/workflow/watch';
import { loginProcessSaga } from '#/features/signIn/loginWorkflows';

export const recoverPasswordSaga = endpointSagaCreator({
  endpoint: recoverPassword,
  ...outcomesOf(UserActions, 'recoverPassword'),
  success: () => UserActions.recoverPasswordSuccess(),
});

/** The code from the e-mail signs its user in. */
export const validatePasswordCodeSaga = (action: ReturnType<typeof UserActions.validatePasswordCode>) =>
  loginProcessSaga(
    validatePasswordCode,
    action,
    UserActions.validatePasswordCodeFail,
    UserActions.validatePasswordCodeError,
  );

export const passwordWatchers = () => [
  every(UserActions.recoverPassword, recoverPasswordSaga),
  // A code is good for once: a second check would be refused.
  leading(UserActions.validatePasswordCode, validatePasswordCodeSaga),
];
