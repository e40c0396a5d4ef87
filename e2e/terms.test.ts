import type { Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { expectAccessible } from './support/expectAccessible';
import { sendLogin, signIn } from './support/signIn';
import { expect, test } from './support/test';

const accept = (page: Page) => page.getByRole('button', { name: 'I Accept' });
const app = (page: Page) => page.getByTestId('Home_tap');

/** The user accepted the terms long ago, and today there are new ones. */
async function reviseTerms(page: Page, { state }: RunningSandbox) {
  const user = state.users.find(({ id }) => id === demoUser.id)!;
  user.app_data.date_approve_term_of_user = '2025-06-01T09:00:00.000Z';
  await page.route('**/apps/info*', async (route) => {
    const response = await route.fetch({ headers: { ...route.request().headers(), 'if-none-match': '' } });
    const json = await response.json();
    json.result.term_of_user.data_updated = new Date().toISOString();
    json.result.term_of_user.html =
      '<ul><li>Rewards are paid out <b>within a week</b>.</li><li>Packages stay in your bag for 30 days.</li></ul>';
    await route.fulfill({ response, json });
  });
  await page.reload();
  await expect(accept(page)).toBeVisible();
  return user;
}

test('new terms are read and accepted, and not asked about again', async ({ page, sandbox }) => {
  await signIn(page);
  const user = await reviseTerms(page, sandbox);
  await expect(page.getByText('within a week')).toBeVisible();
  await expectAccessible(page);
  const opened = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Terms of use' }).click();
  await expect((await opened).getByRole('heading', { name: 'Terms of use' })).toBeVisible();

  await accept(page).click();
  await expect(accept(page)).toBeHidden();
  await expect(app(page)).toBeVisible();
  const today = new Date().toISOString().slice(0, 10);
  await expect.poll(() => user.app_data.date_approve_term_of_user).toContain(today);

  const checked = page.waitForResponse('**/users/profile');
  await page.reload();
  await checked;
  await expect(app(page)).toBeVisible();
  await expect(accept(page)).toBeHidden();
});

test('who doesn’t accept new terms is signed out, and accepts them by signing in again', async ({ page, sandbox }) => {
  await signIn(page);
  await reviseTerms(page, sandbox);
  await page.getByRole('button', { name: 'Exit Mazurel' }).click();
  await expect(page.getByText('Get rewarded for sorting your waste')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Get rewarded for sorting your waste')).toBeVisible();
  await expect(accept(page)).toBeHidden();

  await sendLogin(page);
  await expect(app(page)).toBeVisible();
  const checked = page.waitForResponse('**/users/profile');
  await page.reload();
  await checked;
  await expect(app(page)).toBeVisible();
  await expect(accept(page)).toBeHidden();
});
