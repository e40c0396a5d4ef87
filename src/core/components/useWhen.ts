import { useEffect, useEffectEvent } from 'react';

/** Acts once something is the case, or has a value; again when that changes, or has been over. */
export function useWhen<Given>(given: Given, act: (given: Exclude<Given, false | null | undefined>) => unknown) {
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (given) void actNow(given as Exclude<Given, false | null | undefined>);
  }, [given]);
}
