import * as Firebase from '@react-native-firebase/messaging';
import { Platform } from 'react-native';
import { AuthorizationStatus, type CloudMessaging } from './types';
import { firebaseApp } from '../shared/firebaseApp';
import { waitForForeground } from '../shared/waitForForeground';
import { permissions } from '../permissions';
import type { PermissionStatus } from '../permissions/types';

export * from './types';

const AUTHORIZATIONS: Record<PermissionStatus, number> = {
  granted: AuthorizationStatus.AUTHORIZED,
  limited: AuthorizationStatus.PROVISIONAL,
  denied: AuthorizationStatus.NOT_DETERMINED,
  blocked: AuthorizationStatus.DENIED,
  unavailable: AuthorizationStatus.DENIED,
};

function messagingOf(app: NonNullable<typeof firebaseApp>): CloudMessaging {
  const messaging = Firebase.getMessaging(app);
  return {
    // Firebase itself asks nobody on Android.
    hasPermission: async () => AUTHORIZATIONS[await permissions.check('notifications')],
    requestPermission: async () => AUTHORIZATIONS[await permissions.request('notifications')],
    registerDeviceForRemoteMessages: () => Firebase.registerDeviceForRemoteMessages(messaging),
    getToken: () => Firebase.getToken(messaging),
    deleteToken: () => Firebase.deleteToken(messaging),
    getAPNSToken: () => Firebase.getAPNSToken(messaging),
    async getInitialNotification() {
      // Android reads it off the app's screen. iOS tells a running app of the tap, and would tell it again here.
      if (Platform.OS === 'android') await waitForForeground();
      return Firebase.getInitialNotification(messaging);
    },
    onNotificationOpenedApp: (listener) =>
      Firebase.onNotificationOpenedApp(messaging, (message) => {
        // It would be handed over again as the one that has opened the app's next screen.
        void Firebase.getInitialNotification(messaging);
        listener(message);
      }),
    onMessage: (listener) => Firebase.onMessage(messaging, listener),
    setBackgroundMessageHandler: (handler) => Firebase.setBackgroundMessageHandler(messaging, handler),
  };
}

const nothing = async () => null;
const silence = () => () => undefined;

const messagingThatIsOff: CloudMessaging = {
  hasPermission: async () => AuthorizationStatus.NOT_DETERMINED,
  requestPermission: async () => AuthorizationStatus.NOT_DETERMINED,
  registerDeviceForRemoteMessages: async () => undefined,
  getToken: nothing,
  deleteToken: async () => undefined,
  getAPNSToken: nothing,
  getInitialNotification: nothing,
  onNotificationOpenedApp: silence,
  onMessage: silence,
  setBackgroundMessageHandler: () => undefined,
};

export const cloudMessaging = firebaseApp ? messagingOf(firebaseApp) : messagingThatIsOff;
