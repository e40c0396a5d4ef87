import { Platform } from 'react-native';
import DeviceInfo from 'react-native-device-info';
import type { DeviceFacts, DeviceQueries } from './types';

export type * from './types';

const isAndroid = Platform.OS === 'android';

export const deviceFacts: DeviceFacts = {
  os: isAndroid ? 'android' : 'ios',
  androidApiLevel: isAndroid ? Number(Platform.Version) : undefined,
  systemName: DeviceInfo.getSystemName(),
  systemVersion: DeviceInfo.getSystemVersion(),
  appVersion: DeviceInfo.getVersion(),
  buildNumber: DeviceInfo.getBuildNumber(),
  readableVersion: DeviceInfo.getReadableVersion(),
  brand: DeviceInfo.getBrand(),
  modelId: DeviceInfo.getDeviceId(),
  modelName: DeviceInfo.getModel(),
  uniqueId: DeviceInfo.getUniqueIdSync(),
  installer: DeviceInfo.getInstallerPackageNameSync(),
  hasNotch: DeviceInfo.hasNotch(),
  hasDynamicIsland: DeviceInfo.hasDynamicIsland(),
};

export const deviceQueries: DeviceQueries = {
  totalMemory: () => DeviceInfo.getTotalMemory(),
  usedMemory: () => DeviceInfo.getUsedMemory(),
  totalStorage: () => DeviceInfo.getTotalDiskCapacity(),
  freeStorage: () => DeviceInfo.getFreeDiskStorage(),
  firstInstallTime: async () => (isAndroid ? DeviceInfo.getFirstInstallTime() : null),
  lastUpdateTime: async () => (isAndroid ? DeviceInfo.getLastUpdateTime() : null),
  isEmulator: () => DeviceInfo.isEmulator(),
  isLocationEnabled: () => DeviceInfo.isLocationEnabled(),
  locationProviders: async () => ({ ...(await DeviceInfo.getAvailableLocationProviders()) }),
  carrier: () => DeviceInfo.getCarrier(),
};
