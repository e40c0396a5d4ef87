function findStorage() {
  try {
    return globalThis.localStorage;
  } catch {
    return undefined;
  }
}

/** Missing where the browser keeps nothing for a page, which it says by throwing at the mere name. */
export const browserStorage: Storage | undefined = findStorage();
