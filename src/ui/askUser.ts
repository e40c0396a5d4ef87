import { alert, type AlertButton } from '#/platform/alert';

type Answer = Omit<AlertButton, 'onPress'>;

/** Asks with the system's dialog. The answer in the "cancel" style is the no. */
export const askUser = (title: string, message: string, answers: [Answer, Answer]) =>
  new Promise<boolean>((resolve) =>
    alert(
      title,
      message,
      answers.map((answer) => ({ ...answer, onPress: () => resolve(answer.style !== 'cancel') })),
    ),
  );
