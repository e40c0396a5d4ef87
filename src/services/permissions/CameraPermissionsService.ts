import { permissions } from '#/platform/permissions';
import { CorePermissionsService, type Question } from './CorePermissionsService';

class CameraPermissions extends CorePermissionsService {
  protected ask(question: Question) {
    return permissions[question]('camera');
  }
}

export const CameraPermissionsService = new CameraPermissions('camera');
