import type { Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';

type Account = { email: string; password: string };

/** As if the country and the language had been chosen before: the app opens with the welcome screen. */
export const skipFirstRun = (page: Page) =>
  page.addInitScript(() => {
    const appSettings = JSON.stringify({ tobrinOnboardingSeen: true });
    if (!localStorage['app/persist:root']) localStorage['app/persist:root'] = JSON.stringify({ appSettings });
  });

/** From the welcome screen to the form, filled in and sent. */
export async function sendLogin(page: Page, { email, password }: Account = demoUser) {
  await page.getByTestId('BTN_LOGIN').last().click();
  const username = page.getByTestId('fld-username');
  // Who signed in with a password last time finds the form open.
  await page.getByRole('button', { name: 'Continue with email' }).or(username).first().click();
  await username.fill(email);
  await page.getByTestId('fld-password').fill(password);
  await page.getByTestId('btn-login').click();
}

/** Opens the app with somebody signed in. */
export async function signIn(page: Page, account?: Account) {
  await skipFirstRun(page);
  await page.goto('/app/');
  await sendLogin(page, account);
  await page.getByTestId('Home_tap').waitFor();
}
