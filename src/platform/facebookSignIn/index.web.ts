import { chooseAccount } from '../shared/chooseAccount';
import { sandboxOrigin } from '../shared/sandboxOrigin';
import { standIn } from '../shared/standIn';
import type { FacebookSignIn } from './types';

export type * from './types';

const { record } = standIn('facebookSignIn');

export const facebookSignIn: FacebookSignIn = {
  isOffered: true,
  graphUrl: () => `${sandboxOrigin()}/sandbox/graph`,
  start: record('start'),
  async logIn() {
    const account = await chooseAccount('Facebook');
    return account && { accessToken: account.token };
  },
  logOut: record('logOut'),
  enableAdvertiserTracking: record('enableAdvertiserTracking'),
};
