import { chooseAccount } from '../shared/chooseAccount';
import { sandboxOrigin } from '../shared/sandboxOrigin';
import { standIn } from '../shared/standIn';
import type { FacebookSignIn } from './types';

export type * from './types';

const { recordAll } = standIn('facebookSignIn');

export const facebookSignIn: FacebookSignIn = {
  isOffered: true,
  graphUrl: () => `${sandboxOrigin()}/sandbox/graph`,
  ...recordAll('start', 'logOut', 'enableAdvertiserTracking'),
  async logIn() {
    const account = await chooseAccount('Facebook');
    return account && { accessToken: account.token };
  },
};
