import { useState } from 'react';
import { useAfter } from './useAfter';

/** Whether something is the case, or was until that many milliseconds ago. */
export function useLingering(isTrue: boolean, milliseconds: number): boolean {
  const [isLingering, setIsLingering] = useState(isTrue);
  if (isTrue && !isLingering) setIsLingering(true);
  useAfter(isLingering && !isTrue, milliseconds, () => setIsLingering(false));
  return isLingering;
}
