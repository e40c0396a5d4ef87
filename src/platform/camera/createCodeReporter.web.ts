import { REPEAT_MS } from './createRepeatFilter';
import type { ScannedCode } from './types';

/** A code that is hard to read doesn't show in every frame. */
const FRAMES_REMEMBERED = 5;

const keyOf = ({ type, value }: ScannedCode) => `${type} ${value}`;

/** One check digit lets every tenth misreading pass. */
const needsSecondLook = ({ type }: ScannedCode) => type !== 'qr' && type !== 'data-matrix';

/**
 * Gives the function that takes the codes of one frame after the other. It reports those of a frame together, barcodes
 * first, since these name the product; and only once each barcode was read in an earlier frame too.
 */
export function createCodeReporter(onCode: (code: ScannedCode) => void): (codes: ScannedCode[]) => void {
  let earlierFrames: string[][] = [];
  let reported = { keys: [] as string[], at: -Infinity };

  return (codes) => {
    const keys = codes.map(keyOf);
    const readBefore = earlierFrames.flat();
    earlierFrames = [keys, ...earlierFrames].slice(0, FRAMES_REMEMBERED);

    const barcodes = codes.filter(needsSecondLook);
    if (!codes.length || !barcodes.every((code) => readBefore.includes(keyOf(code)))) return;

    const now = performance.now();
    if (now - reported.at < REPEAT_MS && keys.every((key) => reported.keys.includes(key))) return;
    reported = { keys, at: now };
    for (const code of new Set([...barcodes, ...codes])) onCode(code);
  };
}
