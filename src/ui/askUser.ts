import { alert, type AlertButton } from '#/platform/alert';

type Answer = Omit<AlertButton, 'onPress'>;

const open = new Set<string>();

/** Asks with the system's dialog. The answer in the "cancel" style is the no, as is a second press while it asks. */
export const askUser = (title: string, message: string, answers: [Answer, Answer]) =>
  new Promise<boolean>((resolve) => {
    const question = `${title}\n${message}`;
    if (open.has(question)) return resolve(false);
    open.add(question);
    const answer = (isYes: boolean) => {
      open.delete(question);
      resolve(isYes);
    };
    alert(
      title,
      message,
      answers.map((given) => ({ ...given, onPress: () => answer(given.style !== 'cancel') })),
    );
  });
