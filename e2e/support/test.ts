import { test as base } from '@playwright/test';
import { startSandbox, type RunningSandbox } from '#sandbox/server';

export { expect } from '@playwright/test';

/** Every test has a service of its own, which also serves the built app; `page.goto('/app/')` opens it. */
export const test = base.extend<{ staticDir: string; sandbox: RunningSandbox }>({
  staticDir: [process.env.APP_DIR ?? 'dist/web', { option: true }],
  sandbox: async ({ staticDir }, use) => {
    const sandbox = await startSandbox({ staticDir });
    await use(sandbox);
    await sandbox.stop();
  },
  baseURL: ({ sandbox }, use) => use(sandbox.url),
});
