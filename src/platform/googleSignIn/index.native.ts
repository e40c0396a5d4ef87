import {
  GoogleSignin,
  isErrorWithCode,
  isSuccessResponse,
  statusCodes,
} from '@react-native-google-signin/google-signin';
import { GoogleSignInErrors, type GoogleSignIn } from './types';

export * from './types';

const CODES: Record<string, string> = {
  [statusCodes.IN_PROGRESS]: GoogleSignInErrors.IN_PROGRESS,
  [statusCodes.PLAY_SERVICES_NOT_AVAILABLE]: GoogleSignInErrors.PLAY_SERVICES_NOT_AVAILABLE,
  [statusCodes.SIGN_IN_CANCELLED]: GoogleSignInErrors.CANCELLED,
};

export const googleSignIn: GoogleSignIn = {
  async signIn() {
    try {
      // The kit finds its client in the build: by the signing certificate on Android, in Firebase's file on iOS.
      GoogleSignin.configure();
      await GoogleSignin.hasPlayServices();
      // Else Android takes the last account again without asking.
      await GoogleSignin.signOut();
      const response = await GoogleSignin.signIn();
      if (!isSuccessResponse(response)) return null;
      const { accessToken } = await GoogleSignin.getTokens();
      // Else Android hands it out again for an hour, also once the user has taken it back.
      void GoogleSignin.clearCachedAccessToken(accessToken).catch(() => undefined);
      return { email: response.data.user.email, accessToken };
    } catch (error) {
      throw isErrorWithCode(error) ? Object.assign(error, { code: CODES[error.code] ?? error.code }) : error;
    }
  },
};
