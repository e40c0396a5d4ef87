import type { RootState } from '#/app/reducers';

export const selectIsRenewTokenInProgress = () => (state: RootState) => state.token.isRenewTokenProgress;
export const selectIsRenewTokenSuccess = () => (state: RootState) => state.token.isRenewTokenSuccess;

/** The social sign-in that waits for the user to agree to a new account. */
export const selectSocialAccessToken = () => (state: RootState) => state.token.socialToken?.accessToken;
export const selectAppleCredential = () => (state: RootState) => state.token.appleCredential;
