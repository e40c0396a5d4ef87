import { useEffect, useState } from 'react';
import { keyboard } from '#/platform/keyboard';

/** What the on-screen keyboard takes of the window. */
export function useKeyboardHeight(): number {
  const [height, setHeight] = useState(keyboard.height);
  useEffect(() => keyboard.subscribe(setHeight), []);
  return height;
}
