import { expect, type Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';
import { addToStorage, signedInStorage, visitorStorage } from './savedStorage';

type Account = { email: string; password: string };

/** As if the country and the language had been chosen before: the app opens with the welcome screen. */
export const skipFirstRun = (page: Page) =>
  page.addInitScript((entries) => {
    if (origin === 'null') return; // a frame that failed to load remembers nothing
    for (const [name, value] of entries) localStorage[name] ??= JSON.stringify(value);
  }, Object.entries(visitorStorage));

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

/** As `signIn`, by the form: for a journey about what a login leaves on the phone, or with a code before its camera. */
export async function signInByHand(page: Page, account?: Account) {
  await skipFirstRun(page);
  await page.goto('/app/');
  await sendLogin(page, account);
  await page.getByTestId('Home_tap').waitFor();
  await expect.poll(() => page.evaluate(isTokenKept), { intervals: [20] }).toBe(true);
}

/** The app notes its user last of all, when their profile is in place. */
const isUserNoted = (id: number) =>
  JSON.parse(JSON.parse(localStorage['app/persist:root']).appSettings).lastSavedUserObject?.id === id;

/** Opens the app of somebody who has signed in before, and who still is after a reload. */
export async function signIn(page: Page, { email, password }: Account = demoUser) {
  const data = { username: email, password };
  const login = await page.request.post('/api/users/login', { data, failOnStatusCode: true });
  const { id } = (await login.json()).result;
  await skipFirstRun(page);
  const session = await addToStorage(page, signedInStorage({ id, email }, login.headers().authorization));
  await page.goto('/app/');
  await session.dispose();
  await page.waitForFunction(isUserNoted, id, { polling: 50 });
  await page.getByTestId('Home_tap').waitFor();
}
