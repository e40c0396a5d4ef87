import type { BackButton } from './types';

export type * from './types';

const handlers: { handle: () => boolean }[] = [];

/** Presses the button. Answers whether someone handled it. */
export const simulateBackButton = () => [...handlers].reverse().some(({ handle }) => handle());

/** A keyboard's Escape key stands in for the phone's button. Text fields keep their keys to themselves, so it is heard first. */
addEventListener(
  'keydown',
  (event) => {
    if (event.key === 'Escape' && simulateBackButton()) event.preventDefault();
  },
  { capture: true },
);

export const backButton: BackButton = {
  subscribe(handle) {
    const entry = { handle };
    handlers.push(entry);
    return () => {
      const index = handlers.indexOf(entry);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
};
