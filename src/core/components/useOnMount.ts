import { useEffect, useEffectEvent } from 'react';

/** Runs once, with what the component knows when it is first shown. */
export function useOnMount(run: () => unknown) {
  const runOnce = useEffectEvent(run);
  useEffect(() => void runOnce(), []);
}
