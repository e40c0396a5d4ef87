import type { ComponentProps } from 'react';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { useFetchedBalance } from '../useFetchedBalance';

type Props = Omit<ComponentProps<typeof ListPlaceholder>, 'phase' | 'onRetry'>;

/** Holds figures of the balance back while they would read 0. */
export const OnceBalanceIsKnown = (props: Props) => <ListPlaceholder {...props} {...useFetchedBalance()} />;
