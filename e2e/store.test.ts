import type { Locator, Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';
import { button, tab } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { imitateSafari } from './support/imitateSafari';
import { keepScanCardsOpen } from './support/keepScanCardsOpen';
import { DESKTOP, sandboxPage } from './support/sandboxPage';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

async function drag(page: Page, from: Locator, right: number, down: number) {
  await from.hover();
  const { x, y } = (await from.boundingBox())!;
  await page.mouse.move(x + 120, y + 10);
  await page.mouse.down();
  await page.mouse.move(x + 120 + right, y + 10 + down, { steps: 5 });
  await page.mouse.up();
}

async function openStore(page: Page) {
  await signIn(page);
  await page.getByTestId('Rewards_tap').click();
}

test('the store is browsed from explore to a partner and its coupons, and each state says so', async ({
  page,
  sandbox,
}) => {
  test.slow();
  sandbox.state.coupons = sandbox.state.coupons.filter(({ id }) => /bun|beans|coffee|soap|money/.test(id));
  sandbox.state.redeems = sandbox.state.redeems.filter(({ isUsed }) => !isUsed);
  await page.setViewportSize({ width: 390, height: 1300 });
  await imitateSafari(page);
  await openStore(page);
  await expect(button(page, 'A cinnamon bun, on the house, 60 Coins')).toBeVisible();
  await expect(button(page, '5 SEK, 450 Coins, Few left')).toBeAttached();
  await expectAccessible(page);

  // A mouse drags the row, and neither presses its card nor turns the tab.
  const card = button(page, 'A cinnamon bun, on the house, 60 Coins');
  const { x } = (await card.boundingBox())!;
  await drag(page, card, -100, 0);
  expect((await card.boundingBox())!.x).toBeCloseTo(x - 100, 0);
  await expect(tab(page, 'Explore')).toHaveAttribute('aria-selected', 'true');

  await button(page, 'View all: Brands').click();
  await expect(button(page, 'Bladvik')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Filter by rewards').click();
  await page.getByRole('checkbox', { name: 'Vouchers' }).click();
  await expectAccessible(page);
  await button(page, 'Save').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(button(page, 'Rostverk')).toBeVisible();
  await expect(button(page, 'Bladvik')).toBeHidden();

  await button(page, 'Rostverk').click();
  await expect(page.getByRole('dialog', { name: 'Rostverk' })).toContainText('3 Coins per recycled package.');
  await expectAccessible(page);
  await drag(page, button(page, '2 coupons available'), 0, 40);
  await expect(page.getByRole('dialog', { name: 'Rostverk' })).toBeVisible();
  await button(page, '2 coupons available').click();
  await expect(tab(page, 'Coupons')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText('Active vouchers')).toBeVisible();
  await expect(button(page, /^A coffee in your own cup, Redeemed, Available again: /)).toBeVisible();
  await expect(button(page, 'A free refill of hand soap, Sold out')).toBeVisible();
  await expectAccessible(page);

  await tab(page, 'Money').click();
  await expect(button(page, '50 SEK, Sold out')).toBeVisible();
  await expectAccessible(page);
});

test('a list stays where it is while one of its offers is open', async ({ page }) => {
  await openStore(page);
  await tab(page, 'Coupons').click();
  const beans = button(page, /^20 % off a bag of beans/);
  await beans.scrollIntoViewIfNeeded();
  const place = await beans.boundingBox();
  await beans.click();
  await expect(page.getByText('Active vouchers'), 'the list is covered').toBeHidden();
  await page.goBack();
  await expect.poll(() => beans.boundingBox()).toEqual(place);
});

for (const [shape, atLoad, now] of [
  ['a low window', [320, 460], [320, 460]],
  ['a phone that was turned', [390, 844], [844, 390]],
] as const) {
  test(`the tiles of ${shape} lie side by side, as wide as the app`, async ({ page }) => {
    await page.setViewportSize({ width: atLoad[0], height: atLoad[1] });
    await signIn(page);
    await page.setViewportSize({ width: now[0], height: now[1] });
    await page.getByTestId('Rewards_tap').click();
    await tab(page, 'Money').click();
    const boxOf = async (name: RegExp) => (await button(page, name).boundingBox())!;
    const [left, right] = [await boxOf(/^1 SEK/), await boxOf(/^2 SEK/)];
    expect(right.x).toBeGreaterThan(left.x + left.width);
    expect(now[0] - right.x - right.width).toBeCloseTo(left.x, 0);
  });
}

test('an empty store leads on, and a new account hears why money has to wait', async ({ page, sandbox }) => {
  sandbox.state.coupons = sandbox.state.coupons.filter(({ method }) => method === 'money');
  sandbox.state.redeems = [];
  sandbox.state.users.find(({ id }) => id === demoUser.id)!.created = new Date().toISOString();
  await openStore(page);
  await tab(page, 'Coupons').click();
  await button(page, 'Explore other rewards').click();
  await button(page, 'View all: Money').click();
  await expect(tab(page, 'Transfer')).toBeHidden();
  await button(page, 'Read more').click();
  await expect(page.getByRole('dialog', { name: 'First week is a bit special' })).toBeVisible();
});

test('the card of a partner’s package suggests its coupon', async ({ page }) => {
  await page.setViewportSize(DESKTOP);
  const { openSignedIn, show, sheet } = sandboxPage(page);
  await keepScanCardsOpen(page);
  await openSignedIn();
  await show('Strawberry yoghurt, 500 g');
  await expect(sheet('Strawberry yoghurt')).toContainText('30 % off any oat drink', { timeout: 20_000 });
  await expect(sheet('Strawberry yoghurt').locator('img[src$="brand-havrik.png"]').first()).toBeAttached();
});

test('a link opens its coupon', async ({ page }) => {
  await page.setViewportSize(DESKTOP);
  const { openSignedIn, show, app } = sandboxPage(page);
  await openSignedIn();
  await show('Open: A coupon');
  await expect(app.getByText('Still warm if you come before nine.')).toBeVisible({ timeout: 15_000 });
});

test('a link opens its charity before the list is known, and again from there', async ({ page }) => {
  await signIn(page);
  for (let times = 0; times < 2; times++) {
    await openLink(page, 'donate-money?email=old-woods@example.org');
    await expect(page.getByRole('textbox', { name: 'Amount' })).toBeVisible();
    await button(page, 'Previous').click();
    await expect(button(page, 'Old Woods Trust')).toBeVisible();
  }
});
