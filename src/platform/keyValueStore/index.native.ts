import { createMMKV, type MMKV } from 'react-native-mmkv';
import type { KeyValueStore } from './types';

export type * from './types';

const storeOn = (mmkv: MMKV): KeyValueStore => ({
  get: (key) => mmkv.getString(key),
  set: (key, text) => mmkv.set(key, text),
  delete: (key) => void mmkv.remove(key),
});

/** Holds the snapshots of the app's state. */
export const snapshotStore = storeOn(createMMKV());

/** Holds what belongs to this phone and is no part of the state. */
export const deviceStore = storeOn(createMMKV({ id: 'device' }));
