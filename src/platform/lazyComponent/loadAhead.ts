const idle = () =>
  new Promise<unknown>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(resolve);
    else setTimeout(resolve, 200);
  });

/** Loads parts of the app that may be needed next, one after the other, while nothing else is going on. */
export async function loadAhead(parts: (() => Promise<unknown>)[]) {
  for (const load of parts) {
    await idle();
    await load();
  }
}
