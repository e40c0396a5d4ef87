import { useEffect, useState } from 'react';
import { keyboard } from '#/platform/keyboard';

/** What the on-screen keyboard takes of the window, from its next opening on. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => keyboard.subscribe(setHeight), []);
  return height;
}
