import { test as base } from '@playwright/test';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { closeCelebrations } from './closeCelebrations';

export { expect } from '@playwright/test';

/** Every test has a service of its own, which also serves the built app; `page.goto('/app/')` opens it. */
export const test = base.extend<{
  staticDir: string;
  sandbox: RunningSandbox;
  keepsCelebrations: boolean;
  celebrations: void;
}>({
  staticDir: [process.env.APP_DIR ?? 'dist/web', { option: true }],
  sandbox: async ({ staticDir }, use) => {
    const sandbox = await startSandbox({ staticDir });
    await use(sandbox);
    await sandbox.stop();
  },
  baseURL: ({ sandbox }, use) => use(sandbox.url),
  /** For a journey that looks at the cards and chests that it earns. All others have them closed. */
  keepsCelebrations: [false, { option: true }],
  celebrations: [
    async ({ page, keepsCelebrations }, use) => {
      if (!keepsCelebrations) await closeCelebrations(page);
      await use();
    },
    { auto: true },
  ],
});
