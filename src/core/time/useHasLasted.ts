import { useState } from 'react';
import { useAfter } from './useAfter';

/** Whether something has been the case for that many milliseconds, and still is. */
export function useHasLasted(isTrue: boolean, milliseconds: number): boolean {
  const [hasLasted, setHasLasted] = useState(false);
  if (hasLasted && !isTrue) setHasLasted(false);
  useAfter(isTrue, milliseconds, () => setHasLasted(true));
  return hasLasted;
}
