import { moveScreenReaderTo } from '../screenReader/index.native';
import type { Focus } from './types';

/**
 * A phone's system keeps its screen reader out of what is hidden from it, and leaves the cursor where it was in a
 * replaced text.
 */
export const focus: Focus = {
  setInert() {},
  moveInto: moveScreenReaderTo,
  startTyping: (box) => box?.focus(),
  holdCursor: () => () => undefined,
  isLost: () => false,
};
