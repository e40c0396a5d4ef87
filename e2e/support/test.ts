import { test as base } from '@playwright/test';
import { startSandbox, type RunningSandbox } from '#sandbox/server';

export { expect } from '@playwright/test';

/** Every test has a service of its own, which also serves the built app; `page.goto('/app/')` opens it. */
export const test = base.extend<{ sandbox: RunningSandbox }>({
  // eslint-disable-next-line no-empty-pattern -- Playwright reads which fixtures a fixture needs from this pattern
  sandbox: async ({}, use) => {
    const sandbox = await startSandbox({ staticDir: process.env.APP_DIR ?? 'dist/web' });
    await use(sandbox);
    await sandbox.stop();
  },
  baseURL: ({ sandbox }, use) => use(sandbox.url),
});
