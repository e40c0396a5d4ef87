import { expect, type Page } from '@playwright/test';
import { closeSheet, press } from './controls';
import { skipFirstRun } from './signIn';

export const newAccount = { email: 'new@example.com', password: 'secret1' };

/** Ends on Home, as every new user does. */
export async function createAccount(page: Page) {
  await skipFirstRun(page);
  await page.goto('/app/');
  await press(page, 'Create account');
  await press(page, 'Continue with email');
  await page.getByTestId('onboarding_register_fld_username').fill(newAccount.email);
  await page.getByTestId('onboarding_register_fld_password').fill(newAccount.password);
  await page.getByTestId('onboarding_btn_submit').click();
  await press(page, 'Maybe later');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await expect(page.getByText('It starts with scanning')).toBeVisible();
}

/** Ends on the scanner, where the demo begins. */
export async function createAccountForDemo(page: Page) {
  await createAccount(page);
  await page.getByTestId('Scanner_tap').click();
}

/** The demo, from its scan to its station. */
export async function scanAndFindStation(page: Page, onEachStep?: () => Promise<void>) {
  await press(page, 'Simulate a scan');
  await closeSheet(page, 'Demo bottle');
  await findStation(page, onEachStep);
}

export async function findStation(page: Page, onEachStep = async () => {}) {
  for (const [hint, answer] of [
    ['Your scans are saved here', 'Got it'],
    ['Let’s simulate a drop off!', 'Drop off'],
    ['Welcome to the map', 'Got it'],
    ['Let’s do the drop-off', 'Got it'],
  ] as const) {
    await expect(page.getByText(hint)).toBeVisible();
    await onEachStep();
    await press(page, answer);
  }
}
