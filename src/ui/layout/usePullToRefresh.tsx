import { useState } from 'react';
import { RefreshControl } from '#/platform/refreshControl';
import { colors } from '../theme/theme';

/** A list's `refreshControl`, whose spinner shows for a load that a pull began and for no other. */
export function usePullToRefresh(isLoading: boolean, load: () => void, color: string = colors.TEXT_BLACK) {
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && !isLoading) setIsPulled(false);
  const isRefreshing = isPulled && isLoading;

  function refresh() {
    load();
    setIsPulled(true);
  }

  return {
    isRefreshing,
    refreshControl: <RefreshControl refreshing={isRefreshing} onRefresh={refresh} color={color} />,
  };
}
