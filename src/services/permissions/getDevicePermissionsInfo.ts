import { AppTrackingPermissionsService } from './AppTrackingPermissionsService';
import { CameraPermissionsService } from './CameraPermissionsService';
import { CameraRollPermissionsService } from './CameraRollPermissionsService';
import { LocationPermissionsService } from './LocationPermissionsService';
import { PushNotificationsPermissionsService } from './PushNotificationsPermissionsService';

/** Asks the phone for the present status of every permission. */
export const getDevicePermissionsInfo = async () => ({
  camera: await CameraPermissionsService.check(),
  cameraRoll: await CameraRollPermissionsService.check(),
  location: await LocationPermissionsService.check(),
  pushNotification: await PushNotificationsPermissionsService.check(),
  appTracking: await AppTrackingPermissionsService.check(),
});
