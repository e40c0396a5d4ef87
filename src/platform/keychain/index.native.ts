import { ACCESSIBLE, getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';
import type { Keychain } from './types';

export type * from './types';

/** Android's backup brings an entry to a new phone, but never its key. So it will stay locked. */
function takeLockedForNone(failure: unknown) {
  if (!String(failure).includes('Decryption failed')) throw failure;
  return null;
}

/** An iPhone's backup would bring it to a new one whole. */
const accessible = ACCESSIBLE.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY;

export const keychain: Keychain = {
  async read(service) {
    const read = () => getGenericPassword({ service });
    // The security chips of some Androids fail now and then, in the same words.
    const entry = await read().catch(read).catch(takeLockedForNone);
    return entry ? { account: entry.username, password: entry.password } : null;
  },
  async write(service, { account, password }) {
    if (!(await setGenericPassword(account, password, { service, accessible })))
      throw new Error('The keychain kept nothing');
  },
  async delete(service) {
    if (!(await resetGenericPassword({ service }))) throw new Error('The keychain deleted nothing');
  },
};
