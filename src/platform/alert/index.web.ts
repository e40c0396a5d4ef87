import type { AlertButton, ShowAlert } from './types';
import { backButton } from '../backButton';
import { cancelFirst, dismissButton, isCancel } from './buttons';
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

export const alert: ShowAlert = (title, message, given) => {
  const buttons = cancelFirst(given);
  const shown: OpenAlert = {
    title,
    message,
    buttons,
    press(button) {
      openAlerts.splice(openAlerts.indexOf(shown), 1);
      releaseBackButton();
      close?.();
      button.onPress?.();
    },
  };
  openAlerts.push(shown);
  // The screen below stays, also where the question insists on an answer.
  const releaseBackButton = backButton.subscribe(() => {
    const out = dismissButton(buttons);
    if (out) shown.press(out);
    return true;
  });
  const close = globalThis.document && drawAlert(shown);
};

/** Takes what is on screen away, as if its "no" had been pressed. */
export function closeAlerts() {
  for (const shown of [...openAlerts].reverse()) shown.press(shown.buttons.find(isCancel) ?? { text: '' });
}
