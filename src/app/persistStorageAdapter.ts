import { keyValueStore } from '#/platform/keyValueStore';

/** The only way the snapshots reach the phone's storage. */
export const persistStorageAdapter = {
  setItem: (key: string, text: string) => keyValueStore.set(key, text),
  getItem: (key: string) => keyValueStore.get(key),
};
