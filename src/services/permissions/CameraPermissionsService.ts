import { permissions } from '#/platform/permissions';
import { CorePermissionsService, PERMISSION_TYPES, type Question } from './CorePermissionsService';

class CameraPermissions extends CorePermissionsService {
  protected ask(question: Question) {
    return permissions[question](PERMISSION_TYPES.CAMERA);
  }
}

export const CameraPermissionsService = new CameraPermissions('camera');
