import { createListeners } from '../shared/listeners';
import { showNotice } from '../shared/showNotice';
import type { PhoneNotification, PhoneNotifications } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

const events = {
  foreground: createListeners<PhoneNotification>(),
  background: createListeners<PhoneNotification>(),
  opened: createListeners<PhoneNotification>(),
};
let launchNotification: PhoneNotification | null = null;

/** In place of the system's banner. A press on it is the tap. */
function showBanner(payload: PhoneNotification['payload'], texts: unknown[]) {
  const text = texts.filter(Boolean).join('\n') || payload.ab_uri;
  if (text) showNotice(text, () => events.opened.tell({ payload }));
}

/** A notification arrives, is tapped, or is the one that the next start of the app finds. */
export function simulatePhoneNotification(payload: PhoneNotification['payload'], when: keyof typeof events | 'launch') {
  if (when === 'launch') launchNotification = { payload };
  else events[when].tell({ payload });
  if (when === 'foreground') showBanner(payload, [payload.title, payload.body]);
}

const { recorded, record } = standIn('phoneNotifications', { simulatePhoneNotification });
export { recorded as recordedPhoneNotifications };

export const phoneNotifications: PhoneNotifications = {
  registerRemoteNotifications: record('registerRemoteNotifications'),
  getInitialNotification: async () => launchNotification,
  onReceivedForeground: events.foreground.add,
  onReceivedBackground: events.background.add,
  onOpened: events.opened.add,
  showMessage: ({ notification, data }) =>
    showBanner({ ab_uri: data?.uri as string | undefined, ...data }, [notification?.title, notification?.body]),
};
