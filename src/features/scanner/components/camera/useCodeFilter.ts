import { useEffect, useRef, useState } from 'react';
import { useAfter } from '#/core/time/useAfter';
import type { ScannedCode } from '#/platform/camera';

/** Codes that are seen this close to a scan are on the same package. */
const GUARD = 500;
/** A shaking hand loses a code now and then. */
const OUT_OF_VIEW = 1500;

function forgetOlder(seenAt: Map<string, number>, age: number) {
  for (const [value, at] of seenAt) if (performance.now() - at > age) seenAt.delete(value);
}

/** `release` lets the code be scanned again although it stays in view: for a scan that got no answer. */
export type ScanHandler = (code: ScannedCode, release: () => void) => void;

/**
 * Tells the codes to scan from those that just stay in view: a package that is still there when its card closes must
 * not go into the bag a second time, by none of its codes. Gives the camera its listener, while there is need of one.
 */
export function useCodeFilter(isScanning: boolean, onScan: ScanHandler): ((code: ScannedCode) => void) | undefined {
  const heldCodes = useRef(new Map<string, number>());
  const lastScan = useRef({ value: '', at: -Infinity });
  const [isLingering, setIsLingering] = useState(false);
  useAfter(isLingering, GUARD, () => setIsLingering(false));

  // What is in view when the looking ends is taken to be there still when it begins again.
  useEffect(() => {
    const seenAt = heldCodes.current;
    if (isScanning) for (const value of seenAt.keys()) seenAt.set(value, performance.now());
    else forgetOlder(seenAt, OUT_OF_VIEW);
  }, [isScanning]);

  function see(code: ScannedCode) {
    const { value } = code;
    const seenAt = heldCodes.current;
    const now = performance.now();

    if (!isScanning || now - lastScan.current.at < GUARD) {
      // The scanned code itself may have been released by now.
      if (value !== lastScan.current.value) seenAt.set(value, now);
      return;
    }
    const isHeld = now - (seenAt.get(value) ?? -Infinity) < OUT_OF_VIEW;
    seenAt.set(value, now);
    if (isHeld) return;

    forgetOlder(seenAt, GUARD);
    lastScan.current = { value, at: now };
    setIsLingering(true);
    onScan(code, () => seenAt.delete(value));
  }

  return isScanning || isLingering ? see : undefined;
}
