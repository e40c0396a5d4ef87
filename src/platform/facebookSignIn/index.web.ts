import type { FacebookSignIn } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

let answer: { accessToken: string } | null = null;

/** What the next sign-ins end with: a token, or nothing as when the user cancels. */
export const simulateFacebookSignIn = (next: { accessToken: string } | null) => {
  answer = next;
};

const { recorded, record } = standIn('facebookSignIn', { simulateFacebookSignIn });
export { recorded as recordedFacebookSignIn };

export const facebookSignIn: FacebookSignIn = {
  start: record('start'),
  async logIn(permissions) {
    await record('logIn')(permissions);
    return answer;
  },
  logOut: record('logOut'),
};
