import { jitter } from '../time/jitter';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30000;

/**
 * The growing pauses between the tries of something that the app can't do without. They never run out, and each phone has
 * its own: a service that comes back isn't asked by all in the same second.
 */
export function* retryPauses(): Generator<number, never> {
  for (let pause = FIRST_PAUSE; ; pause = Math.min(pause * 2, LONGEST_PAUSE)) yield pause + jitter(pause / 2);
}
