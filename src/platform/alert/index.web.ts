import type { AlertButton, ShowAlert } from './types';
import { drawAlert } from './drawAlert';

export type * from './types';

export interface OpenAlert {
  title: string;
  message?: string;
  buttons: AlertButton[];
  press(button: AlertButton): void;
}

/** What is on screen, the last one on top. */
export const openAlerts: OpenAlert[] = [];

/** Presses the button with this text on the alert on top. */
export function simulateAlertPress(text: string) {
  const top = openAlerts.at(-1);
  const button = top?.buttons.find((candidate) => candidate.text === text);
  if (!top || !button) throw new Error(`No open alert has the button "${text}"`);
  top.press(button);
}

export const alert: ShowAlert = (title, message, buttons = []) => {
  const shown: OpenAlert = {
    title,
    message,
    buttons: buttons.length ? buttons : [{ text: 'OK' }],
    press(button) {
      openAlerts.splice(openAlerts.indexOf(shown), 1);
      close?.();
      button.onPress?.();
    },
  };
  openAlerts.push(shown);
  const close = globalThis.document && drawAlert(shown);
};
