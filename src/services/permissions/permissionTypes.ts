import { deviceFacts } from '#/platform/deviceFacts';
import type { PermissionName } from '#/platform/permissions';

/** What `platform/permissions` is asked for; null where this system has no such permission. */
export const PERMISSION_TYPES = {
  CAMERA: 'camera',
  CAMERA_ROLL: 'photos',
  LOCATION: 'location',
  APP_TRACKING_TRANSPARENCY: deviceFacts.os === 'ios' ? 'appTracking' : null,
  READ_EXTERNAL_STORAGE: deviceFacts.os === 'android' ? 'storage' : null,
} as const satisfies Record<string, PermissionName | null>;
