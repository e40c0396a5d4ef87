import { chooseAccount } from '../shared/chooseAccount';
import type { AppleSignIn } from './types';

export type * from './types';

const encode = (part: object) => btoa(JSON.stringify(part));

export const appleSignIn: AppleSignIn = {
  isSupported: true,
  async signIn() {
    const account = await chooseAccount('Apple');
    if (!account)
      throw Object.assign(new Error('The user has cancelled the sign-in'), { code: 'ERR_REQUEST_CANCELED' });
    const { token: user, email, fullname, wasAuthorized } = account;
    const identityToken = `${encode({ alg: 'none' })}.${encode({ email })}.`;
    const [givenName = null, familyName = null] = fullname.split(' ');
    return wasAuthorized
      ? { user, identityToken, email: null, fullName: null }
      : { user, identityToken, email, fullName: { givenName, familyName } };
  },
  isAuthorized: async () => true,
};
