import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { Platform } from 'react-native';
import type { AppleSignIn } from './types';

export type * from './types';

export const appleSignIn: AppleSignIn = {
  isSupported: Platform.OS === 'ios',
  signIn: () => signInAsync({ requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME] }),
  isAuthorized: async (user) => (await getCredentialStateAsync(user)) === AppleAuthenticationCredentialState.AUTHORIZED,
};
