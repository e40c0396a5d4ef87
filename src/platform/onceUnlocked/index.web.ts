import type { OnceUnlocked } from './types';

/** No browser starts a page that its user hasn't opened. */
export const onceUnlocked: OnceUnlocked = (load) => load();
