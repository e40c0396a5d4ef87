import type { BackButton } from './types';

export type * from './types';

const handlers: { handle: () => boolean }[] = [];

/** Presses the button. Answers whether someone handled it. */
export const simulateBackButton = () => [...handlers].reverse().some(({ handle }) => handle());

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
