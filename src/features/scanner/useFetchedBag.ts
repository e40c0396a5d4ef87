import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { useFetched, type Fetched, type Occasion } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectRecyclingBagItemsAmount } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';

/**
 * How the bag stands. It isn't saved, so after a start it only seems empty. Only a shared one is asked for on
 * `eachVisit`, for others change that too.
 */
export function useFetchedBag({ eachVisit = false }: Pick<Occasion, 'eachVisit'> = {}): Fetched {
  const hasPackages = useSelect(selectRecyclingBagItemsAmount) > 0;
  const isShared = Boolean(useSelect(selectSelectedRecyclingBag).id);
  const fetched = useFetched(ScannerActions2.getRecyclingBag, {
    ask: ScannerActions2.refreshRecyclingBag,
    eachVisit: eachVisit && isShared,
  });
  return hasPackages ? { ...fetched, phase: 'ready' } : fetched;
}
