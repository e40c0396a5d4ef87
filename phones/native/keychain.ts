// Follows KeychainModule.kt, CipherStorageBase.kt, RNKeychainManager.mm
import type { Kit } from '.';

type Options = { service: string };

/** What the package says when the key to an entry is another one. */
const LOCKED =
  'Decryption failed: Authentication tag verification failed. This usually indicates that the encrypted data was ' +
  'modified, corrupted, or is being decrypted with the wrong key.';

/** An iPhone's keychain outlives the app. Android's lies among the app's files, but for the key, which no backup has. */
export function createKeychain({ phone: { keychain, isRestored } }: Kit) {
  const locked = new Set(isRestored ? Object.keys(keychain) : []);
  return {
    modules: {
      RNKeychainManager: {
        async getGenericPasswordForOptions({ service }: Options) {
          if (locked.has(service)) throw Object.assign(new Error(LOCKED), { code: 'E_INTERNAL_ERROR' });
          return keychain[service] ?? false;
        },
        async setGenericPasswordForOptions({ service }: Options, username: string, password: string) {
          locked.delete(service);
          keychain[service] = { username, password };
          return { service };
        },
        async resetGenericPasswordForOptions({ service }: Options) {
          locked.delete(service);
          return delete keychain[service];
        },
      },
    },
  };
}
