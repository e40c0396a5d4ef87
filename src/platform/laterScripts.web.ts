type LoadScript = (address: string) => Promise<void>;

declare global {
  /** Metro calls it for a module whose script the page hasn't loaded. */
  var __loadBundleAsync: LoadScript;
  /** Where the script is that the later ones share. A build names it (see `metro.config.js`). */
  var sharedScript: string | undefined;
}

const { __loadBundleAsync: load, sharedScript } = globalThis;

const TRIES = 5;

/** Tries again after a second, and as soon as there is a network. */
async function loadPatiently(address: string, triesLeft = TRIES - 1): Promise<void> {
  try {
    await load(address);
  } catch (failure) {
    if (!triesLeft) throw failure;
    await new Promise((resolve) => {
      addEventListener('online', resolve, { once: true });
      if (navigator.onLine) setTimeout(resolve, 1000);
    });
    await loadPatiently(address, triesLeft - 1);
  }
}

if (sharedScript) {
  globalThis.__loadBundleAsync = async (address) => {
    const link = document.createElement('link');
    document.head.append(Object.assign(link, { rel: 'preload', as: 'script', href: address }));
    await loadPatiently(sharedScript);
    await loadPatiently(address);
  };
}
