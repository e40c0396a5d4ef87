import { cloudMessaging, type CloudMessage } from '#/platform/cloudMessaging';
import { phoneNotifications, type PhoneNotification } from '#/platform/phoneNotifications';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { withoutLinkCodes } from '#/services/links/withoutLinkCodes';
import { BrazeAnalyticService } from '#/services/marketing/BrazeAnalyticService';

type Handler = (notification: unknown) => void;

const nobody: Handler = () => undefined;
const noop = () => undefined;

/** Counts each message and hands over what `pick` finds in it. */
const listener =
  <Message>(source: string, handler: Handler, pick: (message: Message) => unknown) =>
  (message: Message | null) => {
    if (!message) return;
    const report = withoutLinkCodes({ source, remoteMessage: message });
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.PUSH_NOTIFICATION_OPENED, report);
    const opened = pick(message);
    if (opened) handler(opened);
  };

const withLink = (notification: PhoneNotification) => notification.payload.ab_uri && notification;

/** A tap opens the link that a message carries in its data; its mere arrival doesn't. */
const tapped = (message: CloudMessage) => ({ ...message, payload: message.data });

let isWatching = false;

/** Hears of cloud messages that the user taps while the app is in the background. */
export function firebaseOpenedNotificationWatch(handler = nobody) {
  if (isWatching) return;
  isWatching = true;
  cloudMessaging.onNotificationOpenedApp(listener('messaging.onNotificationOpenedApp', handler, tapped));
}

/** Hands over the cloud message that has opened the app's present screen. */
export const findLaunchMessage = (handler: Handler) =>
  cloudMessaging.getInitialNotification().then(listener('messaging.getInitialNotification', handler, tapped), noop);

/** Hears of all notifications that are opened or arrive, from now until the run ends. To be called once. */
export function firebaseOpenedNotificationCheck(handler = nobody) {
  const { getInitialNotification, onReceivedForeground, onReceivedBackground, onOpened } = phoneNotifications;
  const ofPhone = (source: string, taker: Handler) => listener(`Notifications.${source}`, taker, withLink);
  // Only a tap moves the user.
  const arriving = (source: string) => ofPhone(source, nobody);

  void getInitialNotification().then(ofPhone('getInitialNotification', handler), noop);
  BrazeAnalyticService.initPushNotifications(handler);
  onReceivedForeground(arriving('registerNotificationReceivedForeground'));
  onReceivedBackground(arriving('registerNotificationReceivedBackground'));
  onOpened(ofPhone('registerNotificationOpened', handler));

  void findLaunchMessage(handler);
  const onBackgroundMessage = listener<CloudMessage>(
    'messaging.setBackgroundMessageHandler',
    handler,
    (message) => message,
  );
  cloudMessaging.setBackgroundMessageHandler(async (message) => onBackgroundMessage(message));
  const onForegroundMessage = listener<CloudMessage>('messaging.onMessage', nobody, noop);
  cloudMessaging.onMessage((message) => {
    onForegroundMessage(message);
    phoneNotifications.showMessage(message);
  });
  firebaseOpenedNotificationWatch(handler);
}
