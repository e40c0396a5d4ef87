function findStorage(name: 'localStorage' | 'sessionStorage') {
  try {
    return globalThis[name];
  } catch {
    return undefined;
  }
}

/** Missing where the browser keeps nothing for a page, which it says by throwing at the mere name. */
export const browserStorage: Storage | undefined = findStorage('localStorage');

/** The same, until the tab is closed. */
export const tabStorage: Storage | undefined = findStorage('sessionStorage');
