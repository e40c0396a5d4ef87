import { createListeners } from '../shared/listeners';
import type { BackButton } from './types';

export type * from './types';

const handlers: { handle: () => boolean }[] = [];

/** The navigation is always there; what lies over its screens, such as a sheet, comes and goes. */
export const isCovered = () => handlers.length > 1;

export const handlerChanges = createListeners<void>();

/** Presses the button. Answers whether someone handled it. */
export const simulateBackButton = () => [...handlers].reverse().some(({ handle }) => handle());

export const backButton: BackButton = {
  subscribe(handle) {
    const entry = { handle };
    handlers.push(entry);
    handlerChanges.tell();
    return () => {
      const index = handlers.indexOf(entry);
      if (index >= 0) handlers.splice(index, 1);
      handlerChanges.tell();
    };
  },
};
