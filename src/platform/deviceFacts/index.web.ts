import type { DeviceFacts, DeviceQueries } from './types';
import { deviceStore } from '../keyValueStore';

export type * from './types';

const UNIQUE_ID_KEY = 'uniqueId';

function uniqueId(): string {
  const known = deviceStore.get(UNIQUE_ID_KEY);
  if (known) return known;
  const bytes = crypto.getRandomValues(new Uint8Array(8));
  const made = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  try {
    deviceStore.set(UNIQUE_ID_KEY, made);
  } catch {
    // Without room it lasts for this run.
  }
  return made;
}

/** The build writes the public part of `app.config.ts` in here. */
const { version: appVersion = '0.0.0' }: { version?: string } = JSON.parse(process.env.APP_MANIFEST || '{}');
const buildNumber = '1';

export const deviceFacts: DeviceFacts = {
  os: 'web',
  systemName: 'Web',
  systemVersion: '1',
  appVersion,
  buildNumber,
  readableVersion: `${appVersion}.${buildNumber}`,
  brand: 'Browser',
  modelId: 'browser',
  modelName: 'Browser',
  uniqueId: uniqueId(),
  installer: 'browser',
  hasNotch: false,
  hasDynamicIsland: false,
};

const storage = async () => (await globalThis.navigator?.storage?.estimate()) ?? {};

export const deviceQueries: DeviceQueries = {
  totalMemory: async () => ((globalThis.navigator as { deviceMemory?: number })?.deviceMemory ?? 0) * 1024 ** 3,
  usedMemory: async () =>
    (globalThis.performance as { memory?: { usedJSHeapSize: number } }).memory?.usedJSHeapSize ?? 0,
  totalStorage: async () => (await storage()).quota ?? 0,
  freeStorage: async () => {
    const { quota = 0, usage = 0 } = await storage();
    return quota - usage;
  },
  firstInstallTime: async () => null,
  lastUpdateTime: async () => null,
  isEmulator: async () => false,
  isLocationEnabled: async () => Boolean(globalThis.navigator?.geolocation),
  locationProviders: async () => ({}),
  carrier: async () => '',
};
