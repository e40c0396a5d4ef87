import type { BackButton } from './backButton.types';

export type * from './backButton.types';

const handlers: { handle: () => boolean }[] = [];

/** Presses the button. Answers whether someone handled it. */
export const simulateBackButton = () => [...handlers].reverse().some(({ handle }) => handle());

/** A keyboard's Escape key stands in for the phone's button. */
addEventListener('keydown', (event) => {
  if (event.key === 'Escape' && !event.defaultPrevented && simulateBackButton()) event.preventDefault();
});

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
