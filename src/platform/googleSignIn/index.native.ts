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
  configure: (settings) => GoogleSignin.configure(settings),
  async signIn() {
    try {
      await GoogleSignin.hasPlayServices();
      const response = await GoogleSignin.signIn();
      if (!isSuccessResponse(response)) return null;
      return { email: response.data.user.email, tokens: await GoogleSignin.getTokens() };
    } catch (error) {
      throw isErrorWithCode(error) ? Object.assign(error, { code: CODES[error.code] ?? error.code }) : error;
    }
  },
};
