import type { Splash } from './types';

export type * from './types';

export const splash: Splash = {
  hold: () => undefined,
  /** The page has it from the start: `public/index.html`. */
  hide: () => globalThis.document?.body.classList.remove('launching'),
  age() {
    const [firstPaint] = performance.getEntriesByType('paint');
    return firstPaint ? performance.now() - firstPaint.startTime : 0;
  },
};
