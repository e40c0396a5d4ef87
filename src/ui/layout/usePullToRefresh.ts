import { useState } from 'react';

/** The properties of a refresh control, whose spinner shows for a load that a pull began and for no other. */
export function usePullToRefresh(isLoading: boolean, load: () => void) {
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && !isLoading) setIsPulled(false);
  return {
    refreshing: isPulled && isLoading,
    onRefresh() {
      load();
      setIsPulled(true);
    },
  };
}
