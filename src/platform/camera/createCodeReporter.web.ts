import { REPEAT_MS } from './createRepeatFilter';
import type { ScannedCode } from './types';

/** A code that is hard to read doesn't show in every frame. */
const FRAMES_REMEMBERED = 5;
const FRAMES_IN_VIEW = 2;

const keyOf = ({ type, value }: ScannedCode) => `${type} ${value}`;

/** One check digit lets every tenth misreading pass. */
const needsSecondLook = ({ type }: ScannedCode) => type !== 'qr' && type !== 'data-matrix';

/**
 * `report` takes the codes of one frame after the other. It reports those of a frame together, barcodes first, since
 * these name the product; and only once each barcode was read in an earlier frame too. While a frame takes long to read,
 * `repeat` tells that the codes of the last ones are still in view.
 */
export function createCodeReporter(onCode: (code: ScannedCode) => void) {
  let earlierFrames: string[][] = [];
  let reported = { codes: [] as ScannedCode[], at: -Infinity };

  function tell(codes: ScannedCode[]) {
    reported = { codes, at: performance.now() };
    for (const code of codes) onCode(code);
  }

  function report(codes: ScannedCode[]) {
    const keys = codes.map(keyOf);
    const readBefore = earlierFrames.flat();
    earlierFrames = [keys, ...earlierFrames].slice(0, FRAMES_REMEMBERED);

    const barcodes = codes.filter(needsSecondLook);
    if (!codes.length || !barcodes.every((code) => readBefore.includes(keyOf(code)))) return;

    const known = reported.codes.map(keyOf);
    if (performance.now() - reported.at < REPEAT_MS && keys.every((key) => known.includes(key))) return;
    tell([...new Set([...barcodes, ...codes])]);
  }

  function repeat() {
    const inView = earlierFrames.slice(0, FRAMES_IN_VIEW).flat();
    tell(reported.codes.filter((code) => inView.includes(keyOf(code))));
  }

  return { report, repeat };
}
