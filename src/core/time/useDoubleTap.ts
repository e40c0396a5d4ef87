import { useRef } from 'react';

/** The longest way from one tap to its double. */
const DOUBLE_TAP = 400;

/** The second half of a double tap isn't meant for what the first half has put in the pressed button's place. */
export function useDoubleTap() {
  const changedAt = useRef(-Infinity);
  return {
    /** Something else has taken the button's place. */
    noteChange: () => void (changedAt.current = Date.now()),
    isSecondHalf: () => Date.now() - changedAt.current <= DOUBLE_TAP,
  };
}
