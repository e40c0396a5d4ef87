import type { ScannedCode } from './types';

/** Short enough to tell when a code leaves the view. */
export const REPEAT_MS = 100;

/** Decoders find a code in every frame. The filter lets each code pass ten times a second. */
export function createRepeatFilter(): (code: ScannedCode) => boolean {
  const passedAt = new Map<string, number>();
  return ({ type, value }) => {
    const key = `${type} ${value}`;
    const now = performance.now();
    if (now - (passedAt.get(key) ?? -REPEAT_MS) < REPEAT_MS) return false;
    passedAt.set(key, now);
    return true;
  };
}
