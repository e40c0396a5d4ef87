import { useState } from 'react';
import { useAfter } from '#/core/time/useAfter';

const DELAY = 100;

/** A flag that follows its setter a moment later, which lets the keyboard or another popup leave first. */
export function useDelayedFlag() {
  const [wanted, setWanted] = useState(false);
  const [flag, setFlag] = useState(false);
  useAfter(flag !== wanted, DELAY, () => setFlag(wanted));
  return [flag, setWanted] as const;
}
