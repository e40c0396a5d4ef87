import { useEffect, useEffectEvent } from 'react';

/** Acts once something has been the case for that many milliseconds. */
export function useAfter(isCase: boolean, milliseconds: number, act: () => void) {
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (!isCase) return;
    const timer = setTimeout(() => actNow(), milliseconds);
    return () => clearTimeout(timer);
  }, [isCase, milliseconds]);
}
