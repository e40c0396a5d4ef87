/** "blocked" can only be changed in the phone's settings; "unavailable" doesn't exist on this phone. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable' | 'limited';

export type PermissionName =
  'camera' | 'photos' | 'storage' | 'location' | 'locationAlways' | 'roughLocation' | 'notifications' | 'appTracking';

export interface Permissions {
  check(permission: PermissionName): Promise<PermissionStatus>;
  /** May show the system's question. */
  request(permission: PermissionName): Promise<PermissionStatus>;
  /** Opens the app's own page in the phone's settings, where the user may choose to be asked for what is `wanted`. */
  openSettings(wanted?: string): Promise<void>;
}
