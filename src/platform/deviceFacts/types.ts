/** Known as soon as the app loads. */
export interface DeviceFacts {
  os: 'android' | 'ios' | 'web';
  /** On Android only. */
  androidApiLevel?: number;
  systemName: string;
  systemVersion: string;
  /** Three numbers joined by points. */
  appVersion: string;
  buildNumber: string;
  /** Version and build number in one. */
  readableVersion: string;
  brand: string;
  /** Such as "iPhone15,2". */
  modelId: string;
  modelName: string;
  /** Stays the same for this app on this device. */
  uniqueId: string;
  /** The store that the app came from. */
  installer: string;
  hasNotch: boolean;
  hasDynamicIsland: boolean;
}

/** What has to be asked for. Sizes in bytes, times in milliseconds since 1970. */
export interface DeviceQueries {
  totalMemory(): Promise<number>;
  /** By this app. */
  usedMemory(): Promise<number>;
  totalStorage(): Promise<number>;
  freeStorage(): Promise<number>;
  /** Null where the system doesn't tell. */
  firstInstallTime(): Promise<number | null>;
  lastUpdateTime(): Promise<number | null>;
  isEmulator(): Promise<boolean>;
  isLocationEnabled(): Promise<boolean>;
  locationProviders(): Promise<Record<string, boolean>>;
  carrier(): Promise<string>;
}
