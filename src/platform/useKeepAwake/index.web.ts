import { useEffect } from 'react';

/** Keeps the display on while the component is there. Browsers that can't do so refuse. */
export function useKeepAwake() {
  useEffect(() => {
    const lock = globalThis.navigator?.wakeLock?.request('screen').catch(() => undefined);
    return () => void lock?.then((held) => held?.release());
  }, []);
}
