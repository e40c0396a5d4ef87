import { SIGN_UP_SERVICE } from '#/core/constants';

type Services<Create> = {
  signUpService?: string;
  createFBAccount: Create;
  createAppleAccount: Create;
  createNewGoogleAccount: Create;
};

/** The action that creates an account with the service that the user came from. */
export function getSocialService<Create>(services: Services<Create>): Create | undefined {
  const { FACEBOOK, APPLE, GOOGLE } = SIGN_UP_SERVICE;
  const creators: Record<string, Create | undefined> = {
    [FACEBOOK]: services.createFBAccount,
    [APPLE]: services.createAppleAccount,
    [GOOGLE]: services.createNewGoogleAccount,
  };
  return creators[services.signUpService ?? ''];
}
