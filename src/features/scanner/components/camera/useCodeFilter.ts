import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { CodeType, ScannedCode } from '#/platform/camera';
import { ownLinkIn } from '../../invitations';

/** What else a frame shows is heard of before the looking has ended. */
const GUARD = 500;
/**
 * After how long a code has left the view: the next package may have the same. A shaking hand loses a code now and then,
 * for longer before a camera that reads it seldom, and one that opens shows nothing yet.
 */
const OUT_OF_VIEW = { soon: 900, late: 1500 };
/** The longest mean time from one sight of a code to the next that is not seldom. */
const OFTEN = 250;
const TICK = 100;

/** How long a QR code waits at least for a barcode beside it, which may show in a later picture. */
const PRECEDENCE = 200;

/** How long the user may look for a package's better code. */
const SEARCH = 10_000;

/** They name a product: a package has only one of them. */
export const PRODUCT_CODES: CodeType[] = ['ean-13', 'ean-8', 'upc-a', 'upc-e'];
const OTHER_CODES: CodeType[] = ['qr', 'data-matrix', 'code-128', 'code-39', 'codabar', 'itf'];
export const CODE_TYPES = [...OTHER_CODES, ...PRODUCT_CODES];

export const isProductCode = ({ type }: ScannedCode) => PRODUCT_CODES.includes(type);

/** As a second code. An invitation stands on no package. */
const mayBeOnLabel = (code: ScannedCode) =>
  !isProductCode(code) && !ownLinkIn({ code: code.value, code_type: code.type });

const areOnOnePackage = (one: ScannedCode, other: ScannedCode) =>
  one.value === other.value || ![one, other].every(isProductCode);

/** What may be scanned although it has stayed in view: the code itself, or the others on its package. */
type Allowed = 'itself' | 'others';

/**
 * `allow` is for a scan that has put nothing into the bag: it got no answer, or another code may do better. Where a picture
 * gives one code only, the `unneeded` ones would hide it; by default they are those that hide a barcode.
 */
export type ScanHandler = (code: ScannedCode, allow: (what: Allowed, unneeded?: CodeType[]) => void) => void;

type Scanned = {
  code: ScannedCode;
  allowed?: Allowed;
  unseenFor: number;
  /** Since the watching began, and up to the last of the sights. */
  seenFor: number;
  sights: number;
  /** The other code on its label, which may be readable where the barcode isn't. */
  beside?: string;
};

const UNSEEN = { unseenFor: 0, seenFor: 0, sights: 0 };

const isInView = ({ unseenFor, seenFor, sights }: Scanned) =>
  unseenFor <= (seenFor < sights * OFTEN ? OUT_OF_VIEW.soon : OUT_OF_VIEW.late);

/** It was last seen no longer ago than from one sight to the next. */
const isInSight = ({ unseenFor, seenFor, sights }: Scanned) => unseenFor <= Math.max(OFTEN, sights && seenFor / sights);

type Filter = {
  /** Answers whether it has taken the code. */
  hear: (code: ScannedCode) => boolean;
  /** While a better code is looked for. */
  unneeded: CodeType[];
};

/**
 * Tells the codes to scan from those that just stay in view: a package that is still there when its card closes must
 * not go into the bag a second time, by none of its codes. The camera's listener therefore hears of them under the card
 * too, and answers which of them it has taken.
 */
export function useCodeFilter(isWatching: boolean, isScanning: boolean, onScan: ScanHandler): Filter {
  const inView = useRef<Scanned[]>([]);
  const lastScan = useRef(-Infinity);
  /** A code that names no product. It is scanned also when it doesn't show again: a camera may read it seldom. */
  const waiting = useRef<{ code: ScannedCode; waitedFor: number }>(undefined);
  const searchedFor = useRef(0);
  const [unneeded, setUnneeded] = useState<CodeType[]>([]);

  const tick = useEffectEvent(() => {
    for (const scanned of inView.current) scanned.unseenFor += TICK;
    inView.current = inView.current.filter(isInView);
    if (!isScanning) waiting.current = undefined;
    else if (waiting.current && (waiting.current.waitedFor += TICK) > PRECEDENCE) scan(waiting.current.code);
    // To look for other types a camera may have to open anew. It must not lose sight of a scanned package meanwhile.
    if (!unneeded.length || !isScanning || inView.current.length) return;
    searchedFor.current += TICK;
    if (searchedFor.current > SEARCH) setUnneeded([]);
  });

  // Not by the clock: what is in view when the app stops watching, or hangs, is taken to be there still afterwards.
  useEffect(() => {
    if (!isWatching) return;
    for (const scanned of inView.current.filter(isInSight)) Object.assign(scanned, UNSEEN);
    waiting.current = undefined;
    const timer = setInterval(() => tick(), TICK);
    return () => clearInterval(timer);
  }, [isWatching]);

  function scan(code: ScannedCode) {
    const scanned: Scanned = { code, ...UNSEEN };
    inView.current = [...inView.current.filter((earlier) => earlier.code.value !== code.value), scanned];
    waiting.current = undefined;
    searchedFor.current = SEARCH;
    onScan(code, (what, hiding = isProductCode(code) ? [] : OTHER_CODES) => {
      scanned.allowed = what;
      if (what === 'itself' || !hiding.length || !inView.current.includes(scanned)) return;
      searchedFor.current = 0;
      setUnneeded(hiding);
    });
    // A busy phone takes its time to send it, and the workflow leaves out what is sent too soon after that.
    lastScan.current = performance.now();
  }

  function hear(code: ScannedCode) {
    if (!isWatching) return false;
    const own = inView.current.find(({ code: { value } }) => value === code.value);
    if (own) Object.assign(own, { unseenFor: 0, seenFor: own.seenFor + own.unseenFor, sights: own.sights + 1 });
    const last = inView.current.at(-1);
    if (last && isProductCode(last.code) && mayBeOnLabel(code)) {
      if (last.sights && isInSight(last)) last.beside = code.value;
      if (last.beside === code.value) last.unseenFor = 0;
    }

    const isHeld = inView.current.some((scanned) =>
      scanned === own ? own.allowed !== 'itself' : scanned.allowed !== 'others' && areOnOnePackage(scanned.code, code),
    );
    if (isHeld || !isScanning || performance.now() - lastScan.current < GUARD) return false;
    if (isProductCode(code)) scan(code);
    else waiting.current ??= { code, waitedFor: 0 };
    return true;
  }

  return { hear, unneeded };
}
