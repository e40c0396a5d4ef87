import { acceptTerms } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { UserActions } from '#/core/user/userSlice';
import { latest } from '#/core/workflow/watch';

export const acceptTermsSaga = endpointSagaCreator({
  endpoint: acceptTerms,
  success: UserActions.acceptTermsSuccess,
  fail: UserActions.acceptTermsFail,
  error: UserActions.acceptTermsError,
});

export const termsWatchers = () => [latest(UserActions.acceptTerms, () => acceptTermsSaga())];
