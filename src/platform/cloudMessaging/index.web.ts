import { AuthorizationStatus, type CloudMessage, type CloudMessaging } from './types';
import { createListeners } from '../shared/listeners';
import { standIn } from '../shared/standIn';

export * from './types';

const opened = createListeners<CloudMessage>();
const received = createListeners<CloudMessage>();
let handleInBackground: ((message: CloudMessage) => Promise<void>) | undefined;
let launchMessage: CloudMessage | null = null;

let status: number = AuthorizationStatus.NOT_DETERMINED;
let answer: number = AuthorizationStatus.AUTHORIZED;

/** A message arrives, is tapped in the background, or is the one that the next start of the app finds. */
export function simulateCloudMessage(message: CloudMessage, when: 'foreground' | 'background' | 'opened' | 'launch') {
  if (when === 'foreground') received.tell(message);
  if (when === 'background') void handleInBackground?.(message);
  if (when === 'opened') opened.tell(message);
  if (when === 'launch') launchMessage = message;
}

/** Sets the authorisation, and what the user will answer when asked for it. */
export function simulatePushAuthorization(present: number, nextAnswer = present) {
  status = present;
  answer = nextAnswer;
}

const { recorded, record } = standIn('cloudMessaging', { simulateCloudMessage, simulatePushAuthorization });
export { recorded as recordedCloudMessaging };

export const cloudMessaging: CloudMessaging = {
  hasPermission: async () => status,
  requestPermission: async () => (status = answer),
  registerDeviceForRemoteMessages: record('registerDeviceForRemoteMessages'),
  getToken: async () => 'browser-push-token',
  deleteToken: record('deleteToken'),
  getAPNSToken: async () => null,
  getInitialNotification: async () => launchMessage,
  onNotificationOpenedApp: opened.add,
  onMessage: received.add,
  setBackgroundMessageHandler(handler) {
    handleInBackground = handler;
  },
};
