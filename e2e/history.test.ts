import type { Page } from '@playwright/test';
import { bookEntries, newEntry } from '#sandbox/ledger';
import { addToBag, dropOff } from '#sandbox/recycling';
import { redeemCoupon } from '#sandbox/redeeming';
import { demoUser, friendUser, veteranUser, type User } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { answer, button } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { historyRows, readHistoryRows } from './support/historyRows';
import { imitateSafari } from './support/imitateSafari';
import { openByCampaign } from './support/openByCampaign';
import { signIn } from './support/signIn';
import { openLink } from './support/simulate';
import { expect, test } from './support/test';

test.use({ locale: 'en-SE', permissions: ['geolocation'], geolocation: { latitude: 59.3343, longitude: 18.0625 } });

const OAT_DRINK = '9520001100215';

const shown = (page: Page, text: string | RegExp) => page.getByText(text, { exact: true }).filter({ visible: true });
/** The line of a figure, by its title. */
const figure = (page: Page, title: string) => shown(page, title).first().locator('..');

async function impressions(page: Page, origin: string) {
  const calls = await page.evaluate(() => standIns!.productAnalytics!.recorded.map((call) => JSON.stringify(call)));
  return calls.filter((call) => call.includes('"Brand impression"') && call.includes(`"origin":"${origin}"`)).length;
}

function recycle(sandbox: RunningSandbox, user: User, packages: number) {
  const scans = addToBag(sandbox, user, Array(packages).fill({ code: OAT_DRINK }));
  const station = sandbox.state.stations.find(({ data }) => data.public && data.type_id.includes('paper'))!;
  dropOff(
    sandbox,
    user,
    scans.map(({ id }) => id),
    station._id,
  );
}

async function drag({ mouse }: Page, from: [number, number], to: [number, number]) {
  await mouse.move(...from);
  await mouse.down();
  await mouse.move(...to, { steps: 10 });
  await mouse.up();
}

async function openProfile(page: Page, user: User) {
  await signIn(page, user);
  await page.getByTestId('Profile_tap').click();
}

test('a drop-off, a coupon and a transfer go from their screens to the top of the history', async ({
  page,
  sandbox,
}) => {
  test.slow();
  addToBag(
    sandbox,
    sandbox.state.users.find(({ id }) => id === demoUser.id)!,
    [{ code: OAT_DRINK }],
  );
  await openProfile(page, demoUser);
  const counts = () =>
    Promise.all(
      ['Dropped off waste', 'Number of waste drop-offs', 'Coupons used'].map(async (title) =>
        Number((await figure(page, title).innerText()).replace(title, '')),
      ),
    );
  await expect.poll(counts).not.toContain(0);
  const before = await counts();

  await openLink(page, 'recycling-bag');
  await button(page, 'Unlock rewards').click();
  await button(page, 'Continue').click();
  await expect(shown(page, 'Your Rewards')).toBeVisible({ timeout: 20_000 });

  await openLink(page, 'coupon?id=bun');
  await page.getByRole('button', { name: 'Activate voucher' }).click();
  await answer(page, 'ACTIVATE');
  await expect(page.getByText(/^952( \d{3}){3}$/)).toBeVisible();

  await openByCampaign(page, sandbox, 'TransfersCoins');
  await page.getByRole('button', { name: /^Recipient, / }).click();
  await page.getByRole('textbox', { name: 'Recipient' }).fill(friendUser.email);
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: /^Friendly Neighbour/ }).click();
  await page.getByRole('textbox', { name: 'Amount' }).fill('7');
  await button(page, 'Send').click();
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await expect(page.getByTestId('Receipt_view_info')).toBeVisible();

  await openLink(page, 'history');
  await expect
    .poll(async () => (await readHistoryRows(page)).slice(0, 3))
    .toEqual([
      'Transfer | To: Friendly Neighbour | -7',
      'A cinnamon bun, on the house | Coupon | -60',
      'Oat drink, 1 l | Dropped off | 10 | 5 | ~14',
    ]);
  await page.getByTestId('Profile_tap').click();
  await expect.poll(counts).toEqual(before.map((count) => count + 1));
});

test('the profile goes from empty to its top stats, and the history and the charts count along', async ({
  page,
  sandbox,
}) => {
  sandbox.state.history = [];
  await openProfile(page, friendUser);
  await expect(shown(page, 'Recycle some packages to unlock your statistics.')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'History').click();
  await expect(shown(page, 'Nothing to see here')).toBeVisible();

  recycle(sandbox, friendUser, 50);
  const coupon = sandbox.state.coupons.find(({ id }) => id === 'bun')!;
  redeemCoupon(sandbox, friendUser, coupon);
  bookEntries(sandbox, newEntry(friendUser.id, 'transfers', { points: -7, from: friendUser.fullname, to: 'Robin' }));
  await page.reload();
  await page.getByTestId('Profile_tap').click();
  await expect(figure(page, 'Dropped off waste')).toHaveText('Dropped off waste50');
  await expect(figure(page, 'CO2 savings')).toContainText('~700 g');
  await expect(figure(page, 'Coupons used')).toHaveText('Coupons used1');
  await expect(shown(page, 'Recycle 50+ packages to unlock your top stats')).toBeVisible();
  await expect(button(page, 'First drop-off')).toBeVisible();
  await expectAccessible(page);

  await button(page, 'History').click();
  await expect
    .poll(async () => (await readHistoryRows(page)).filter((row) => !row.includes('| Challenge |')).slice(0, 3))
    .toEqual([
      'Transfer | To: Robin | -7',
      `${coupon.title} | Coupon | -${coupon.points}`,
      'Oat drink, 1 l | Dropped off | 10 | 5 | ~14',
    ]);
  await expectAccessible(page);

  recycle(sandbox, friendUser, 1);
  await page.reload();
  await page.getByTestId('Profile_tap').click();
  await expect(figure(page, 'Number of waste drop-offs')).toHaveText(/2$/);
  const brand = figure(page, 'Top sorted brand');
  await expect(brand).toContainText('Havrik');
  for (const times of [1, 2]) {
    await brand.evaluate((row) => row.scrollIntoView({ block: 'center' }));
    await expect.poll(() => impressions(page, 'personal impact')).toBe(times);
    await button(page, 'Global impact').evaluate((end) => end.scrollIntoView());
    // The row looks for itself ten times a second.
    await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 300)));
  }

  await button(page, 'Global impact').click();
  await expect(page.getByText(/^Global recycling stats/)).toBeVisible();
  await expect(figure(page, 'Total')).toHaveText('Total51');
  await expectAccessible(page);
});

