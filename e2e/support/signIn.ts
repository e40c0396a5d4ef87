import { expect, type Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';

type Account = { email: string; password: string };

/** As if the country and the language had been chosen before: the app opens with the welcome screen. */
export const skipFirstRun = (page: Page) =>
  page.addInitScript(() => {
    const appSettings = JSON.stringify({ tobrinOnboardingSeen: true });
    if (!localStorage['app/persist:root']) localStorage['app/persist:root'] = JSON.stringify({ appSettings });
  });

/** From the welcome screen to the form, filled in and sent. */
export async function sendLogin(page: Page, { email, password }: Account = demoUser, byEmail = 'Continue with email') {
  await page.getByTestId('BTN_LOGIN').last().click();
  const username = page.getByTestId('fld-username');
  // Who signed in with a password last time finds the form open.
  await page.getByRole('button', { name: byEmail }).or(username).first().click();
  await username.fill(email);
  await page.getByTestId('fld-password').fill(password);
  await page.getByTestId('btn-login').click();
}

/** The app shows a moment before its token is in the keychain. */
const isTokenKept = () =>
  new Promise<boolean>((resolve) => {
    const opening = indexedDB.open('keychain');
    opening.onupgradeneeded = () => opening.transaction!.abort(); // the app has not made it yet
    opening.onerror = () => resolve(false);
    opening.onsuccess = () => {
      const keys = opening.result.transaction('entries').objectStore('entries').getAllKeys();
      keys.onsuccess = () => resolve(keys.result.some((key) => String(key).endsWith('/authorizationToken')));
      opening.result.close();
    };
  });

/** Opens the app with somebody signed in, who still is after a reload. */
export async function signIn(page: Page, account?: Account) {
  await skipFirstRun(page);
  await page.goto('/app/');
  await sendLogin(page, account);
  await page.getByTestId('Home_tap').waitFor();
  await expect.poll(() => page.evaluate(isTokenKept), { intervals: [20] }).toBe(true);
}
