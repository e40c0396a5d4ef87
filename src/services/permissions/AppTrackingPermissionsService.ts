import { permissions } from '#/platform/permissions';
import { CorePermissionsService, PERMISSION_TYPES, PermissionStatus, type Question } from './CorePermissionsService';

const type = PERMISSION_TYPES.APP_TRACKING_TRANSPARENCY;

class AppTrackingPermissions extends CorePermissionsService {
  protected async ask(question: Question) {
    return type ? permissions[question](type) : PermissionStatus.UNAVAILABLE;
  }

  /** Where there is no such permission, nothing is learnt of it. */
  override setStatus(status: CorePermissionsService['status']) {
    if (type) super.setStatus(status);
  }
}

export const AppTrackingPermissionsService = new AppTrackingPermissions('appTracking');
