import { snapshotStore } from '#/platform/keyValueStore';

/** The only way the snapshots reach the phone's storage. */
export const persistStorageAdapter = {
  setItem: (key: string, text: string) => snapshotStore.set(key, text),
  getItem: (key: string) => snapshotStore.get(key),
};
