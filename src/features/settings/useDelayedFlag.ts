import { useEffect, useState } from 'react';

const DELAY = 100;

/** A flag that follows its setter a moment later, which lets the keyboard or another popup leave first. */
export function useDelayedFlag() {
  const [wanted, setWanted] = useState(false);
  const [flag, setFlag] = useState(false);
  useEffect(() => {
    if (flag === wanted) return;
    const timer = setTimeout(() => setFlag(wanted), DELAY);
    return () => clearTimeout(timer);
  }, [flag, wanted]);
  return [flag, setWanted] as const;
}
