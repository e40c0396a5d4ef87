import messages, { formatMessage } from '#/i18n/messages';
import { permissions } from '#/platform/permissions';
import { CorePermissionsService, PERMISSION_TYPES, type Question } from './CorePermissionsService';
import { openSettingsAlert } from './openSettingsAlert';
import { PermissionStatus } from './PermissionStatus';

const { title, description, precise } = messages.app.permissions.blocked.geolocation;

class LocationPermissions extends CorePermissionsService {
  protected async ask(question: Question) {
    const status = await permissions[question](PERMISSION_TYPES.LOCATION);
    if (status === PermissionStatus.UNAVAILABLE) {
      const isAlwaysGranted = (await permissions.check('locationAlways')) === PermissionStatus.GRANTED;
      return isAlwaysGranted ? PermissionStatus.GRANTED : status;
    }
    // The first refusal needs no explanation.
    if (question === 'request' && status === PermissionStatus.BLOCKED && this.isBlocked()) {
      // Android's users can allow the rough one alone, and then see in the settings that the location is allowed.
      const isRoughAllowed = (await permissions.check('roughLocation')) === PermissionStatus.GRANTED;
      await openSettingsAlert(formatMessage(title), formatMessage(isRoughAllowed ? precise : description));
      // The user may have allowed it before they answered.
      const now = await permissions.check(PERMISSION_TYPES.LOCATION);
      if (now === PermissionStatus.GRANTED) return now;
    }
    return status;
  }
}

export const LocationPermissionsService = new LocationPermissions('location');
