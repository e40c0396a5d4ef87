import { AuthorizationStatus, cloudMessaging } from '#/platform/cloudMessaging';
import type { PermissionStatus as Status } from '#/platform/permissions';
import { phoneNotifications } from '#/platform/phoneNotifications';
import { CorePermissionsService, type Question } from './CorePermissionsService';
import { PermissionStatus } from './PermissionStatus';

const STATUS_MAP: Record<number, Status | undefined> = {
  [AuthorizationStatus.AUTHORIZED]: PermissionStatus.GRANTED,
  [AuthorizationStatus.PROVISIONAL]: PermissionStatus.GRANTED,
  [AuthorizationStatus.NOT_DETERMINED]: PermissionStatus.DENIED,
  [AuthorizationStatus.DENIED]: PermissionStatus.BLOCKED,
};

class PushNotificationsPermissions extends CorePermissionsService {
  protected async ask(question: Question) {
    if (question === 'check') return STATUS_MAP[await cloudMessaging.hasPermission()];
    phoneNotifications.registerRemoteNotifications();
    return STATUS_MAP[await cloudMessaging.requestPermission()];
  }
}

export const PushNotificationsPermissionsService = new PushNotificationsPermissions('pushNotification');
