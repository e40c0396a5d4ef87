import { useFetched, type Fetched, type FetchConditions } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectRecyclingBagItemsAmount } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';

/** How the bag stands. It isn't saved, so after a start it only seems empty. The user's other phone changes it, too. */
export function useFetchedBag(occasion?: FetchConditions): Fetched {
  const hasPackages = useSelect(selectRecyclingBagItemsAmount) > 0;
  const actionCreator = ScannerActions2.refreshRecyclingBag;
  const fetched = useFetched(ScannerActions2.getRecyclingBag, { actionCreator, ...occasion });
  return hasPackages ? { ...fetched, phase: 'ready' } : fetched;
}
