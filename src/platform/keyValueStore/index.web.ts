import { browserStorage } from '../shared/browserStorage';
import type { KeyValueStore } from './types';

export type * from './types';

const storeUnder = (prefix: string, storage: Storage): KeyValueStore => ({
  get: (key) => storage.getItem(prefix + key) ?? undefined,
  set: (key, text) => storage.setItem(prefix + key, text),
  delete: (key) => storage.removeItem(prefix + key),
});

/** Forgets everything with the page. */
function memoryStore(): KeyValueStore {
  const kept = new Map<string, string>();
  return {
    get: (key) => kept.get(key),
    set: (key, text) => void kept.set(key, text),
    delete: (key) => void kept.delete(key),
  };
}

/** Holds the snapshots of the app's state. */
export const snapshotStore = browserStorage ? storeUnder('app/', browserStorage) : memoryStore();

/** Holds what belongs to this browser and is no part of the state. */
export const deviceStore = browserStorage ? storeUnder('device/', browserStorage) : memoryStore();
