import type { Phone } from './answers';
import type { Clock } from './clock';
import type { Answers } from './modules';

type Answer = (...given: unknown[]) => void;
type Dialog = {
  title: string;
  /** From left to right, each with what native code answers. */
  buttons: { name: string; answer: unknown[] }[];
  /** What it answers when it is closed without one. */
  closing?: unknown[];
  tell: Answer;
};

type Ask = (permission: string) => Promise<string>;
type AskAll = (permissions: string[]) => Promise<Record<string, string>>;

type AndroidConfig = { title: string; cancelable?: boolean } & Partial<Record<keyof typeof KEYS, string>>;
type AppleConfig = { title: string; buttons?: Record<string, string>[] };

/** Android's names for a dialog's buttons. */
const KEYS = { buttonNeutral: -3, buttonNegative: -2, buttonPositive: -1 };
const CLICKED = 'buttonClicked';
const DISMISSED = 'dismissed';

/** How long the user looks at what the system shows, in milliseconds. */
const LOOK = 1000;

/** What lies over the app: its own dialogs, the system's questions, and the sheet for sharing. */
export function createQuestions(
  { platform, isInPocket, asksFor, leavesQuestions }: Phone,
  clock: Clock,
  emit: (event: string, payload: object) => void,
) {
  const isAndroid = platform === 'android';
  const dialogs: Dialog[] = [];
  const asked = new Set<string>();
  let state = isInPocket ? 'background' : 'active';

  function turn(next: 'active' | 'inactive' | 'background') {
    if (state === next) return;
    state = next;
    emit('appStateDidChange', { app_state: next });
  }
  /** Meanwhile Android has the app in the background, and it answers when that is over. An iPhone doesn't wait. */
  async function cover() {
    turn(isAndroid ? 'background' : 'inactive');
    await new Promise<void>((end) => void clock.add(end, LOOK));
    if (isAndroid) turn('active');
    else clock.add(() => turn('active'));
  }

  function close(dialog: Dialog, answer: unknown[]) {
    dialogs.splice(dialogs.indexOf(dialog), 1);
    dialog.tell(...answer);
  }

  /** Has the user asked for what nobody has asked for yet. */
  async function askFor(...permissions: string[]) {
    const open = permissions.filter(isOpen);
    open.forEach((permission) => asked.add(permission));
    if (open.length) await cover();
  }
  const isOpen = (permission: string) => Boolean(asksFor?.test(permission)) && !asked.has(permission);

  const answers = {
    AppState: {
      getConstants: () => ({ initialAppState: state }),
      getCurrentAppState: (tell: (now: object) => void) => tell({ app_state: state }),
    },
    AlertManager: {
      alertWithArgs({ title, buttons = [{ 0: 'OK' }] }: AppleConfig, tell: Answer) {
        const named = buttons.flatMap((button) => Object.entries(button));
        dialogs.push({ title, buttons: named.map(([key, name]) => ({ name, answer: [key] })), tell });
      },
    },
    DialogManagerAndroid: {
      getConstants: () => ({ ...KEYS, buttonClicked: CLICKED, dismissed: DISMISSED }),
      showAlert({ title, cancelable, ...names }: AndroidConfig, _fail: Answer, tell: Answer) {
        if (state !== 'active') return; // it is never shown
        for (const other of [...dialogs]) close(other, [DISMISSED]);
        const buttons = Object.entries(KEYS).flatMap(([button, key]) => {
          const name = names[button as keyof typeof KEYS];
          return name ? [{ name, answer: [CLICKED, key] }] : [];
        });
        dialogs.push({ title, buttons, closing: cancelable ? [DISMISSED] : undefined, tell });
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
        if (isAndroid) await cover();
        return { success: !isAndroid, message: isAndroid ? 'CANCELED' : 'com.apple.UIKit.activity.Message' };
      },
    },
  };

  return {
    answers,
    turn,
    /** What `RNPermissions` answers once the user has been asked. */
    permissionsAfter: ({ check, request, requestMultiple, ...others }: Answers[string]) => ({
      ...others,
      check: async (name: string) => (isOpen(name) ? 'denied' : (check as Ask)(name)),
      async request(name: string) {
        if (leavesQuestions && isOpen(name)) {
          await cover();
          return 'blocked'; // as Android calls whatever has never been refused
        }
        await askFor(name);
        return (request as Ask)(name);
      },
      requestMultiple: (names: string[]) => askFor(...names).then(() => (requestMultiple as AskAll)(names)),
    }),
    /** The dialog in front. */
    dialog: () => dialogs.at(-1),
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
