import { getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';
import type { Keychain } from './types';

export type * from './types';

/** Android's backup brings an entry to a new phone, but never its key. So it will stay locked. */
function takeLockedForNone(failure: unknown) {
  if (!String(failure).includes('Decryption failed')) throw failure;
  return null;
}

export const keychain: Keychain = {
  async read(service) {
    const entry = await getGenericPassword({ service }).catch(takeLockedForNone);
    return entry ? { account: entry.username, password: entry.password } : null;
  },
  async write(service, { account, password }) {
    if (!(await setGenericPassword(account, password, { service }))) throw new Error('The keychain kept nothing');
  },
  async delete(service) {
    if (!(await resetGenericPassword({ service }))) throw new Error('The keychain deleted nothing');
  },
};
