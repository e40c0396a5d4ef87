import type { FrameLocator, Page } from '@playwright/test';

/** Closes the cards and chests that scans and drop-offs earn, whenever one is in the way of the next step. */
export async function closeCelebrations(page: Page, app: Page | FrameLocator = page) {
  const button = app.getByTestId('celebration-button').last();
  // A click that comes too late finds no card, which is as good.
  const close = () => button.dispatchEvent('click', {}, { timeout: 2000 }).catch(() => undefined);
  await page.addLocatorHandler(button, close, { noWaitAfter: true });
}
