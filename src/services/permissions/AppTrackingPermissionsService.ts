import { permissions, type PermissionStatus } from '#/platform/permissions';
import { isIos } from '../deviceInfo';
import { CorePermissionsService, type Question } from './CorePermissionsService';

class AppTrackingPermissions extends CorePermissionsService {
  protected ask(question: Question) {
    return permissions[question]('appTracking');
  }

  /** Other systems know no such permission, so nothing is learnt of it there. */
  override setStatus(status: PermissionStatus | undefined) {
    if (isIos()) super.setStatus(status);
  }
}

export const AppTrackingPermissionsService = new AppTrackingPermissions('appTracking');
