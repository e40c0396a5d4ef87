import type { AlertButton } from './types';

export const isNo = ({ style }: AlertButton) => style === 'cancel';

/** In one order everywhere, whatever the caller's. */
export function inOrder(buttons: AlertButton[] = []): AlertButton[] {
  if (!buttons.length) return [{ text: 'OK' }];
  return [...buttons.filter(isNo), ...buttons.filter((button) => !isNo(button))];
}

/** What closing a dialog without an answer means. Without a way out it insists on one. */
export const wayOut = (buttons: AlertButton[]) => (buttons.length > 1 ? buttons.find(isNo) : buttons[0]);
