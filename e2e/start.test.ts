import type { Page } from '@playwright/test';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { expect, test } from './support/test';

/** The browser has kept what a user left who signed in before. */
const rememberUser = (page: Page, { state }: RunningSandbox) =>
  page.addInitScript(
    ([user, accessToken]) => {
      localStorage.setItem('app/persist:root', JSON.stringify({ user }));
      localStorage.setItem('device/Ermoloven/authorizationToken', JSON.stringify({ accessToken }));
    },
    [JSON.stringify({ id: demoUser.id, email: demoUser.email }), issueToken(state, demoUser)],
  );

/** Changes the parameters of every market. */
const setMarkets = ({ state }: RunningSandbox, parameters: object) =>
  Object.values(state.markets).forEach((market) => Object.assign(market, parameters));

const splash = (page: Page) => page.getByRole('status');
const firstScreen = (page: Page) => page.getByText('Coming soon');
const home = (page: Page) => page.getByTestId('Home_tap');

test('the splash stays until the first screen is there', async ({ page, sandbox }) => {
  sandbox.steer.disturb({ on: 'GET /apps/countries', delay: 2000, times: 1 });
  await page.goto('/app/');
  await expect(splash(page)).toBeAttached();
  await expect(firstScreen(page)).toBeHidden();
  await page.screenshot({ path: '/tmp/a1.png' });
  await expect(firstScreen(page)).toBeVisible();
  await expect(splash(page)).not.toBeAttached();
});

test('a user who has signed in before is at once in the app', async ({ page, sandbox }) => {
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  await home(page).click();
  await expect(page.getByText('Help and guidance')).toBeVisible();
});

test('without a network the splash says so, and the start goes on when there is one', async ({ page }) => {
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  await page.goto('/app/');
  await expect(page.getByText('Please check your internet connection')).toBeVisible();
  await page.screenshot({ path: '/tmp/a2.png' });
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect(firstScreen(page)).toBeVisible();
  await expect(page.getByText('Please check your internet connection')).toBeHidden();
});

test('a first request that fails is asked again, and nothing of the failure stays', async ({ page, sandbox }) => {
  sandbox.steer.disturb({ on: 'GET /apps/info', status: 500, times: 3 });
  sandbox.steer.disturb({ on: 'GET /apps/countries', status: 500, times: 1 });
  await page.goto('/app/');
  const trouble = page.getByText('We’re currently working on the app');
  await expect(trouble).toBeVisible();
  await page.screenshot({ path: '/tmp/a3.png' });
  await expect(firstScreen(page)).toBeVisible({ timeout: 20_000 });
  await page.waitForTimeout(1000);
  await page.screenshot({ path: '/tmp/a4.png' });
  await expect(trouble).toBeHidden();
});

test('nobody gets past an update that the service insists on', async ({ page, sandbox }) => {
  setMarkets(sandbox, { app_version: { android: '99.0.0', ios: '99.0.0' } });
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  const popup = page.getByRole('dialog', { name: 'New update available!' });
  await expect(popup.getByRole('button', { name: 'Update' })).toBeVisible();
  await page.waitForTimeout(500);
  await page.screenshot({ path: '/tmp/a5.png' });
  await page.keyboard.press('Escape');
  await page.mouse.click(200, 100);
  await page.waitForTimeout(1000);
  await expect(popup).toBeVisible();
});

test('an update that is offered can be put off', async ({ page, sandbox }) => {
  setMarkets(sandbox, { app_version: { soft_android: '99.0.0', soft_ios: '99.0.0' } });
  await page.goto('/app/');
  const popup = page.getByRole('dialog', { name: 'New update available!' });
  await page.waitForTimeout(1500);
  await page.screenshot({ path: '/tmp/a6.png' });
  await popup.getByRole('button', { name: 'Close' }).click();
  await expect(popup).toBeHidden();
});

test('a market that is switched off shows the maintenance screen', async ({ page, sandbox }) => {
  setMarkets(sandbox, { disable_server: true });
  await page.goto('/app/');
  await expect(page.getByText('We’re making some updates.')).toBeVisible();
  await page.screenshot({ path: '/tmp/a7.png' });
  await page.getByRole('button', { name: 'Close app' }).click();
  await expect(page).toHaveURL('about:blank');
});

test('a crash in a screen ends on the fallback, which leads back into the app', async ({ page, sandbox }) => {
  Object.assign(sandbox.state.guides[0]!, { name: { en: 'No screen can draw this record' } });
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  await home(page).click();
  await expect(page.getByText('The app crashed unexpectedly')).toBeVisible();
  await page.waitForTimeout(500);
  await page.screenshot({ path: '/tmp/a8.png' });
  sandbox.steer.disturb({ on: 'POST /problems', status: 500 });
  await page.getByRole('button', { name: 'Send Report and Close App' }).click();
  await expect(home(page)).toBeVisible();
  await page.waitForTimeout(2000);
  await page.screenshot({ path: '/tmp/a9.png' });
});
