export const canExit = true;

/** Ends the app: a page may not close its own tab, so it leaves an empty one. */
export const exitApp = () => globalThis.location?.replace('about:blank');
