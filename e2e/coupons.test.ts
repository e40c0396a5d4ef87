import type { Page } from '@playwright/test';
import { balanceOf } from '#sandbox/ledger';
import { linkTo } from '#sandbox/seed/gifts';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { answer, button } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { signIn, skipFirstRun, sendLogin } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

const coinsOf = ({ state }: RunningSandbox) => balanceOf(state, demoUser).points;
const figure = (page: Page, coins: number) =>
  page.getByText(String(coins), { exact: true }).filter({ visible: true }).first();

async function openTab(page: Page, name: string) {
  await signIn(page);
  await page.getByTestId('Rewards_tap').click();
  await page.getByRole('tab', { name }).click();
}

test('a coupon is activated, shows its code and is marked as used; another is shared', async ({ page, sandbox }) => {
  test.slow();
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  const coins = coinsOf(sandbox);
  await openTab(page, 'Coupons');
  await button(page, 'A cinnamon bun, on the house, 60 Coins').click();
  await expect(page.getByText('All Degboden bakeries')).toBeVisible();
  await expectAccessible(page);

  await button(page, /Activate voucher/).click();
  await answer(page, 'Cancel');

  // A failing service is told by one sheet, before the question and after it.
  const sheets = page.getByRole('dialog', { includeHidden: true });
  for (const [on, words] of [
    ['POST /vouchers/validate/:id', /working on the app/],
    ['POST /vouchers/redeem', /may have gone through/],
  ] as const) {
    sandbox.steer.disturb({ on, status: 500, times: 1 });
    await button(page, /Activate voucher/).click();
    if (on === 'POST /vouchers/redeem') await answer(page, 'ACTIVATE');
    await expect(sheets).toHaveText([words]);
    await button(page, 'Close').click();
    await expect(sheets).toHaveCount(0);
  }

  await button(page, /Activate voucher/).dblclick();
  await answer(page, 'ACTIVATE');
  await expect(page.getByText(/^952( \d{3}){3}$/)).toBeVisible();
  await expect(page.getByRole('alertdialog')).toBeHidden();
  expect(coinsOf(sandbox)).toBe(coins - 60);
  await expectAccessible(page);

  await button(page, 'Mark coupon as used').click();
  await answer(page, 'Mark as used');
  await expect(figure(page, coins - 60)).toBeVisible();
  await expect.poll(() => sandbox.state.redeems.at(-1)).toMatchObject({ couponId: 'bun', isUsed: true });
  await expect(button(page, /Activate voucher/), 'nobody comes back to what they have done').toBeHidden();

  await openLink(page, 'coupon?id=oat');
  await button(page, /Activate voucher/).click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  sandbox.state.redeems.push({ ...sandbox.state.redeems.at(-1)!, couponId: 'oat' }); // on another phone
  await answer(page, 'ACTIVATE');
  await expect(page.getByRole('dialog', { name: 'Not so soon' })).toContainText('You can have it again');
  await button(page, 'Try another voucher').click();
  await expect(button(page, /^A cinnamon bun, on the house, Redeemed, Available again/)).toBeAttached();

  await openLink(page, 'coupon?id=ice-cream');
  await button(page, /Print\/Share Coupon/).click();
  await answer(page, 'Share voucher');
  await expect(button(page, 'Copy')).toBeInViewport();
  await button(page, 'Copy').click();
  await expect(page.getByText('URL copied to clipboard')).toBeVisible();
  await expectAccessible(page);
  await page.getByRole('alert').getByRole('button', { name: 'Close' }).click();
  const shared = await page.request.get(await page.evaluate(() => navigator.clipboard.readText()));
  expect(await shared.text()).toContain(sandbox.state.redeems.at(-1)!.code);

  const sheet = page.getByRole('dialog', { name: 'Here’s the voucher.' });
  await page.goBack();
  await answer(page, 'Go back');
  await sheet.getByRole('button', { name: 'Close' }).click();
  await answer(page, 'Done');
  await expect(sheet).toBeHidden();
  await expect(figure(page, coins - 100)).toBeVisible();
});

