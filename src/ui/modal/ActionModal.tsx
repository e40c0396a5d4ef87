import { useEffect, useImperativeHandle, useState, type ReactNode, type Ref } from 'react';

/** The time that a modal gets to leave, in milliseconds. */
const HIDING = 500;

export type ActionModalHandle<Data, Answer> = {
  /** Shows the modal and gives the user's first answer, once it has left. */
  wakeUpModalAsync(data: Data): Promise<Answer>;
  wakeUpModal(callback: (answer: Answer) => void, data: Data): void;
  showModal(data: Data): void;
  hideModal(): Promise<void>;
};

type Props<Data, Answer> = {
  ref: Ref<ActionModalHandle<Data, Answer>>;
  children: (visible: boolean, onAnswer: (answer: Answer) => Promise<void>, data: Data | null) => ReactNode;
};

type Question<Data, Answer> = { data: Data | null; callback?: (answer: Answer) => void };

/** A question that its owner can await. The child draws it. */
export function ActionModal<Data, Answer>({ ref, children }: Props<Data, Answer>) {
  const [visible, setVisible] = useState(false);
  const [question, setQuestion] = useState<Question<Data, Answer>>({ data: null });
  const [answered] = useState(() => new WeakSet<object>());
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => () => timers.forEach(clearTimeout), [timers]);

  function ask(next: Question<Data, Answer>) {
    setQuestion(next);
    setVisible(true);
  }

  function hideModal() {
    setVisible(false);
    return new Promise<void>((resolve) => timers.add(setTimeout(resolve, HIDING)));
  }

  // An answer belongs to the question that was shown, also when the next one is asked while that one leaves.
  async function onAnswer(answer: Answer) {
    if (answered.has(question)) return;
    answered.add(question);
    await hideModal();
    question.callback?.(answer);
  }

  useImperativeHandle(ref, () => ({
    wakeUpModalAsync: (data) => new Promise((callback) => ask({ data, callback })),
    wakeUpModal: (callback, data) => ask({ data, callback }),
    showModal: (data) => ask({ data }),
    hideModal,
  }));

  return children(visible, onAnswer, question.data);
}
