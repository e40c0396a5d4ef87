import { useHasLasted } from '../time/useHasLasted';
import { useHasBeen } from './useHasBeen';

const TIMEOUT = 5000;

/**
 * Whether to hold a view back until it is known how high the one above it is. It follows `isAwaited`, but not for long: it
 * is better pushed down by a late answer than hidden.
 */
export function useIsHeldBack(isAwaited: boolean): boolean {
  const isOver = useHasBeen(useHasLasted(isAwaited, TIMEOUT));
  return isAwaited && !isOver;
}
