import type { Page } from '@playwright/test';
import { createGate } from '#sandbox/createGate';

/** Keeps what the page asks for, such as a script, until the returned function is called. */
export async function holdRequests(page: Page, address: string | RegExp) {
  const { open, opened } = createGate();
  await page.route(address, (route) => opened.then(() => route.continue()));
  return open;
}
