import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  getBadgeCountAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  registerTaskAsync,
  scheduleNotificationAsync,
  setBadgeCountAsync,
  setNotificationHandler,
  type Notification,
  type NotificationTaskPayload,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';
import { appState, type AppStateName } from '../appState';
import { createListeners } from '../shared/listeners';
import type { PhoneNotification, PhoneNotifications } from './types';

export type * from './types';

const BACKGROUND_TASK = 'notification-in-background';

const pushOf = ({ request: { trigger } }: Notification) =>
  trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;

function toPhoneNotification(notification: Notification): PhoneNotification {
  const push = pushOf(notification);
  return { payload: { ...push?.payload, ...push?.remoteMessage?.data, ...notification.request.content.data } };
}

const receivedInBackground = createListeners<PhoneNotification>();

// The system starts the task by its name, also before any screen is drawn, so it has to be known from the start.
defineTask<NotificationTaskPayload>(BACKGROUND_TASK, async ({ data, error }) => {
  if (error || appState.current === 'active' || 'actionIdentifier' in data) return;
  receivedInBackground.tell({ payload: data.data });
});
registerTaskAsync(BACKGROUND_TASK).catch(() => undefined);

setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: true,
    shouldSetBadge: false,
  }),
});

/** Takes the number off the app's icon, which an iPhone leaves to the app. */
async function clearBadge() {
  if (await getBadgeCountAsync()) await setBadgeCountAsync(0);
}
if (Platform.OS === 'ios') {
  const look = (state: AppStateName) => state === 'active' && void clearBadge().catch(() => undefined);
  look(appState.current);
  appState.subscribe(look);
}

export const phoneNotifications: PhoneNotifications = {
  registerRemoteNotifications: () => void getDevicePushTokenAsync().catch(() => undefined),
  async getInitialNotification() {
    const response = getLastNotificationResponse();
    return response && toPhoneNotification(response.notification);
  },
  onReceivedForeground(listener) {
    // What the app itself shows has arrived before, as a message.
    const subscription = addNotificationReceivedListener(
      (event) => pushOf(event) && listener(toPhoneNotification(event)),
    );
    return () => subscription.remove();
  },
  onReceivedBackground: receivedInBackground.add,
  onOpened(listener) {
    const subscription = addNotificationResponseReceivedListener(({ notification }) =>
      listener(toPhoneNotification(notification)),
    );
    return () => subscription.remove();
  },
  showMessage({ notification, data }) {
    // iOS does it by itself, and a message without texts is not for the user.
    if (Platform.OS !== 'android' || !notification) return;
    const { title, body } = notification;
    const content = { title, body, data: { ...(data?.uri ? { ab_uri: data.uri } : undefined), ...data } };
    scheduleNotificationAsync({ content, trigger: null }).catch(() => undefined);
  },
};
