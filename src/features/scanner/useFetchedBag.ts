import { useFetched, type Fetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectRecyclingBagItemsAmount } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';

/** How the bag stands. It isn't saved, so after a start it only seems empty. */
export function useFetchedBag(): Fetched {
  const hasPackages = useSelect(selectRecyclingBagItemsAmount) > 0;
  const fetched = useFetched(ScannerActions2.getRecyclingBag);
  return hasPackages ? { ...fetched, phase: 'ready' } : fetched;
}
