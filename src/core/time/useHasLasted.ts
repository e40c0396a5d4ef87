import { useState } from 'react';
import { useAfter } from './useAfter';

/** Whether something has been the case for that many milliseconds, and still is. */
export function useHasLasted(isCase: boolean, milliseconds: number): boolean {
  const [hasLasted, setHasLasted] = useState(false);
  if (hasLasted && !isCase) setHasLasted(false);
  useAfter(isCase, milliseconds, () => setHasLasted(true));
  return hasLasted;
}
