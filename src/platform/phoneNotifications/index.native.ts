import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  registerTaskAsync,
  setNotificationHandler,
  type Notification,
  type NotificationTaskPayload,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { appState } from '../appState';
import { createListeners } from '../shared/listeners';
import type { PhoneNotification, PhoneNotifications } from './types';

export type * from './types';

const BACKGROUND_TASK = 'notification-in-background';

const toPhoneNotification = ({ request: { content, trigger } }: Notification): PhoneNotification => {
  const push = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return { payload: { ...push?.payload, ...push?.remoteMessage?.data, ...content.data } };
};

const receivedInBackground = createListeners<PhoneNotification>();

// The system starts the task by its name, also before any screen is drawn, so it has to be known from the start.
defineTask<NotificationTaskPayload>(BACKGROUND_TASK, async ({ data, error }) => {
  if (error || appState.current === 'active' || 'actionIdentifier' in data) return;
  receivedInBackground.tell({ payload: data.data });
});
registerTaskAsync(BACKGROUND_TASK).catch(() => undefined);

setNotificationHandler({
  handleNotification: async () => ({
    shouldShowBanner: false,
    shouldShowList: false,
    shouldPlaySound: false,
    shouldSetBadge: false,
  }),
});

export const phoneNotifications: PhoneNotifications = {
  registerRemoteNotifications: () => void getDevicePushTokenAsync().catch(() => undefined),
  async getInitialNotification() {
    const response = getLastNotificationResponse();
    return response && toPhoneNotification(response.notification);
  },
  onReceivedForeground(listener) {
    const subscription = addNotificationReceivedListener((event) => listener(toPhoneNotification(event)));
    return () => subscription.remove();
  },
  onReceivedBackground: receivedInBackground.add,
  onOpened(listener) {
    const subscription = addNotificationResponseReceivedListener(({ notification }) =>
      listener(toPhoneNotification(notification)),
    );
    return () => subscription.remove();
  },
};
