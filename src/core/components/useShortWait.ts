import { useEffect, useState } from 'react';

const PATIENCE = 5000;

/**
 * Whether to hold a view back until it is known how high the one above it is. It follows `isAwaited`, but not for long: it
 * is better pushed down by a late answer than hidden.
 */
export function useShortWait(isAwaited: boolean): boolean {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    if (!isAwaited) return;
    const timer = setTimeout(setIsOver, PATIENCE, true);
    return () => clearTimeout(timer);
  }, [isAwaited]);
  return isAwaited && !isOver;
}
