import type { Page } from '@playwright/test';
import { currentLevel } from '#sandbox/grpc/announcements';
import { inDays } from '#sandbox/days';
import { balanceOf } from '#sandbox/ledger';
import { linkTo } from '#sandbox/seed/gifts';
import { packages } from '#sandbox/seed/packages';
import { test } from './support/camera';
import { answer, button, closeSheet, heading, press, sheet, tab, textBox } from './support/controls';
import { expectBalance } from './support/expectBalance';
import { readHistoryRows } from './support/historyRows';
import { createAccountForDemo, newAccount, scanAndFindStation } from './support/newUser';
import { openSettings } from './support/openSettings';
import { readSnapshot } from './support/readSnapshot';
import { scanPackages } from './support/scanPackages';
import { openLink } from './support/simulate';
import { expect } from './support/test';

/** With the demo's bottle they are worth the first level, but only once they are dropped off. */
const NAMES = ['Oat drink, 1 l', 'Strawberry yoghurt, 500 g', 'Crushed tomatoes, 400 g'];

const DROPPED_OFF = [
  'Oat drink, 1 l | Dropped off | 10 | 5 | ~14',
  'Strawberry yoghurt, 500 g | Dropped off | 10 | 5 | ~27',
  'Crushed tomatoes, 400 g | Dropped off | 10 | 0.50 SEK | ~118',
  'Demo bottle | Dropped off | 5 | 1 | ~36',
];
const PHONE = '+46701740699';

test.use({
  camera: { sees: [packages.filter(({ name }) => NAMES.includes(name)).map(({ code }) => ({ text: code }))] },
  geolocation: { latitude: 59.3343, longitude: 18.0625 },
  locale: 'en-SE',
});

/** A figure, whatever stands between its thousands. */
const figure = (page: Page, amount: number) =>
  page
    .getByText(new RegExp(`^${String(amount).replace(/\B\d{3}$/, '\\D?$&')}$`))
    .filter({ visible: true })
    .first();

const closeScreen = (page: Page) => press(page.getByRole('main'), 'Close');

