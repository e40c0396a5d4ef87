import { AppConfig } from '#/core/config/AppConfig';
import { DEVICE_TYPES } from '#/core/limits';
import { compareVersions } from '#/core/versions/compareVersions';
import { cloudMessaging } from '#/platform/cloudMessaging';
import { deviceFacts, deviceQueries } from '#/platform/deviceFacts';
import { network } from '#/platform/network';
import { waitForForeground } from '#/platform/shared/waitForForeground';
import { windowSize } from '#/platform/windowSize';
import type { Place } from './geolocation/GeocodingBDC';
import { IpInfoService, type IpInfo } from './geolocation/IpInfoService';
import { getUserGeoInfoByIP } from './geolocation/userGeoInfo';

export const isIos = () => deviceFacts.os === 'ios';
export const isAndroid = () => !isIos();

/** The first of the two numbers in a model such as "iPhone15,2". */
export const isIPhone15OrUp = () => Number(/iPhone(\d+),/.exec(deviceFacts.modelId)?.[1]) >= 15;

const hasNotch = deviceFacts.hasNotch || isIPhone15OrUp() || deviceFacts.hasDynamicIsland;

export const isIphoneX = () => isIos() && hasNotch;
export const isIOSGt144 = isIos() && parseFloat(deviceFacts.systemVersion) > 14.4;

export const { width: windowWidth, height: windowHeight } = windowSize;

export function getDeviceType() {
  if (isAndroid()) return DEVICE_TYPES.ANDROID;
  return isIphoneX() ? DEVICE_TYPES.IPHONE_MONOBROW : DEVICE_TYPES.IPHONE;
}

export const bottomTabBarHeights = { android: 49, iphone: 49, iphoneMonobrow: 83 } as const;
export const getBottomTabbarHeight = () => bottomTabBarHeights[getDeviceType()];

const known = {
  app_version: AppConfig.version,
  code_version: AppConfig.buildNumber,
  platform: deviceFacts.os,
  platform_version: deviceFacts.androidApiLevel ?? deviceFacts.systemVersion,
  appVersion: deviceFacts.readableVersion,
  device_brand: deviceFacts.brand,
  device_id: deviceFacts.modelId,
  device_model: deviceFacts.modelName,
  system: `${deviceFacts.systemName}_${deviceFacts.systemVersion}`,
  deviceUID: deviceFacts.uniqueId,
  appDownloadSource: deviceFacts.installer,
  hasNotch,
  hasDynamicIsland: deviceFacts.hasDynamicIsland,
};

/** Memory and disk in megabytes, times in milliseconds since 1970. */
type Queried = {
  totalMemory: number;
  usedMemory: number;
  totalCapacity: number;
  freeCapacity: number;
  firstInstallTime: number | null;
  lastUpdateTime: number | null;
  isEmulator: boolean;
  isLocationEnabled: boolean;
  availableLocationProviders: Record<string, boolean>;
  carrier: string;
  infoByIP: IpInfo;
  infoBDCByIP: Place;
  IPPublic: string;
  /** In the network that the phone is in. */
  IP: string | null;
  netType: string;
};

/** The phone and the app, as the server receives them. What has to be asked for arrives shortly after the start. */
export const deviceInfo: typeof known & Partial<Queried> = { ...known };

export const convertByteToMb = (bytes: number) => Math.round(bytes / 1024 ** 2);

async function fillDeviceInfo() {
  deviceInfo.totalMemory = convertByteToMb(await deviceQueries.totalMemory());
  deviceInfo.usedMemory = convertByteToMb(await deviceQueries.usedMemory());
  deviceInfo.totalCapacity = convertByteToMb(await deviceQueries.totalStorage());
  deviceInfo.freeCapacity = convertByteToMb(await deviceQueries.freeStorage());
  deviceInfo.firstInstallTime = await deviceQueries.firstInstallTime();
  deviceInfo.lastUpdateTime = await deviceQueries.lastUpdateTime();
  deviceInfo.isEmulator = await deviceQueries.isEmulator();
  deviceInfo.isLocationEnabled = await deviceQueries.isLocationEnabled();
  deviceInfo.availableLocationProviders = await deviceQueries.locationProviders();
  deviceInfo.carrier = await deviceQueries.carrier();
  await waitForForeground();
  deviceInfo.infoByIP = await IpInfoService.getInfoByIP();
  deviceInfo.infoBDCByIP = await getUserGeoInfoByIP();
  deviceInfo.IPPublic = deviceInfo.infoByIP.ip;
}

// A query that fails leaves the rest unknown.
fillDeviceInfo().catch(() => undefined);

/** Whether the internet can be reached right now. */
export async function checkIsOnline(): Promise<boolean> {
  try {
    const { details, networkType, isInternetReachable } = await network.ask();
    if (!details) return false;
    deviceInfo.IP = details.ipAddress;
    deviceInfo.netType = networkType;
    return isInternetReachable === true;
  } catch {
    return false;
  }
}

export const checkIsAppUpdateNeeded = (version: unknown) => compareVersions(version, AppConfig.version) > 0;
export const checkIsAppSoftUpdateNeeded = (version: unknown, reference: unknown = null) =>
  compareVersions(version, reference) > 0;

async function apnsToken(prepare?: () => Promise<void>) {
  try {
    await prepare?.();
    const token = await cloudMessaging.getAPNSToken();
    return { success: Boolean(token), token };
  } catch {
    return { success: false, token: null };
  }
}

/** The push token of an iPhone. */
export const getApnsTokenSilent = () => apnsToken();
export const getApnsTokenWithRequest = () => apnsToken(() => cloudMessaging.registerDeviceForRemoteMessages());
