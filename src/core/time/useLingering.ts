import { useState } from 'react';
import { useAfter } from './useAfter';

/** Whether something is the case, or was until that many milliseconds ago. */
export function useLingering(isCase: boolean, milliseconds: number): boolean {
  const [isLingering, setIsLingering] = useState(isCase);
  if (isCase && !isLingering) setIsLingering(true);
  useAfter(isLingering && !isCase, milliseconds, () => setIsLingering(false));
  return isLingering;
}