test('one life in the app, in which the screens always tell what the ledger holds', async ({ page, sandbox }) => {
  test.slow();
  page.setDefaultTimeout(25_000);
  const { state } = sandbox;
  const rewards = page.getByText('Your Rewards').locator('..');
  await test.step('register', () => createAccountForDemo(page));
  const user = state.users.find(({ email }) => email === newAccount.email)!;
  const isOwn = ({ owner }: { owner: number }) => owner === user.id;

  async function expectOwned(owned: Partial<ReturnType<typeof balanceOf>>) {
    await expect.poll(() => balanceOf(state, user)).toMatchObject(owned);
    await expectBalance(page, sandbox, user);
  }

  await test.step('the demo pays for its bottle', async () => {
    await closeSheet(page, 'Scan all your waste');
    await scanAndFindStation(page);
    await press(page, 'Drop off here');
    await expect(rewards).toHaveText(/Your Rewards51$/); // XP, Coins
    await expectOwned({ xp: 7, points: 1, cash: 0 });
    await closeScreen(page);
  });

  await test.step('scans bring XP, and nothing else yet', async () => {
    await scanPackages(page, NAMES);
    // A slow phone may see a package twice, which earns XP and no more.
    const { length } = state.scans.filter(isOwn);
    const xp = 7 + 2 * length;
    await expect(button(page, `Your bag, ${length}`)).toBeVisible();
    await expect(button(page, `Level 0, ${40 - xp} XP to level 1`)).toBeVisible();
    await expectOwned({ xp, points: 1, cash: 0 });
  });

  await test.step('the drop-off pays, and lifts the user to the first level', async () => {
    // The card is closed as soon as it is in the way, so the page itself looks out for it.
    const levelCard = page.waitForFunction(() => document.body.textContent.includes('You reached level'), null, {
      timeout: 90_000,
    });
    const before = balanceOf(state, user).xp;
    await press(page, 'Drop off', 'Continue');
    await Promise.all([levelCard, rewards.waitFor()]);
    await expect(rewards).toContainText(`Your Rewards${balanceOf(state, user).xp - before}100.50 SEK`); // XP, Coins, cash
    await expectOwned({ points: 11, cash: 0.5 });
    await closeScreen(page);
    await expect(button(page, 'No pending rewards')).toBeVisible();
    await expect(page.getByRole('main')).toContainText('110.50 SEK'); // Coins, cash
    await page.getByTestId('Scanner_tap').click();
    await expect(button(page, new RegExp(`^Level ${currentLevel(state, user)},`))).toBeVisible();
    await expect(button(page, 'Your bag, 0')).toBeVisible();
  });

  await test.step('a gift pays for a coupon', async () => {
    await openLink(page, linkTo({ code: 'JACKPOT' }));
    await press(page, /Tap the gift box/);
    await expect(sheet(page, 'Gift')).toContainText('You just got 25 SEK and 3000 Coins!');
    await press(sheet(page, 'Gift'), 'Close');
    await expectOwned({ points: 3011, cash: 25.5 });
    await page.getByTestId('Rewards_tap').click();
    await tab(page, 'Coupons').click();
    await press(page, /^A cinnamon bun, on the house, 60 Coins/, /Activate voucher/);
    await answer(page, 'ACTIVATE');
    await press(page, /Mark coupon as used/);
    await answer(page, 'Mark as used');
    await expectOwned({ points: 2951, cash: 25.5 });
    await expect(figure(page, 2951)).toBeVisible();
  });

  await test.step('two weeks later phone and e-mail are verified, as money needs it', async () => {
    async function typeCode(sentTo: string) {
      const code = () => state.messages.findLast(({ to }) => to === sentTo)?.code;
      await expect.poll(code).toBeDefined();
      await textBox(page, 'Digit 1 of 4').fill(code()!);
    }
    user.created = inDays(-15); // a new account has to wait
    await page.reload();
    await openSettings(page);
    await press(page, 'Phone Not verified');
    await textBox(page, 'Phone number').fill(PHONE);
    await press(page, 'Verify phone number');
    await typeCode(PHONE);
    await press(page, 'Submit');
    await button(page.getByRole('alert').filter({ hasText: 'Phone number verified' }), 'Close').click();

    await openSettings(page);
    await press(page, 'Email Not verified', 'Verify email', 'Enter code manually');
    await typeCode(user.email);
    await press(page, 'Continue');
    await button(page.getByRole('alert').filter({ hasText: 'Email address verified' }), 'Close').click();
  });

  await test.step('an account is added', async () => {
    await openLink(page, 'rewards');
    await tab(page, 'Transfer').click();
    await press(page, 'Add bank account', 'Manually enter your bank details');
    await textBox(page, 'Account name').fill('Holiday');
    await press(page, /^Country/);
    await page.getByRole('radio', { name: /Sweden/ }).click();
    await press(page, 'Bank', 'Hamnbanken');
    await textBox(page, 'Clearing number').fill('6123');
    await textBox(page, 'Account number').fill('12345');
    await press(page, 'Add bank account', 'Withdraw to this account: Holiday');
  });

  await test.step('a small withdrawal pays the fee', async () => {
    await expect(page.getByText(/^Available balance: .*25\.5/)).toBeVisible();
    await textBox(page, 'Amount').fill('25');
    await press(page, /^Transfer 20/);
    await answer(page, 'Yes');
    await expect(page.getByTestId('Receipt_view_info')).toContainText(/Total \D*20/);
    expect(state.history.at(-1)).toMatchObject({ owner: user.id, to: 'Holiday', fee: 5, paid_out: 20 });
    await expectOwned({ points: 2951, cash: 0.5 });
    await page.getByTestId('receipt_close_btn').click();
    await expect(page.getByText(/^0\.50?\b/).filter({ visible: true })).not.toHaveCount(0);
  });

  await test.step('the history has it all', async () => {
    await openLink(page, 'history');
    await expect
      .poll(async () => (await readHistoryRows(page)).slice(0, 3))
      .toEqual(['Withdrawal | -25 SEK', 'A cinnamon bun, on the house | Coupon | -60', 'Gift | 3000 | 25 SEK']);
    await expect.poll(() => readHistoryRows(page)).toEqual(expect.arrayContaining(DROPPED_OFF));
  });

  await test.step('in Swedish it is the same life, also after a restart', async () => {
    await openSettings(page);
    await press(page, 'Language', /^Language.*English/);
    await sheet(page).getByText('Svenska').click();
    await press(page, 'Save changes', 'Yes');
    await expect.poll(() => user.lang).toBe('sv');
    await expect.poll(async () => (await readSnapshot(page)).appSettings.locale).toBe('sv');
    await page.reload();
    await tab(page, 'Profil').click();
    await openLink(page, 'history');
    await expect(heading(page, 'Historik')).toBeVisible();
    await expect.poll(async () => (await readHistoryRows(page))[0]).toMatch(/^Uttag \| .25/);
    await expectOwned({ points: 2951, cash: 0.5 });
  });

  await test.step('the deleted account leaves nothing, with the service or on the phone', async () => {
    await openSettings(page);
    await press(page, 'Radera mitt konto');
    await page.getByRole('checkbox', { name: 'Annat' }).click();
    await press(page, 'Radera kontot permanent', 'Ja, radera mitt konto');
    await expect(page.getByTestId('BTN_LOGIN').last()).toBeVisible();
    expect(state.users).not.toContain(user);
    expect([...state.history, ...state.redeems, ...state.bankAccounts].filter(isOwn)).toEqual([]);
    await expect
      .poll(async () => JSON.stringify(await readSnapshot(page)))
      .not.toMatch(new RegExp([user.email, PHONE.slice(1), 'Holiday'].join('|')));
  });
});
