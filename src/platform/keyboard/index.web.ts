import { useEffect, useState } from 'react';
import type { Keyboard, KeyboardDismissMode, UseKeyboardHeight } from './types';
import { createListeners } from '../shared/listeners';
import { heightBelow } from '../windowSize/index.web';

export type * from './types';

/** Less than this is a browser's own bar, no keyboard. */
const LOWEST_KEYBOARD = 120;

const listeners = createListeners<number>();
let current = 0;

export function simulateKeyboard(height: number) {
  if (height === current) return;
  current = height;
  listeners.tell(height);
}

/** An on-screen keyboard covers the page's lower part without changing its size. */
globalThis.visualViewport?.addEventListener('resize', () => {
  const { height, scale } = visualViewport!;
  const end = height * scale;
  simulateKeyboard(innerHeight - end < LOWEST_KEYBOARD ? 0 : Math.round(heightBelow(end)));
});

export const useKeyboardHeight: UseKeyboardHeight = () => {
  const [height, setHeight] = useState(current);
  useEffect(() => listeners.add(setHeight), []);
  return height;
};

export const keyboard: Keyboard = {
  isShown: () => current > 0,
  hide() {
    const focused = globalThis.document?.activeElement as HTMLElement | null | undefined;
    if (focused && ['INPUT', 'TEXTAREA'].includes(focused.tagName)) focused.blur();
  },
};

export const keyboardDismissMode: KeyboardDismissMode = 'none';
