/** Done when nothing else is going on, or after `patience` milliseconds if one is given. */
export const whenIdle = (patience?: number) =>
  new Promise<void>((resolve) => {
    if ('requestIdleCallback' in globalThis) requestIdleCallback(() => resolve(), { timeout: patience });
    else setTimeout(resolve, 200);
  });
