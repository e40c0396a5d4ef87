import type { Splash } from './types';

export type * from './types';

export const splash: Splash = {
  hold: () => undefined,
  /** The page's dark ground, set in `public/index.html`, is all that a browser has of a launch screen. */
  hide: () => globalThis.document?.body.classList.remove('launching'),
};
