import type { Focus } from './types';

/**
 * A phone's system moves the focus by itself, and keeps it out of what is hidden from its screen reader. It leaves the
 * cursor where it was in a replaced text.
 */
export const focus: Focus = {
  setInert() {},
  moveInto() {},
  startTyping: (box) => box?.focus(),
  holdCursor: () => () => undefined,
  isLost: () => false,
};
