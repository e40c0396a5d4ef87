import type { AppleCredential, AppleSignIn } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

let answer: AppleCredential | undefined;

/** Makes this a phone with Apple's sign-in, which then answers with this credential. */
export const simulateAppleSignIn = (next?: AppleCredential) => {
  answer = next;
};

const { recorded, record } = standIn('appleSignIn', { simulateAppleSignIn });
export { recorded as recordedAppleSignIn };

export const appleSignIn: AppleSignIn = {
  get isSupported() {
    return Boolean(answer);
  },
  async signIn() {
    await record('signIn')();
    if (!answer) throw new Error("Apple's sign-in is for iPhones");
    return answer;
  },
  isAuthorized: async (user) => user === answer?.user,
};
