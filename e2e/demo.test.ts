import type { Page } from '@playwright/test';
import type { RunningSandbox } from '#sandbox/server';
import { darkenCamera, test as withCamera } from './support/camera';
import { button, closeSheet, press } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { createAccount, createAccountForDemo, findStation, newAccount, scanAndFindStation } from './support/newUser';
import { openLink, simulate } from './support/simulate';
import { expect, test } from './support/test';

test.use({ permissions: [] });

const demoBar = (page: Page) => page.getByRole('heading', { name: "You're in demo mode" });
const scanner = (page: Page) => page.getByRole('heading', { name: 'Scan & Sort' });

const dropOffs = ({ state }: RunningSandbox) =>
  state.history.filter(({ owner, receipt_id }) => owner === state.users.at(-1)!.id && receipt_id);

async function exit(page: Page, answer: 'Keep going' | 'Exit demo') {
  const question = page.getByRole('dialog', { name: 'Wait, don’t leave!' });
  await press(page, 'Exit demo');
  await question.getByRole('button', { name: answer }).click();
  await expect(question).toBeHidden();
}

test('a new user without camera or position goes through the demo, and is paid once', async ({ page, sandbox }) => {
  test.slow();
  await createAccountForDemo(page);
  for (let step = 1; step < 5; step++) await press(page, 'Next');
  await press(page, 'Start scanning');
  await expect(button(page, 'Drop off')).toBeDisabled();
  await scanAndFindStation(page, () => expectAccessible(page));
  await exit(page, 'Keep going');

  sandbox.steer.disturb({ on: 'POST /scans/recycle', status: 400, error: 'The station is closed.', times: 1 });
  await press(page, 'Drop off here');
  await expect(page.getByText('The station is closed.')).toBeVisible();
  await button(page, 'Drop off here').dblclick();
  await expect(page.getByRole('heading', { name: 'Well done!' })).toBeVisible();
  await expectAccessible(page);
  expect(dropOffs(sandbox)).toHaveLength(1);
  expect(sandbox.state.scans).toEqual([]);

  await press(page, 'Explore rewards');
  await expect(page.getByRole('tab', { name: 'Rewards', selected: true })).toBeVisible();
  await page.getByTestId('Scanner_tap').click();
  await expect(scanner(page)).toBeAttached();
  await expect(demoBar(page)).toBeHidden();
});

test('the demo begins anew after a restart, and leaving during its drop-off does no harm', async ({
  page,
  sandbox,
}) => {
  sandbox.steer.disturb({ on: 'GET /scans/info', status: 400, times: 1 });
  await createAccountForDemo(page);
  await closeSheet(page, 'Scan all your waste');
  await press(page, 'Simulate a scan');
  await expect(page.getByText('Point your mobile phone')).toBeVisible();
  await expect(button(page, 'Simulate a scan')).toBeHidden();

  await page.reload();
  await closeSheet(page, 'Scan all your waste');
  await scanAndFindStation(page);
  const held = page.waitForRequest('**/scans/recycle');
  const release = sandbox.hold({ on: 'POST /scans/recycle' });
  await press(page, 'Drop off here');
  await held;
  await exit(page, 'Exit demo');
  await expect(scanner(page)).toBeAttached();
  release();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(standIns!.productAnalytics!.recorded)))
    .toContain('Demo: Recycle');
  await expect(scanner(page)).toBeAttached();
  await expect(demoBar(page)).toBeHidden();
});

test('who leaves the demo early finds the bag between the mission’s hint and the question for the camera', async ({
  page,
}) => {
  await createAccountForDemo(page);
  await closeSheet(page, 'Scan all your waste');
  await simulate(page, 'permissions', 'simulatePermission', 'camera', 'denied');
  await simulate(page, 'appState', 'simulateAppState', 'background');
  await simulate(page, 'appState', 'simulateAppState', 'active');
  await exit(page, 'Exit demo');
  await expect(page.getByText('Your next mission is ready')).toBeVisible();
  await expect(page.getByText('Enable camera access')).toBeVisible();
  await button(page, 'Drop off').click({ trial: true, timeout: 4000 });
});

test('an invitation that opens the app comes before the demo', async ({ page }) => {
  await createAccount(page);
  await page.goto('/group?code=NEIGHBOURS');
  await press(page, 'Accept');
  await expect(page.getByText('Your bag is empty')).toBeVisible();
  await page.getByTestId('Scanner_tap').click();
  await closeSheet(page, 'Scan all your waste');
  await expect(button(page, 'Simulate a scan')).toBeVisible();
});

const departures = {
  'going back': (page: Page) => page.keyboard.press('Escape'),
  'a restart': (page: Page) => page.reload(),
};
for (const [way, leave] of Object.entries(departures)) {
  test(`the demo is over with its drop-off: from the receipt, ${way} leads to the scanner`, async ({ page }) => {
    await createAccountForDemo(page);
    await closeSheet(page, 'Scan all your waste');
    await press(page, 'Simulate a scan');
    const closeHint = button(page, 'Close').locator('> *');
    await expect(closeHint, 'seen by who wants less motion').toHaveCSS('opacity', '1');
    await closeSheet(page, 'Demo bottle');
    await press(page, 'Demo bottle');
    await closeSheet(page, 'Demo bottle');
    await findStation(page);
    await press(page, 'Drop off here');
    await page.getByRole('heading', { name: 'Well done!' }).waitFor();
    await leave(page);
    await expect(scanner(page)).toBeAttached();
    await expect(button(page, 'Your bag, 0')).toBeVisible();
    await expect(demoBar(page)).toBeHidden();
  });
}

withCamera.describe(() => {
  withCamera.use({
    camera: { sees: [{ text: '9520001100215' }] },
    geolocation: { latitude: 59.3343, longitude: 18.0625 },
    locale: 'en-SE',
  });

  withCamera('after the demo comes a real package, which a logout and a login leave in the bag', async ({ page }) => {
    withCamera.slow();
    await createAccountForDemo(page);
    await closeSheet(page, 'Scan all your waste');
    await scanAndFindStation(page);
    await press(page, 'Drop off here');
    await page.getByRole('heading', { name: 'Well done!' }).waitFor();
    await page.getByRole('main').getByRole('button', { name: 'Close' }).click();
    await page.getByRole('dialog', { name: 'Oat drink, 1 l' }).waitFor();
    await darkenCamera(page);
    await closeSheet(page, 'Oat drink, 1 l');

    await openLink(page, 'settings');
    await page.getByTestId('btn-logout').click();
    await page.getByRole('button', { name: /^Continue as/ }).click();
    await page.getByTestId('fld-password').fill(newAccount.password);
    await page.getByTestId('btn-login').click();
    await page.getByTestId('Scanner_tap').click();
    await expect(page.getByRole('button', { name: 'Your bag, 1' })).toBeVisible();
    await expect(demoBar(page)).toBeHidden();
  });
});
