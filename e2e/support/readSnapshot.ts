import type { Page } from '@playwright/test';

/** What the phone keeps in the clear. */
export const readSnapshot = (page: Page) =>
  page.evaluate(() => {
    const slices = Object.entries(JSON.parse(localStorage['app/persist:root']) as Record<string, string>);
    return Object.fromEntries(slices.map(([name, text]) => [name, JSON.parse(text)]));
  });
