import { AppTrackingPermissionsService } from './AppTrackingPermissionsService';
import { CameraPermissionsService } from './CameraPermissionsService';
import { CameraRollPermissionsService } from './CameraRollPermissionsService';
import { LocationPermissionsService } from './LocationPermissionsService';
import { PushNotificationsPermissionsService } from './PushNotificationsPermissionsService';

/** Asks the phone for the present status of every permission. */
export async function getDevicePermissionsInfo() {
  await CameraPermissionsService.check();
  await CameraRollPermissionsService.check();
  await LocationPermissionsService.check();
  await PushNotificationsPermissionsService.check();
  const appTracking = await AppTrackingPermissionsService.check();
  // The answer to a question may have come meanwhile: Android tells first that the app is in front again.
  return {
    camera: CameraPermissionsService.status,
    cameraRoll: CameraRollPermissionsService.status,
    location: LocationPermissionsService.status,
    pushNotification: PushNotificationsPermissionsService.status,
    appTracking,
  };
}