test('on the first of March the charts show February, with bars as high as their figures', async ({
  page,
  sandbox,
}) => {
  const dropOffs = (date: string, length: number) =>
    Array.from({ length }, () => newEntry(demoUser.id, 'scans', { date, scan_code: OAT_DRINK, receipt_id: date }));
  sandbox.state.history = [...dropOffs('2026-01-15T12:00:00Z', 10), ...dropOffs('2026-02-15T12:00:00Z', 40)];
  await openProfile(page, demoUser);
  const now = new Date(2026, 2, 1, 12);
  await page.clock.setSystemTime(now);
  await page.route('**/api/**', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replace(/(?<="serverDateTime":")[^"]+/, now.toISOString());
    await route.fulfill({ response, body });
  });
  await button(page, 'Global impact').click();

  await expect(shown(page, 'Global recycling stats for February')).toBeVisible();
  const bars = page.getByRole('img', { name: /January: 10; February: 40$/ }).locator('path');
  await expect(bars).toHaveCount(5);
  const heights = await bars.evaluateAll((all) =>
    all.map((bar) => Math.round((bar as SVGPathElement).getBBox().height)),
  );
  expect(heights).toEqual([0, 0, 0, 48, 190]);
  await expect(shown(page, '1.3Kg')).toHaveCount(2);

  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 150);
    expect(await impressions(page, 'impact')).toBe(1);
  }).toPass({ intervals: [100], timeout: 20_000 });
});

test('the history pages to its end, and the tabs begin with this year whatever was looked at before', async ({
  page,
  sandbox,
}) => {
  const year = new Date().getFullYear();
  const missions = (count: number, dateOf: (index: number) => Date) =>
    Array.from({ length: count }, (_, index) =>
      newEntry(veteranUser.id, 'mission', { mission_counter: index + 1, date: dateOf(index).toISOString() }),
    );
  sandbox.state.history.push(...missions(45, (index) => new Date(2021, 2, index + 1)));
  // On New Year's Day, too, this year's list is longer than the screen.
  sandbox.state.history.push(...missions(20, () => new Date()));
  bookEntries(sandbox, newEntry(veteranUser.id, 'redeems', { cash: -10.5 }));
  bookEntries(sandbox, newEntry(veteranUser.id, 'receipts', { cash: 4, status: 'PENDING' }));
  await imitateSafari(page);
  await openProfile(page, veteranUser);
  await button(page, 'History').click();
  await expect(page.getByRole('heading', { name: 'Completed' })).toBeVisible();

  await button(page, String(year)).click();
  await page.getByRole('dialog').getByText('2021').click();
  await expect(shown(page, 'Completed Mission 45')).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(shown(page, 'Completed Mission 1')).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [50] });

  const nextPages: string[] = [];
  page.on(
    'request',
    (request) => /history\?.*page=.*year=(?!2021)/.test(request.url()) && nextPages.push(request.url()),
  );
  await openByCampaign(page, sandbox, 'HISTORY_DASHBOARD');
  await expect.poll(async () => (await readHistoryRows(page))[0]).toBe('Withdrawal | -10.50 SEK');
  await expectAccessible(page);
  bookEntries(sandbox, newEntry(veteranUser.id, 'gift_reward', { points: 3 }));
  await drag(page, [200, 200], [140, 500]);
  await expect.poll(async () => (await readHistoryRows(page))[0]).toBe('Gift | 3');
  expect(nextPages, 'nobody has scrolled').toEqual([]);

  await drag(page, [300, 300], [100, 300]);
  await expect(page.getByRole('tab', { name: 'Pending' })).toHaveAttribute('aria-selected', 'true');
  const receipt = historyRows(page).filter({ hasText: 'Receipt4 SEK' });
  await expect(receipt).toBeInViewport();
  await expect(page.locator('[role=group]', { has: receipt })).toHaveCSS('scroll-snap-type', 'x mandatory');
  await page.getByRole('tab', { name: 'Summary' }).click();
  await expect(figure(page, 'Redeemed money vouchers')).toContainText('225.5 SEK');
  await expect(button(page, String(year))).toBeHidden();
  await expectAccessible(page);

  await openByCampaign(page, sandbox, 'DashboardStatistics');
  await expect(shown(page, 'Minutes of hair-drying')).toBeVisible();
  await expectAccessible(page);
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await button(page, 'Share').click();
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toMatch(/^Hurrraaay! I've recycled [1-9]\d* packages .* to [1-9]\d* grams/);
});
