import { browserStorage } from '../shared/browserStorage';
import type { Credentials, Keychain } from './types';

export type * from './types';

const STORE = 'entries';
const KEY_ENTRY = 'key';

interface SealedEntry {
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

const done = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let opened: Promise<IDBDatabase> | undefined;

async function entries(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  if (!opened) {
    const opening = indexedDB.open('keychain');
    opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
    opened = done(opening);
    opened.catch(() => (opened = undefined));
  }
  return (await opened).transaction(STORE, mode).objectStore(STORE);
}

/** The browser keeps this key so that scripts can use it but never read it. */
async function encryptionKey(): Promise<CryptoKey> {
  const known = await done<CryptoKey | undefined>((await entries('readonly')).get(KEY_ENTRY));
  if (known) return known;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const store = await entries('readwrite');
  const madeMeanwhile = await done<CryptoKey | undefined>(store.get(KEY_ENTRY));
  if (madeMeanwhile) return madeMeanwhile;
  await done(store.put(made, KEY_ENTRY));
  return made;
}

/** A browser has no keychain of its own: the entries lie encrypted in its database. */
const browserKeychain: Keychain = {
  async read(service) {
    const entry = await done<SealedEntry | undefined>((await entries('readonly')).get(`service/${service}`));
    if (!entry) return null;
    const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, await encryptionKey(), entry.sealed);
    return JSON.parse(new TextDecoder().decode(text)) as Credentials;
  },
  async write(service, credentials) {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const text = new TextEncoder().encode(JSON.stringify(credentials));
    const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await encryptionKey(), text);
    await done((await entries('readwrite')).put({ iv, sealed } satisfies SealedEntry, `service/${service}`));
  },
  async delete(service) {
    await done((await entries('readwrite')).delete(`service/${service}`));
  },
};

/** Forgets everything with the page. */
function memoryKeychain(): Keychain {
  const kept = new Map<string, Credentials>();
  return {
    read: async (service) => kept.get(service) ?? null,
    write: async (service, credentials) => void kept.set(service, credentials),
    delete: async (service) => void kept.delete(service),
  };
}

/** Encryption is there on secure origins only, such as https and localhost, and a database where storage is allowed. */
const canEncrypt = Boolean(browserStorage && globalThis.indexedDB && globalThis.crypto?.subtle);

export const keychain = canEncrypt ? browserKeychain : memoryKeychain();
