import type { ComponentProps } from 'react';
import { useDispatch } from 'react-redux';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { BalanceActions } from '../balanceSlice';
import { useBalancePhase } from '../useBalancePhase';

type Props = Omit<ComponentProps<typeof ListPlaceholder>, 'phase' | 'onRetry'>;

/** Holds figures of the balance back while they would read 0. */
export function OnceBalanceIsKnown(props: Props) {
  const dispatch = useDispatch();
  return <ListPlaceholder {...props} phase={useBalancePhase()} onRetry={() => dispatch(BalanceActions.getBalance())} />;
}
