type LoadScript = (address: string) => Promise<void>;

declare global {
  /** Metro calls it for a module whose script the page hasn't loaded. */
  var __loadBundleAsync: LoadScript;
  /** The address of what the later scripts share. The build names it (see `metro.config.js`); without one there is none. */
  var sharedScript: string | undefined;
}

const { __loadBundleAsync: load, sharedScript } = globalThis;

/** What can't be loaded without a network comes when there is one. */
const loadPatiently: LoadScript = async (address) => {
  try {
    await load(address);
  } catch (failure) {
    if (navigator.onLine) throw failure;
    await new Promise((resolve) => addEventListener('online', resolve, { once: true }));
    await loadPatiently(address);
  }
};

if (sharedScript) {
  globalThis.__loadBundleAsync = async (address) => {
    const link = document.createElement('link');
    document.head.append(Object.assign(link, { rel: 'preload', as: 'script', href: address }));
    await loadPatiently(sharedScript);
    await loadPatiently(address);
  };
}
