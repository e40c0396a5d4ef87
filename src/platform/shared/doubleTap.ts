/** The longest way from one tap to its double, in milliseconds. */
const DOUBLE_TAP = 400;
/** How far apart the two land, in points. */
const SPOT = 24;

/** A browser counts a mouse's clicks, and gives a key none. Of a finger it may report each tap as a first one. */
type TapFacts = Pick<PointerEvent, 'pageX' | 'pageY' | 'detail' | 'pointerType' | 'timeStamp'>;

export type Tap = { at: number; x: number; y: number; taps?: number; pointerType?: string };

/** A map's marker doesn't say where it is. A keyboard and a screen reader name the control itself. */
export function tapOf({
  pageX: x = NaN,
  pageY: y = NaN,
  detail: taps,
  pointerType,
  timeStamp,
}: Partial<TapFacts> = {}) {
  // While it draws what the first half has brought, a browser keeps the second waiting. Its own clock sleeps with the phone.
  const waited = timeStamp === undefined ? 0 : performance.now() - timeStamp;
  const at = Date.now() - waited;
  return { at, x, y, taps, pointerType };
}

/**
 * Whether a tap is the second half of a double one. It may seem to come first: clocks round, and a busy browser hands it
 * to what has come since.
 */
export function isDoubleTap({ at, x, y, taps = 1, pointerType }: Tap, last: Tap, longestPause = DOUBLE_TAP) {
  const isQuick = taps === 1 && pointerType !== 'mouse' ? Math.abs(at - last.at) <= longestPause : taps > 1;
  const isElsewhere = Math.hypot(x - last.x, y - last.y) > SPOT;
  return !isNaN(x) && isQuick && !isElsewhere;
}
