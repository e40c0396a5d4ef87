import type { AlertButton } from './types';

export const isCancel = ({ style }: AlertButton) => style === 'cancel';

/** In one order everywhere, whatever the caller's. */
export function cancelFirst(buttons: AlertButton[] = []): AlertButton[] {
  if (!buttons.length) return [{ text: 'OK' }];
  return [...buttons.filter(isCancel), ...buttons.filter((button) => !isCancel(button))];
}

/** What closing a dialog without an answer means. Without a way out it insists on one. */
export const dismissButton = (buttons: AlertButton[]) => (buttons.length > 1 ? buttons.find(isCancel) : buttons[0]);
