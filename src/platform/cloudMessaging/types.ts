import type { Listener, Unsubscribe } from '../shared/listeners';

export const AuthorizationStatus = { NOT_DETERMINED: -1, DENIED: 0, AUTHORIZED: 1, PROVISIONAL: 2 } as const;

export interface CloudMessage {
  messageId?: string;
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
}

/** Where the service isn't set up nothing arrives, there are no tokens, and the authorisation is never determined. */
export interface CloudMessaging {
  /** Both answer a number of `AuthorizationStatus`. */
  hasPermission(): Promise<number>;
  requestPermission(): Promise<number>;
  registerDeviceForRemoteMessages(): Promise<void>;
  getToken(): Promise<string | null>;
  deleteToken(): Promise<void>;
  /** Apple's own token, on iOS. */
  getAPNSToken(): Promise<string | null>;
  /** The message that launched the app. */
  getInitialNotification(): Promise<CloudMessage | null>;
  /** A tap on a message brought the app back from the background. */
  onNotificationOpenedApp(listener: Listener<CloudMessage>): Unsubscribe;
  /** A message came while the app is in front. */
  onMessage(listener: Listener<CloudMessage>): Unsubscribe;
  /** Takes the messages that come while the app isn't in front. A new handler replaces the old one. */
  setBackgroundMessageHandler(handler: (message: CloudMessage) => Promise<void>): void;
}
