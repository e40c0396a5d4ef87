import type { Page } from '@playwright/test';

/** After its start the app loads its other screens one by one. */
export async function untilLoadedAhead(page: Page) {
  while (await page.waitForRequest('**/*.js', { timeout: 1500 }).catch(() => false));
}
