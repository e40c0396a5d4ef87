import type { ReadResult } from 'zxing-wasm/reader';

export type Reading = Pick<ReadResult, 'symbology' | 'text' | 'position'>;

/** Square codes correct their own errors. */
const isLinear = ({ symbology }: Reading) => symbology !== 'QRCode' && symbology !== 'DataMatrix';

function placeOf({ position: { topLeft, topRight, bottomRight } }: Reading) {
  return {
    x: (topLeft.x + bottomRight.x) / 2,
    y: (topLeft.y + bottomRight.y) / 2,
    length: Math.hypot(topRight.x - topLeft.x, topRight.y - topLeft.y),
  };
}

function contradict(one: Reading, other: Reading) {
  if (one.text === other.text || !isLinear(one) || !isLinear(other)) return false;
  const [here, there] = [placeOf(one), placeOf(other)];
  // A reading may cover a few lines of its code only. A code of another kind may be printed right below.
  const reach = Math.min(here.length, there.length) / (one.symbology === other.symbology ? 2 : 4);
  return Math.hypot(here.x - there.x, here.y - there.y) < reach;
}

/** Of two values for the same bars one is wrong, and nobody knows which. */
export const withoutMisreadings = <Found extends Reading>(found: Found[]): Found[] =>
  found.filter((one) => !found.some((other) => contradict(one, other)));
