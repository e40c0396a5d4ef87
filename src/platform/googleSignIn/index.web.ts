import type { GoogleAccount, GoogleSignIn } from './types';
import { standIn } from '../shared/standIn';

export * from './types';

let answer: GoogleAccount | Error | null = null;

/** What the next sign-ins end with: an account, nothing as when the user closes the question, or an error. */
export const simulateGoogleSignIn = (next: GoogleAccount | Error | null) => {
  answer = next;
};

const { recorded, record } = standIn('googleSignIn', { simulateGoogleSignIn });
export { recorded as recordedGoogleSignIn };

export const googleSignIn: GoogleSignIn = {
  configure: record('configure'),
  async signIn() {
    await record('signIn')();
    if (answer instanceof Error) throw answer;
    return answer;
  },
};
