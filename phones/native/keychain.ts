// Follows KeychainModule.kt, CipherStorageBase.kt, RNKeychainManager.mm
import type { PartContext } from '.';

type Options = { service: string; accessible?: string };

/** What the package says when the key to an entry is another one. */
const LOCKED =
  'Decryption failed: Authentication tag verification failed. This usually indicates that the encrypted data was ' +
  'modified, corrupted, or is being decrypted with the wrong key.';

/**
 * An iPhone's keychain outlives the app, and goes into a backup but for what is to stay. Android's lies among the app's
 * files, but for the key, which no backup has.
 */
export function createKeychain({ phone }: PartContext) {
  const { platform, keychain, isRestored } = phone;
  const locked = new Set<string>();
  for (const [service, { accessible }] of isRestored ? Object.entries(keychain) : []) {
    if (platform === 'android') locked.add(service);
    else if (accessible?.endsWith('ThisDeviceOnly')) delete keychain[service];
  }
  return {
    modules: {
      RNKeychainManager: {
        async getGenericPasswordForOptions({ service }: Options) {
          if (phone.isLocked) throw Object.assign(new Error('User interaction is not allowed.'), { code: '-25308' });
          if (locked.has(service)) throw Object.assign(new Error(LOCKED), { code: 'E_INTERNAL_ERROR' });
          return keychain[service] ?? false;
        },
        async setGenericPasswordForOptions({ service, accessible }: Options, username: string, password: string) {
          locked.delete(service);
          keychain[service] = { username, password, accessible };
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
