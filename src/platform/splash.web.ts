import type { Splash } from './splash.types';

export type * from './splash.types';

export const splash: Splash = {
  /** The page's dark ground, set in `public/index.html`, is all that a browser has of a launch screen. */
  hide: () => globalThis.document?.body.classList.remove('launching'),
};
