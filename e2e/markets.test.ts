import type { Page } from '@playwright/test';
import { inDays } from '#sandbox/days';
import { balanceOf } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import { closeCelebrations } from './support/closeCelebrations';
import { press, sheet, tab } from './support/controls';
import { newAccount } from './support/newUser';
import { DESKTOP, sandboxPage, type SandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

test.use({ viewport: DESKTOP });

const TOMATOES = 'Crushed tomatoes, 400 g';
const MARKS = /SEK|NOK|DKK|\bkr\b|€|\$|£/g;

/** One of each kind, with the mark of its money. Germany takes the details of payout accounts on a bank's page. */
const MARKETS = [
  { country: 'Sweden', mark: 'SEK', tin: '0.50 SEK' },
  { country: 'United Kingdom', mark: '£', tin: '£0.03' },
  { country: 'Germany', mark: '€', tin: '€0.04' },
  { country: 'Brazil', tin: '5 Coins' },
];

/** From the first start of the app to the scanner. */
async function signUp({ app }: SandboxPage, country: string) {
  await press(app, 'Change');
  await sheet(app).getByText(country, { exact: true }).first().click();
  await app.getByRole('radio', { name: /English|Engelska/ }).click();
  await press(app, 'Continue', 'Create account', 'Continue with email');
  await app.getByTestId('onboarding_register_fld_username').fill(newAccount.email);
  await app.getByTestId('onboarding_register_fld_password').fill(newAccount.password);
  await app.getByTestId('onboarding_btn_submit').click();
  await press(app, 'Maybe later');
  await expect(app.getByText('It starts with scanning')).toBeVisible();
  await app.getByTestId('Scanner_tap').click();
  await press(sheet(app, 'Scan all your waste'), 'Close');
  await press(app, 'Exit demo');
  await press(sheet(app, 'Wait, don’t leave!'), 'Exit demo');
}

const phoneOf = (page: Page) => page.frame('sandbox-phone')!;

for (const { country, mark, tin } of MARKETS) {
  test(`a new user in ${country} finds ${mark ? `${mark} and no other` : 'no'} money`, async ({ page, sandbox }) => {
    test.slow();
    const visit = sandboxPage(page);
    const { app } = visit;
    /** On this screen, once it shows what it is about, and on those below it. */
    async function expectOwnMoney(sign: string | RegExp) {
      await expect(app.getByText(sign).filter({ visible: true }).first()).toBeVisible();
      const shown = (await app.locator('body').innerText()).match(MARKS) ?? [];
      expect([...new Set(shown)]).toEqual(mark ? [mark] : []);
    }
    await closeCelebrations(page, app);
    await page.goto('/');
    await signUp(visit, country);
    const user = sandbox.state.users.at(-1)!;

    await test.step('a package keeps its promise', async () => {
      await visit.show(TOMATOES);
      await expect(sheet(app, TOMATOES)).toContainText(tin);
      await expect(sheet(app, TOMATOES)).toBeHidden();
      await press(app, 'Your bag, 1');
      await expectOwnMoney('Today');
      await app.getByTestId('Scanner_tap').click();
      await press(app, 'Drop off', 'Continue');
      await expectOwnMoney('Your Rewards');
      expect(balanceOf(sandbox.state, user)).toMatchObject(mark ? { cash: 0.5, points: 0 } : { cash: 0, points: 5 });
      await press(app.getByRole('main'), 'Close');
    });

    await test.step('home, store and history are of the same market', async () => {
      await expectOwnMoney('Spring clean');
      user.created = inDays(-15); // withdrawals wait for a week
      await phoneOf(page).goto(`${sandbox.url}/app/`);
      await app.getByTestId('Rewards_tap').click();
      await expectOwnMoney('A cinnamon bun, on the house');
      await tab(app, 'Brands').click();
      await press(app, /^Tuvan/);
      await expect(sheet(app)).toContainText(`Up to ${tin} per recycled package.`);
      await page.keyboard.press('Escape');
      if (mark) {
        await tab(app, 'Money').click();
        await expectOwnMoney('Turn Coins into money');
        await tab(app, 'Transfer').click();
        await expectOwnMoney(/account/i);
      } else {
        await expect(tab(app, /Money|Transfer|Donate|Cashback/)).toHaveCount(0);
      }
      await openLink(phoneOf(page), 'history');
      await expectOwnMoney('Dropped off');
    });
  });
}

test.describe('abroad', () => {
  const PARIS = { latitude: 48.856613, longitude: 2.352222 };
  test.use({ locale: 'en-SE', permissions: ['geolocation'], geolocation: PARIS });

  test('who moves to another country is offered and promised what that has', async ({ page, sandbox }) => {
    sandbox.steer.fillBag(demoUser);
    const release = sandbox.hold({ on: 'PATCH /users/appData', times: 1 });
    await signIn(page);
    await press(page, 'Yes, change country', 'Your bag, 6');
    release();
    // At home, two of these four bring money.
    await expect(page.getByText('5 Coins, 10 XP')).toHaveCount(4);

    await page.getByTestId('Home_tap').click();
    await expect(page.getByText('Explore our rewards').locator('..')).toContainText('Save money with coupons');

    await page.getByTestId('Rewards_tap').click();
    await tab(page, 'Brands').click();
    await press(page, /^Tuvan/);
    await expect(sheet(page)).toContainText('1 coupon available');
    await expect(sheet(page)).not.toContainText('cashback');
  });
});
