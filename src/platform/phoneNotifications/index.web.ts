import { createListeners } from '../shared/listeners';
import type { PhoneNotification, PhoneNotifications } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

const events = {
  foreground: createListeners<PhoneNotification>(),
  background: createListeners<PhoneNotification>(),
  opened: createListeners<PhoneNotification>(),
};
let launchNotification: PhoneNotification | null = null;

/** A notification arrives, is tapped, or is the one that the next start of the app finds. */
export function simulatePhoneNotification(payload: PhoneNotification['payload'], when: keyof typeof events | 'launch') {
  if (when === 'launch') launchNotification = { payload };
  else events[when].tell({ payload });
}

const { recorded, record } = standIn('phoneNotifications', { simulatePhoneNotification });
export { recorded as recordedPhoneNotifications };

export const phoneNotifications: PhoneNotifications = {
  registerRemoteNotifications: record('registerRemoteNotifications'),
  getInitialNotification: async () => launchNotification,
  onReceivedForeground: events.foreground.add,
  onReceivedBackground: events.background.add,
  onOpened: events.opened.add,
};
