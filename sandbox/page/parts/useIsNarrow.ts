import { useSyncExternalStore } from 'react';

/** As in layout.css. */
const narrow = matchMedia('(max-width: 760px)');

function subscribe(listener: () => void) {
  narrow.addEventListener('change', listener);
  return () => narrow.removeEventListener('change', listener);
}

export const useIsNarrow = () => useSyncExternalStore(subscribe, () => narrow.matches);
