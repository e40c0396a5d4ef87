import { Platform } from 'react-native';
import {
  check,
  checkNotifications,
  openSettings,
  PERMISSIONS,
  request,
  requestMultiple,
  requestNotifications,
  type Permission,
} from 'react-native-permissions';
import { keepingBlocked } from './keepingBlocked';
import type { PermissionName, Permissions, PermissionStatus } from './types';

export type * from './types';

/** From here on Android asks for notifications, and for kinds of media: it grants no storage permission any more. */
const ANDROID_13 = 33;

const { ANDROID, IOS } = PERMISSIONS;
const isIos = Platform.OS === 'ios';
const isAndroid13OrNewer = !isIos && Number(Platform.Version) >= ANDROID_13;

/** Those that a system lacks are left out. */
const NATIVE_PERMISSIONS: Partial<Record<PermissionName, Permission>> = isIos
  ? {
      camera: IOS.CAMERA,
      photos: IOS.PHOTO_LIBRARY,
      location: IOS.LOCATION_WHEN_IN_USE,
      locationAlways: IOS.LOCATION_ALWAYS,
      appTracking: IOS.APP_TRACKING_TRANSPARENCY,
    }
  : {
      camera: ANDROID.CAMERA,
      photos: isAndroid13OrNewer ? ANDROID.READ_MEDIA_IMAGES : ANDROID.WRITE_EXTERNAL_STORAGE,
      storage: isAndroid13OrNewer ? ANDROID.READ_MEDIA_IMAGES : ANDROID.READ_EXTERNAL_STORAGE,
      location: ANDROID.ACCESS_FINE_LOCATION,
      roughLocation: ANDROID.ACCESS_COARSE_LOCATION,
    };

/** The package calls "unavailable" what a parent or an employer forbids on an iPhone, which its settings can change. */
const orRefused = (status: PermissionStatus) => (isIos && status === 'unavailable' ? 'blocked' : status);

const system: Permissions = {
  async check(name) {
    if (name === 'notifications') return (await checkNotifications()).status;
    const permission = NATIVE_PERMISSIONS[name];
    return permission ? orRefused(await check(permission)) : 'unavailable';
  },
  async request(name) {
    if (name === 'notifications') return (await requestNotifications(['alert', 'badge', 'sound'])).status;
    const permission = NATIVE_PERMISSIONS[name];
    if (permission === ANDROID.ACCESS_FINE_LOCATION) {
      // Android 12 ignores a request for the precise location that comes without one for the rough.
      return (await requestMultiple([permission, ANDROID.ACCESS_COARSE_LOCATION]))[permission];
    }
    return permission ? orRefused(await request(permission)) : 'unavailable';
  },
  openSettings: () => openSettings(),
};

export const permissions = isIos
  ? system
  : keepingBlocked(system, (name) => name !== 'notifications' || isAndroid13OrNewer);
