import { keyValueStore } from '#/platform/keyValueStore';

/** The only way the snapshots reach the phone's storage. */
export const persistStorageAdapter = {
  async setItem(key: string, text: string) {
    keyValueStore.set(key, text);
    return true;
  },
  getItem: async (key: string) => keyValueStore.get(key),
  removeItem: async (key: string) => keyValueStore.delete(key),
};
