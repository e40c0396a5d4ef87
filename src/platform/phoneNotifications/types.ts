import type { CloudMessage } from '../cloudMessaging/types';
import type { Listener, Unsubscribe } from '../shared/listeners';

export interface PhoneNotification {
  /** The fields that the sender added; `ab_uri` and `uri` are links. */
  payload: { ab_uri?: string; uri?: string; [field: string]: unknown };
}

/**
 * The notifications that the phone's own system handles. It shows them while the app is in front, too, so that they
 * interrupt nothing and wait for a tap.
 */
export interface PhoneNotifications {
  /** Makes the phone known to its system's push service. */
  registerRemoteNotifications(): void;
  /** The notification that launched the app. */
  getInitialNotification(): Promise<PhoneNotification | null>;
  onReceivedForeground(listener: Listener<PhoneNotification>): Unsubscribe;
  onReceivedBackground(listener: Listener<PhoneNotification>): Unsubscribe;
  /** The user tapped one. */
  onOpened(listener: Listener<PhoneNotification>): Unsubscribe;
  /** Shows a cloud message that has come while the app is in front. Some systems leave that to the app. */
  showMessage(message: CloudMessage): void;
}
