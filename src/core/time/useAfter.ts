import { useEffect, useEffectEvent } from 'react';

/** Acts once something has been the case for that many milliseconds. */
export function useAfter(isTrue: boolean, milliseconds: number, act: () => void) {
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (!isTrue) return;
    const timer = setTimeout(() => actNow(), milliseconds);
    return () => clearTimeout(timer);
  }, [isTrue, milliseconds]);
}
