import { Platform } from 'react-native';
import { ACCESSIBLE, getGenericPassword, resetGenericPassword, setGenericPassword } from 'react-native-keychain';
import type { Credentials, Keychain } from './types';

export type * from './types';

/** Android's backup brings an entry to a new phone, but never its key. So it will stay locked. */
function takeLockedForNone(failure: unknown) {
  if (!String(failure).includes('Decryption failed')) throw failure;
  return null;
}

/** An iPhone's backup would bring it to a new one whole. */
const accessible = ACCESSIBLE.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY;

/**
 * What this run has found or left there, by service: some Androids take a second or two for each look. Each change begins
 * another list, so that a look which was under way tells nothing more.
 */
let known = new Map<string, Credentials>();

export const keychain: Keychain = {
  async read(service) {
    const list = known;
    const last = list.get(service);
    if (last) return last;
    const read = () => getGenericPassword({ service });
    // The security chips of some Androids fail now and then, in the same words.
    const entry = await read().catch(read).catch(takeLockedForNone);
    if (!entry) return null;
    const credentials = { account: entry.username, password: entry.password };
    list.set(service, credentials);
    return credentials;
  },
  async write(service, credentials) {
    const { account, password } = credentials;
    const last = known.get(service);
    // An iPhone is quick, and an older version's entry becomes `accessible` like this.
    if (Platform.OS === 'android' && last?.account === account && last.password === password) return;
    const list = (known = new Map());
    if (!(await setGenericPassword(account, password, { service, accessible })))
      throw new Error('The keychain kept nothing');
    list.set(service, credentials);
  },
  async delete(service) {
    known = new Map();
    if (!(await resetGenericPassword({ service }))) throw new Error('The keychain deleted nothing');
  },
};
