import { useEffect, useRef } from 'react';
import type { CodeType, ScannedCode } from '#/platform/camera';

/** What else a frame shows is heard of before the looking has ended. */
const GUARD = 500;
/** A shaking hand loses a code now and then. */
const OUT_OF_VIEW = 1500;
const TICK = 250;

/** They name a product: a package has only one of them. */
const PRODUCT_CODES: CodeType[] = ['ean-13', 'ean-8', 'upc-a', 'upc-e'];

const areOnOnePackage = (one: ScannedCode, other: ScannedCode) =>
  one.value === other.value || ![one, other].every(({ type }) => PRODUCT_CODES.includes(type));

/** `release` lets the code be scanned again although it stays in view: for a scan that got no answer. */
export type ScanHandler = (code: ScannedCode, release: () => void) => void;

type Scanned = { code: ScannedCode; unseenFor: number; isReleased?: boolean };

/**
 * Tells the codes to scan from those that just stay in view: a package that is still there when its card closes must
 * not go into the bag a second time, by none of its codes. The camera's listener therefore hears of them under the card
 * too, and answers which of them it has taken.
 */
export function useCodeFilter(
  isWatching: boolean,
  isScanning: boolean,
  onScan: ScanHandler,
): (code: ScannedCode) => boolean {
  const inView = useRef<Scanned[]>([]);
  const lastScan = useRef(-Infinity);

  // Not by the clock: what is in view when the app stops watching, or hangs, is taken to be there still afterwards.
  useEffect(() => {
    if (!isWatching) return;
    const timer = setInterval(() => {
      for (const scanned of inView.current) scanned.unseenFor += TICK;
      inView.current = inView.current.filter(({ unseenFor }) => unseenFor <= OUT_OF_VIEW);
    }, TICK);
    return () => clearInterval(timer);
  }, [isWatching]);

  return (code) => {
    if (!isWatching) return false;
    const own = inView.current.find(({ code: { value } }) => value === code.value);
    if (own) own.unseenFor = 0;

    const isHeld = inView.current.some((scanned) =>
      scanned === own ? !own.isReleased : areOnOnePackage(scanned.code, code),
    );
    const now = performance.now();
    if (isHeld || !isScanning || now - lastScan.current < GUARD) return false;

    const scanned: Scanned = { code, unseenFor: 0 };
    inView.current = [...inView.current.filter((earlier) => earlier !== own), scanned];
    lastScan.current = now;
    onScan(code, () => {
      scanned.isReleased = true;
    });
    return true;
  };
}
