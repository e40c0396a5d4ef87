import { moveScreenReaderTo } from '../screenReader/index.native';
import type { Focus } from './types';

/**
 * A phone's system leaves the cursor where it was in a replaced text. A box that is to be typed in from the start has
 * `autoFocus`: Android would carry out a command before the box is in the window, and show no keyboard.
 */
export const focus: Focus = {
  // Without `collapsable` a view that draws nothing is made anew at each change: a map or a camera in it starts again.
  inert: (isInert) => ({ 'aria-hidden': isInert, collapsable: false }),
  moveInto: moveScreenReaderTo,
  startTyping() {},
  holdCursor: () => () => undefined,
  isLost: () => false,
};
