import { moveScreenReaderTo } from '../screenReader/index.native';
import type { Focus } from './types';

/**
 * A phone's system keeps its screen reader out of what is hidden from it, and leaves the cursor where it was in a
 * replaced text. A box that is to be typed in from the start has `autoFocus`: Android would carry out a command before the
 * box is in the window, and show no keyboard.
 */
export const focus: Focus = {
  setInert() {},
  moveInto: moveScreenReaderTo,
  startTyping() {},
  holdCursor: () => () => undefined,
  isLost: () => false,
};
