import { useState } from 'react';
import { RefreshControl } from '#/platform/refreshControl';
import { colors } from '../theme/theme';
import { useStableCallback } from '../useStableCallback';

/** A list's `refreshControl`, whose spinner shows for a load that a pull began and for no other. */
export function usePullToRefresh(isLoading: boolean, load: () => void, color: string = colors.TEXT_BLACK) {
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && !isLoading) setIsPulled(false);
  const isRefreshing = isPulled && isLoading;

  // A list draws all its rows again when it gets another control.
  const refresh = useStableCallback(() => {
    load();
    setIsPulled(true);
  });

  return {
    isRefreshing,
    refreshControl: <RefreshControl refreshing={isRefreshing} onRefresh={refresh} color={color} />,
  };
}
