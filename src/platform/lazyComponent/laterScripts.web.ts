type LoadScript = (address: string) => Promise<void>;

declare global {
  /** Metro calls it for a module whose script the page hasn't loaded. */
  var __loadBundleAsync: LoadScript | undefined;
}

const TRIES = 5;

/** Tries again after a second, and as soon as there is a network. */
async function loadPatiently(load: LoadScript, address: string, triesLeft = TRIES - 1): Promise<void> {
  try {
    await load(address);
  } catch (failure) {
    if (!triesLeft) throw failure;
    await new Promise((resolve) => {
      addEventListener('online', resolve, { once: true });
      if (navigator.onLine) setTimeout(resolve, 1000);
    });
    await loadPatiently(load, address, triesLeft - 1);
  }
}

const { __loadBundleAsync: loadOnce } = globalThis;
if (loadOnce) globalThis.__loadBundleAsync = (address) => loadPatiently(loadOnce, address);
