import type { Phase } from '#/core/store/phases';
import { usePhase } from '#/core/store/usePhase';
import { useSelect } from '#/core/store/useSelect';
import { selectBalanceId } from './balanceSelectors';
import { BalanceActions } from './balanceSlice';

/** How the balance stands, without which all of its figures read 0. The one that the phone has saved is as good as new. */
export function useBalancePhase(): Phase {
  const isKnown = Boolean(useSelect(selectBalanceId));
  const phase = usePhase(BalanceActions.getBalance);
  return isKnown ? 'ready' : phase;
}
