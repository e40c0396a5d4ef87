import type { Page } from '@playwright/test';
import { openLink } from './simulate';

export async function openSettings(page: Page) {
  await page.getByTestId('Home_tap').waitFor();
  await openLink(page, 'settings');
  await page.getByTestId('settings-scroll').waitFor();
}
