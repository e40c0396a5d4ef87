// Follows DialogModule.kt, DatePickerModule.java, RNShareImpl.java, RCTAlertManager.mm, RNShare.mm
import type { PartContext } from '.';

type Answer = (...given: unknown[]) => void;
type Dialog = {
  title: string;
  message?: string;
  /** From left to right, each with what native code answers. */
  buttons: { name: string; answer: unknown[] }[];
  /** What it answers when it is closed without one. */
  closing?: unknown[];
  tell: Answer;
};

type AndroidConfig = { title: string; message?: string; cancelable?: boolean } & Partial<
  Record<keyof typeof KEYS, string>
>;
type AppleConfig = { title: string; message?: string; buttons?: Record<string, string>[] };

/** Android's names for a dialog's buttons. */
const KEYS = { buttonNeutral: -3, buttonNegative: -2, buttonPositive: -1 };
const CLICKED = 'buttonClicked';
const DISMISSED = 'dismissed';

/** What lies over the app: its own dialogs, and the sheet for sharing. */
export function createDialogs({ phone: { platform }, appState }: PartContext) {
  const isAndroid = platform === 'android';
  const dialogs: Dialog[] = [];

  function close(dialog: Dialog, answer: unknown[]) {
    dialogs.splice(dialogs.indexOf(dialog), 1);
    dialog.tell(...answer);
  }

  return {
    modules: {
      AlertManager: {
        alertWithArgs({ title, message, buttons = [{ 0: 'OK' }] }: AppleConfig, tell: Answer) {
          const named = buttons.flatMap((button) => Object.entries(button));
          dialogs.push({ title, message, buttons: named.map(([key, name]) => ({ name, answer: [key] })), tell });
        },
      },
      DialogManagerAndroid: {
        getConstants: () => ({ ...KEYS, buttonClicked: CLICKED, dismissed: DISMISSED }),
        showAlert({ title, message, cancelable, ...names }: AndroidConfig, _fail: Answer, tell: Answer) {
          if (appState.now() !== 'active') return; // it is never shown
          for (const other of [...dialogs]) close(other, [DISMISSED]);
          const buttons = Object.entries(KEYS).flatMap(([button, key]) => {
            const name = names[button as keyof typeof KEYS];
            return name ? [{ name, answer: [CLICKED, key] }] : [];
          });
          dialogs.push({ title, message, buttons, closing: cancelable ? [DISMISSED] : undefined, tell });
        },
      },
      RNCDatePicker: {
        /** The wheels stay where they begin. */
        open: ({ value }: { value: number }) =>
          new Promise<unknown>((tell) => {
            const buttons = [
              { name: 'Cancel', answer: [{ action: 'dismissedAction' }] },
              { name: 'OK', answer: [{ action: 'dateSetAction', timestamp: value, utcOffset: 0 }] },
            ];
            dialogs.push({ title: 'Date', buttons, closing: [{ action: 'dismissedAction' }], tell });
          }),
      },
      RNShare: {
        async open() {
          // An iPhone's sheet is a part of the app.
          if (isAndroid) await appState.cover();
          return { success: !isAndroid, message: isAndroid ? 'CANCELED' : 'com.apple.UIKit.activity.Message' };
        },
      },
    },
    /** The dialog that can be answered. */
    inFront: () => dialogs.at(-1),
    /** Presses one of its buttons. */
    answer(name: string) {
      const dialog = dialogs.at(-1);
      const button = dialog?.buttons.find((each) => each.name === name);
      if (button) close(dialog!, button.answer);
      return Boolean(button);
    },
    /** Android's Back closes it, if anything but an answer may. */
    goBack() {
      const dialog = dialogs.at(-1);
      if (dialog?.closing) close(dialog, dialog.closing);
      return Boolean(dialog);
    },
  };
}
