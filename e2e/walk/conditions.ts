import type { Page } from '@playwright/test';
import type { RunningSandbox } from '#sandbox/server';

const SCRIPTS = '**/*.js';

/** What the service and the network do for a round. */
export const CONDITIONS = {
  healthy: () => {},
  slow: ({ steer }) => steer.disturb({ delay: 2500 }),
  'late with its answers': ({ steer }) => steer.disturb({ delay: 6000, afterwards: true }),
  failing: ({ steer }) => steer.disturb({ status: 500 }),
  refusing: ({ steer }) => steer.disturb({ status: 400, error: 'Not today.' }),
  'losing its answers': ({ steer }) => steer.disturb({ drop: true, afterwards: true }),
  'slow, with expired tokens': ({ steer }) => {
    steer.expireTokens();
    steer.disturb({ delay: 1000 });
  },
  gone: async ({ steer }, page) => {
    steer.disturb({ drop: true });
    steer.dropStreams();
    await page.route(SCRIPTS, (route) => route.abort());
  },
  'out of reach': (_, page) => page.context().setOffline(true),
} satisfies Record<string, (sandbox: RunningSandbox, page: Page) => unknown>;

export type Condition = keyof typeof CONDITIONS;

/** Answers that are on their way stay as late as they were. */
export async function clearUp({ steer }: RunningSandbox, page: Page) {
  steer.endDisturbances();
  await page.unroute(SCRIPTS);
  await page.context().setOffline(false);
}