test('who leaves too early is led back to the link and to the code', async ({ page, sandbox }) => {
  await signIn(page);
  for (const [coupon, name, on, action, yes, found] of [
    ['ice-cream', 'A second scoop for free', 'POST /vouchers/url/', /Print\/Share Coupon/, 'Share voucher', 'Copy'],
    ['pesto', 'Three jars', 'POST /vouchers/redeem', /Activate voucher/, 'ACTIVATE', 'Mark coupon as used'],
  ] as const) {
    await openLink(page, `coupon?id=${coupon}`);
    const release = sandbox.hold({ on, times: 1 });
    await button(page, action).click();
    await answer(page, yes);
    await page.getByTestId('Home_tap').click();
    release();
    await page.getByRole('alert').getByRole('link', { name }).click();
    await expect(button(page, found)).toBeInViewport();
    await expectAccessible(page);
    if (found !== 'Copy') continue;
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    await answer(page, 'Done');
  }
});

test('too few Coins and sold out say so, and a slow money voucher that the browser repeats is paid once', async ({
  page,
  sandbox,
}) => {
  test.slow();
  const coins = coinsOf(sandbox);
  await signIn(page);
  await openLink(page, 'coupon?id=tent');
  await expect(page.getByText(`You need ${2500 - coins}p to redeem this coupon.`)).toBeVisible();
  await expect(button(page, /Activate voucher/)).toBeDisabled();

  await openLink(page, 'coupon?id=pesto');
  await button(page, /Activate voucher/).click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  sandbox.state.coupons.find(({ id }) => id === 'pesto')!.stock = 0;
  await answer(page, 'ACTIVATE');
  await expect(page.getByRole('dialog', { name: 'Sold out' })).toContainText('Somebody has just taken the last one.');
  await button(page, 'Try another voucher').click();

  await page.getByRole('tab', { name: 'Money' }).click();
  await button(page, '1 SEK, 100 Coins').click();
  await expect(page.getByText('1 SEK', { exact: true }).last(), 'the page says it too').toBeVisible();
  const release = sandbox.hold({
    on: 'POST /vouchers/redeem',
    times: 1,
    afterwards: true,
    drop: true,
    silently: true,
  });
  await button(page, /Redeem money voucher/).click();
  await expect(page.getByRole('alertdialog')).toContainText(
    '1 SEK will be added to your Mazurel account and 100 Coins',
  );
  await answer(page, 'Confirm');
  await expect(button(page, /Redeem money voucher/)).toBeDisabled();
  release();
  await expect(page.getByText('1 SEK added to your Mazurel account.')).toBeVisible({ timeout: 15_000 });
  await expect(figure(page, coins - 100)).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Money' })).toBeVisible();
  expect(coinsOf(sandbox)).toBe(coins - 100);
});

test('a gift waits for the login and opens once, however often it is tapped', async ({ page, sandbox }) => {
  test.slow();
  const coins = coinsOf(sandbox);
  const gift = page.getByRole('dialog', { name: 'Gift' });
  await skipFirstRun(page);
  await page.goto(`/app/#${linkTo({ code: 'JACKPOT' })}`);
  await expect(page.getByText('Did you tap a gift link?')).toBeVisible();
  await sendLogin(page);
  await expect(gift).toContainText('we got a gift for you!', { timeout: 15_000 });
  await expectAccessible(page);

  const release = sandbox.hold({ on: 'POST /promotion/redeem', times: 1 });
  await button(page, /Tap the gift box/).dblclick();
  release();
  await expect(gift).toContainText('You just got 25 SEK and 3000 Coins!');
  await gift.getByRole('button', { name: 'Close' }).click();
  await page.getByTestId('Rewards_tap').click();
  await expect(
    page.getByText(new RegExp(`^${String(coins + 3000).replace(/\d{3}$/, '\\D?$&')}$`)).first(),
  ).toBeVisible();

  await openLink(page, linkTo({ code: 'JACKPOT' }));
  await expect(gift).toContainText('Already opened');
  await page.goBack();
  await expect(gift).toBeHidden();
  await openLink(page, linkTo({ code: 'LASTYEAR' }));
  await expect(gift).toContainText('This gift has expired.');
});
