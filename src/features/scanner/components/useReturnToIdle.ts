import { useEffect, useEffectEvent } from 'react';
import { SCANNER_STATUSES } from '#/core/constants';
import type { GoTo } from './ScannerToolkit';

/** Lets the scanner wait for the next code, some milliseconds after all is said. */
export function useReturnToIdle(goTo: GoTo, isDone: boolean, delay: number) {
  const returnToIdle = useEffectEvent(() => goTo(SCANNER_STATUSES.IDLE));
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(() => returnToIdle(), delay);
    return () => clearTimeout(timer);
  }, [isDone, delay]);
}
