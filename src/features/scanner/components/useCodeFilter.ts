import { useEffect, useRef } from 'react';

/** Several codes may be in view at once, and the camera reports each over and over. */
const GUARD = 500;
/** A shaking hand loses a code now and then. */
const OUT_OF_VIEW = 1500;

type Sight = { code?: string; scannedAt: number; seenAt: number };

/**
 * Tells the codes to scan from those that just stay in view: a package that is still there when its card closes must
 * not go into the bag a second time.
 */
export function useCodeFilter(isLooking: boolean): (code: string) => boolean {
  const last = useRef<Sight>({ scannedAt: -Infinity, seenAt: -Infinity });
  useEffect(() => {
    if (isLooking) last.current.seenAt = performance.now();
  }, [isLooking]);

  return (code) => {
    const now = performance.now();
    const { scannedAt, seenAt, code: lastCode } = last.current;
    if (now - scannedAt < GUARD) return false;
    if (code === lastCode && now - seenAt < OUT_OF_VIEW) {
      last.current.seenAt = now;
      return false;
    }
    last.current = { code, scannedAt: now, seenAt: now };
    return true;
  };
}
