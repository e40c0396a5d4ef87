import type { KeyValueStore } from './types';

export type * from './types';

const storeUnder = (prefix: string): KeyValueStore => ({
  get: (key) => localStorage.getItem(prefix + key) ?? undefined,
  set: (key, text) => localStorage.setItem(prefix + key, text),
  delete: (key) => localStorage.removeItem(prefix + key),
});

/** Holds the snapshots of the app's state. */
export const keyValueStore = storeUnder('app/');

/** Holds what belongs to this browser and is no part of the state. */
export const deviceStore = storeUnder('device/');
