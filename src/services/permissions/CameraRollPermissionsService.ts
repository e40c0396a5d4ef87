import messages, { formatMessage } from '#/i18n/messages';
import { permissions } from '#/platform/permissions';
import { CorePermissionsService, PERMISSION_TYPES, type Question } from './CorePermissionsService';
import { openSettingsAlert } from './openSettingsAlert';
import { PermissionStatus } from './PermissionStatus';

const { title, description } = messages.app.permissions.blocked.cameraRoll;

class CameraRollPermissions extends CorePermissionsService {
  protected async ask(question: Question) {
    const status = await permissions[question](PERMISSION_TYPES.CAMERA_ROLL);
    if (question === 'request' && status === PermissionStatus.BLOCKED) {
      await openSettingsAlert(formatMessage(title), formatMessage(description));
    }
    return status;
  }
}

export const CameraRollPermissionsService = new CameraRollPermissions('cameraRoll');
