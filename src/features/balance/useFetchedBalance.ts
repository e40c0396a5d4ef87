import { useFetched, type Fetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectBalanceId } from './balanceSelectors';
import { BalanceActions } from './balanceSlice';

/** How the balance stands, without which all of its figures read 0. The one that the phone has saved is as good as new. */
export function useFetchedBalance(): Fetched {
  const isKnown = Boolean(useSelect(selectBalanceId));
  const fetched = useFetched(BalanceActions.getBalance);
  return isKnown ? { ...fetched, phase: 'ready' } : fetched;
}
