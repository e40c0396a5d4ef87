import type { Page } from '@playwright/test';
import { balanceOf } from '#sandbox/ledger';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { button } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { expectStreams } from './support/expectStreams';
import { readSnapshot } from './support/readSnapshot';
import { sendLogin, signInByHand, skipFirstRun } from './support/signIn';
import { simulate } from './support/simulate';
import { expect, test } from './support/test';
import { untilLoadedAhead } from './support/untilLoadedAhead';

const app = (page: Page) => page.getByTestId('Home_tap');
const welcome = (page: Page) => page.getByText('Get rewarded for sorting your waste');

test('a first start leads over country and language into the app, and a reload stays there', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/app/');
  await expect(page.getByRole('radio', { name: 'English' })).toBeChecked();
  await expectAccessible(page);
  await button(page, 'Change').click();
  await expectAccessible(page);
  await button(page, 'Sweden').first().click();
  await expect(page.getByRole('radio')).toHaveCount(3);
  await button(page, 'Continue').click();
  await expect(welcome(page)).toBeVisible();
  await expect(button(page, 'Sweden / EN')).toBeVisible();
  const moving = () => document.getAnimations().filter(({ playState }) => playState === 'running').length;
  await expect.poll(() => page.evaluate(moving)).toBe(0);
  await expectAccessible(page);

  await sendLogin(page, { ...demoUser, password: 'recycle2' });
  await expect(page.getByRole('alert')).toHaveText('Please double-check email and password');
  await expectAccessible(page);
  await page.getByTestId('fld-password').fill(demoUser.password);
  await page.getByTestId('btn-login').click();
  await expect(app(page)).toBeVisible();

  await page.reload();
  await expect(app(page)).toBeVisible();
  await expect(welcome(page)).toBeHidden();
});

test('a change from one country of the global market to another is kept', async ({ page }) => {
  await skipFirstRun(page);
  await page.goto('/app/');
  // The first choice brings Spanish with it.
  for (const [country, change, confirm] of [
    ['Argentina', 'Change', 'Continue'],
    ['Mexico', 'Cambiar', 'Continuar'],
  ] as const) {
    await page.getByRole('button', { name: ' / ' }).click();
    await button(page, change).click();
    await button(page, country).click();
    await button(page, confirm).click();
    await expect(button(page, `${country} / ES`)).toBeVisible();
  }
});

test('logging out leaves nothing of the user, and the next one sees only their own', async ({ page, sandbox }) => {
  await signInByHand(page);
  await expectStreams(sandbox, 1);
  await expect.poll(async () => (await readSnapshot(page)).balance.accountId).toBe(demoUser.id);

  // The service ends the session, which the app learns when the user comes back to it.
  sandbox.steer.refuseTokens();
  await simulate(page, 'appState', 'simulateAppState', 'background');
  await simulate(page, 'appState', 'simulateAppState', 'active');
  await expect(page.getByText('Your session has expired')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Close').click();
  await expect(welcome(page)).toBeVisible();
  await expectStreams(sandbox, 0);
  const left = await readSnapshot(page);
  expect(left).toMatchObject({ user: { id: 0, email: '' }, balance: { accountId: 0, points: 0 } });
  expect(JSON.stringify(left)).not.toContain(demoUser.phone);

  await sendLogin(page, friendUser);
  await expect(app(page)).toBeVisible();
  const { points } = balanceOf(sandbox.state, friendUser);
  await expect.poll(async () => (await readSnapshot(page)).balance).toMatchObject({ accountId: friendUser.id, points });
});

test('a slow service keeps the button busy, and the user gets in once', async ({ page, sandbox }) => {
  const release = sandbox.hold({ on: 'POST /users/login', times: 1 });
  await skipFirstRun(page);
  await page.goto('/app/');
  await sendLogin(page);
  await expect(page.getByTestId('btn-login')).toBeDisabled();
  release();
  await expect(app(page)).toBeVisible();
});

test('a service that fails says so, and the next attempt works', async ({ page, sandbox }) => {
  await skipFirstRun(page);
  await page.goto('/app/');
  sandbox.steer.disturb({ on: 'POST /users/login', status: 500, times: 1 });
  await sendLogin(page);
  await expect(page.getByText('We’re currently working on the app')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Close').click();
  await page.getByTestId('btn-login').click();
  await expect(app(page)).toBeVisible();
});

test('without a network, which is said below the screen, the form waits with what was typed', async ({
  page,
  context,
}) => {
  await skipFirstRun(page);
  const formIsFetched = page.waitForRequest('**/authScreens-*.js');
  await page.goto('/app/');
  await expect(welcome(page)).toBeVisible();
  await formIsFetched;
  await untilLoadedAhead(page);
  await context.setOffline(true);
  const notice = page.getByText('Please check your internet connection');
  await expect(notice).toBeVisible();
  await sendLogin(page);
  await expect(notice).toBeVisible();
  await context.setOffline(false);
  await expect(notice).toBeHidden();
  await page.getByTestId('btn-login').click();
  await expect(app(page)).toBeVisible();
});

test('a start whose sign-in fails catches up by itself when the service is back', async ({ page, sandbox }) => {
  sandbox.steer.setTokenLife(30 * 60_000); // so short that the next start renews it
  await signInByHand(page);
  await expect.poll(async () => (await readSnapshot(page)).balance.accountId).toBe(demoUser.id);
  for (const on of ['GET /tokens/renew', 'GET /users/profile']) sandbox.steer.disturb({ on, status: 503 });
  await page.reload();
  const notice = page.getByText('We’re currently working on the app');
  await expect(notice).toBeVisible();

  const fetched = ['/users/profile', '/transactions/balance'].map((path) =>
    page.waitForResponse((response) => response.url().includes(path) && response.ok()),
  );
  sandbox.steer.endDisturbances();
  await Promise.all(fetched);
  await expect(notice).toBeHidden();
  await expectStreams(sandbox, 1);
});
