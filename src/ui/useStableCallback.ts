import { useLayoutEffect, useRef, useState } from 'react';

/**
 * The same function at every drawing, which does what the latest one does: for the rows of a long list, which are drawn
 * again only when they have changed.
 */
export function useStableCallback<Given extends unknown[]>(act: (...given: Given) => void) {
  const latest = useRef(act);
  useLayoutEffect(() => void (latest.current = act));
  const [stable] = useState(
    () =>
      (...given: Given) =>
        latest.current(...given),
  );
  return stable;
}
