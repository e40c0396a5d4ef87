import { chooseAccount } from '../shared/chooseAccount';
import type { GoogleSignIn } from './types';

export * from './types';

export const googleSignIn: GoogleSignIn = {
  async signIn() {
    const account = await chooseAccount('Google');
    return account && { email: account.email, accessToken: account.token };
  },
};
