import { Platform } from 'react-native';
import {
  check,
  checkNotifications,
  openSettings,
  PERMISSIONS,
  request,
  requestNotifications,
  type Permission,
} from 'react-native-permissions';
import type { PermissionName, Permissions } from './types';

export type * from './types';

/** From here on Android asks for kinds of media, and grants no storage permission any more. */
const ANDROID_13 = 33;

const { ANDROID, IOS } = PERMISSIONS;

/** Those that a system lacks are left out. */
const NATIVE_PERMISSIONS: Partial<Record<PermissionName, Permission>> =
  Platform.OS === 'ios'
    ? {
        camera: IOS.CAMERA,
        photos: IOS.PHOTO_LIBRARY,
        location: IOS.LOCATION_WHEN_IN_USE,
        locationAlways: IOS.LOCATION_ALWAYS,
        appTracking: IOS.APP_TRACKING_TRANSPARENCY,
      }
    : {
        camera: ANDROID.CAMERA,
        photos: Number(Platform.Version) >= ANDROID_13 ? ANDROID.READ_MEDIA_IMAGES : ANDROID.WRITE_EXTERNAL_STORAGE,
        location: ANDROID.ACCESS_FINE_LOCATION,
      };

export const permissions: Permissions = {
  async check(name) {
    if (name === 'notifications') return (await checkNotifications()).status;
    const permission = NATIVE_PERMISSIONS[name];
    return permission ? check(permission) : 'unavailable';
  },
  async request(name) {
    if (name === 'notifications') return (await requestNotifications(['alert', 'badge', 'sound'])).status;
    const permission = NATIVE_PERMISSIONS[name];
    return permission ? request(permission) : 'unavailable';
  },
  openSettings: () => openSettings(),
};
