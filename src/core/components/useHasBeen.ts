import { useState } from 'react';

/** True from the first time that the condition holds. */
export function useHasBeen(isTrue: boolean) {
  const [hasBeen, setHasBeen] = useState(isTrue);
  if (isTrue && !hasBeen) setHasBeen(true);
  return hasBeen || isTrue;
}
