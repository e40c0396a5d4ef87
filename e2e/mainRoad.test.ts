import type { Page, Route } from '@playwright/test';
import { createGate } from '#sandbox/createGate';
import { updateStreams } from '#sandbox/grpc/updateStreams';
import { demoUser, friendUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { test } from './support/camera';
import { button, sheet } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { expectBalance } from './support/expectBalance';
import { expectStreams } from './support/expectStreams';
import { keepScanCardsOpen } from './support/keepScanCardsOpen';
import { readSnapshot } from './support/readSnapshot';
import { scanPackages } from './support/scanPackages';
import { sendLogin, signInByHand, skipFirstRun } from './support/signIn';
import { expect } from './support/test';

const STOCKHOLM = { latitude: 59.3343, longitude: 18.0625 };
const LAPLAND = { latitude: 68.3495, longitude: 18.8312 };
const OSLO = { latitude: 59.9115, longitude: 10.7579 };

/** How far the search for the nearest station looks, in kilometres. The map looks further. */
const SEARCH_RADIUS = 0.5;

test.use({ camera: { sees: [[{ text: '9520001100215' }, { text: '9520001300233' }]] }, geolocation: STOCKHOLM });

test.beforeEach(({ page }) => keepScanCardsOpen(page));

/** What the card and the bag tell of each package. */
const PACKAGES = {
  'Oat drink, 1 l': { card: ['Carton', '~14g CO₂', '5 Coins'], row: 'Carton · ~14g CO2', worth: '5 Coins, 10 XP' },
  'Crushed tomatoes, 400 g': {
    card: ['Metal', '~118g CO₂', '0.50 SEK'],
    row: 'Metal · ~118g CO2',
    worth: '0.50 SEK, 10 XP',
  },
};
type PackageName = keyof typeof PACKAGES;
const NAMES = Object.keys(PACKAGES) as PackageName[];

const welcome = (page: Page) => page.getByText('Get rewarded for sorting your waste');
const bag = (page: Page, amount: number) => button(page, `Your bag, ${amount}`);

const marker = (page: Page, name: string | RegExp) => button(page, name).locator('svg').first();

/** Several stations at one place on the map, drawn as their number. */
const cluster = (page: Page) => page.getByRole('button', { name: /^\d+$/ });

async function dragMap({ mouse }: Page, from: number, to: number) {
  await mouse.move(195, from);
  await mouse.down();
  await mouse.move(195, to, { steps: 10 });
  await mouse.up();
}

const scanBoth = (page: Page) =>
  scanPackages(page, NAMES, async (card, name) => {
    for (const text of PACKAGES[name].card) await expect(card).toContainText(text);
  });

/** The receipt tells what the service has paid, and the balance follows. */
async function expectReceipt(page: Page, sandbox: RunningSandbox) {
  const rewards = page.getByText('Your Rewards').locator('..');
  await expect(rewards).toBeVisible({ timeout: 15_000 });
  const dropOffs = sandbox.state.history.filter(({ owner, receipt_id }) => owner === demoUser.id && receipt_id);
  const paid = dropOffs.filter(({ receipt_id }) => receipt_id === dropOffs.at(-1)!.receipt_id);
  expect(paid.map(({ scan }) => (scan as { name: string }).name).sort()).toEqual([...NAMES].sort());

  const sum = (amount: 'xp' | 'points' | 'cash' | 'co2') => paid.reduce((total, entry) => total + entry[amount], 0);
  const tickets = 1; // for the oat drink
  await expect(rewards).toHaveText(
    `Your Rewards${sum('xp')}${sum('points')}${sum('cash').toFixed(2)} SEK${tickets}${sum('co2')}g`,
  );
  await expectBalance(page, sandbox);
}

test('two packages on their way from the kitchen to the balance', async ({ page, sandbox }) => {
  test.slow();
  const context = page.context();

  await test.step('a first start asks for country and language, and lets the user in', async () => {
    await page.goto('/app/');
    await expect(button(page, 'Change')).toBeVisible();
    await expectAccessible(page);
    await button(page, 'Change').click();
    await expect(button(page, 'Sweden').first()).toBeVisible();
    await expectAccessible(page);
    await button(page, 'Sweden').first().click();
    await button(page, 'Continue').click();
    await expect(welcome(page)).toBeVisible();
    await expectAccessible(page);
    await sendLogin(page, { ...demoUser, password: 'recycle2' });
    await expect(page.getByRole('alert')).toHaveText('Please double-check email and password');
    await expectAccessible(page);
    await page.getByTestId('fld-password').fill(demoUser.password);
    await page.getByTestId('btn-login').click();
  });

  await test.step('the scanner shows the card of each package', () => scanBoth(page));

  await test.step('the bag has both under today, with pictures and rewards', async () => {
    await bag(page, 2).click();
    await expect(page.getByRole('heading', { name: 'Today' })).toBeVisible();
    for (const name of NAMES) {
      const { row, worth } = PACKAGES[name];
      const picture = button(page, `${name} ${row}`).locator('img');
      await expect.poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);
      await expect(page.getByText(worth)).toBeVisible();
    }
    await expect(page.getByText('Pending rewards').first().locator('..')).toContainText('20510.50 SEK'); // XP, Coins, a ticket, cash
    await expectAccessible(page);
    await button(page, /^Oat drink, 1 l/).click();
    await expect(sheet(page, NAMES[0])).toContainText('5 Coins');
    await expectAccessible(page);
    await page.keyboard.press('Escape');
  });

  await test.step('far from any station the drop-off says so', async () => {
    await context.setGeolocation(LAPLAND);
    await page.waitForTimeout(4000); // a position is good for so long
    await button(page, 'Unlock rewards').click();
    await expect(sheet(page, 'No drop-off location found.')).toBeVisible();
    await expectAccessible(page);
  });

  await test.step('in town it finds the nearest one, and the map shows more', async () => {
    await context.setGeolocation(STOCKHOLM);
    await sheet(page, 'No drop-off location found.').getByRole('button', { name: 'Search again' }).click();
    await expect(sheet(page, 'Ready to Drop off your waste?')).toContainText('Drottninggatan recycling');
    await expectAccessible(page);
  });

  await test.step('the map shows the user and the stations, and finds more wherever it is moved', async () => {
    sandbox.steer.openStations({ lat: STOCKHOLM.latitude - 0.02, lng: STOCKHOLM.longitude });
    await button(page, 'Explore the map').click();
    await expect(page.getByTestId('user-place')).toBeVisible();
    await expect(marker(page, 'Bins at home')).toBeVisible();
    await expectAccessible(page);
    await page.mouse.move(195, 420);
    await page.mouse.wheel(0, 400);
    await expect(cluster(page)).not.toHaveCount(0);
    await dragMap(page, 650, 250);
    await expect(marker(page, /^Green Street/)).toBeVisible();
    await dragMap(page, 250, 650);
    await expect(cluster(page)).not.toHaveCount(0);
    await button(page, 'Previous').click();
    await button(page, 'Unlock rewards').click();
  });

  await test.step('the receipt adds up to what the service has paid', async () => {
    await button(page, 'Continue').click();
    await expectReceipt(page, sandbox);
    await expectAccessible(page);
    await page.getByRole('main').getByRole('button', { name: 'Close' }).click();
  });

  await test.step('a reload loses nothing, and the bag is empty', async () => {
    await page.reload();
    await expect(bag(page, 0)).toBeVisible();
    await expectAccessible(page);
    await expectBalance(page, sandbox);
  });

  await test.step('without a network the app says so, and goes on when it returns', async () => {
    const notice = page.getByText('Please check your internet connection');
    await context.setOffline(true);
    await expect(notice).toBeVisible();
    await expectAccessible(page);
    await context.setOffline(false);
    await expect(notice).toBeHidden();
    await expectStreams(sandbox, 1);
  });

  await test.step('who logs out leaves nothing to the next user', async () => {
    await context.setGeolocation(OSLO);
    await page.reload();
    await sheet(page, 'Change country?').getByRole('button', { name: 'Choose another country' }).click();
    await expect(welcome(page)).toBeVisible();
    await expectStreams(sandbox, 0);
    expect(JSON.stringify(await readSnapshot(page))).not.toContain(demoUser.phone);

    await sendLogin(page, friendUser);
    await expect(bag(page, 0)).toBeVisible();
    await expectBalance(page, sandbox, friendUser);
  });
});

test.describe('the road from the kitchen to the balance', () => {
  test.slow();
  test.use({ locale: 'en-SE' });

  test('with late answers always tells what it waits for', async ({ page, sandbox }) => {
    const hold = (on: string) => sandbox.hold({ on });
    const scanned = hold('POST /scans/multi_pre');
    await signInByHand(page);
    await expect(page.getByRole('progressbar').first()).toBeVisible({ timeout: 15_000 });
    scanned();
    await scanBoth(page);

    const found = hold('POST /station/radius');
    await button(page, 'Drop off').click();
    await expect(page.getByRole('status')).toHaveText('Looking for drop-off locations nearby...');
    found();
    const droppedOff = hold('POST /scans/recycle');
    const { open: tell, opened } = createGate();
    updateStreams(sandbox).until = opened;
    await button(page, 'Continue').click();
    await expect(button(page, 'Continue')).toBeDisabled();
    droppedOff();
    await expect(sheet(page, 'Fetching rewards...')).toBeVisible();
    tell();
    await expectReceipt(page, sandbox);
  });

  test('goes on after an error at each step', async ({ page, sandbox }) => {
    const fail = (on: string) => sandbox.steer.disturb({ on, status: 500, times: 1 });
    async function closeNotice() {
      const notice = sheet(page, 'We’re currently working on the app');
      await notice.getByRole('button', { name: 'Close' }).click();
      await expect(notice).toBeHidden();
    }
    await skipFirstRun(page);
    await page.goto('/app/');
    fail('POST /users/login');
    await sendLogin(page);
    await closeNotice();
    fail('POST /scans/multi_pre');
    await page.getByTestId('btn-login').click();
    await closeNotice();
    await scanBoth(page);

    // Only the search for the nearest station: the map asks the same address, as often as it moves.
    await page.route('**/station/radius', (route) =>
      route.request().postDataJSON().radius === SEARCH_RADIUS ? route.fulfill({ status: 500 }) : route.continue(),
    );
    await button(page, 'Drop off').click();
    await closeNotice();
    await page.unroute('**/station/radius');
    await expect(page.getByRole('alert')).toContainText('Please try again');
    await marker(page, 'Drottninggatan recycling').click();
    await page.getByRole('button', { name: /^Drop off .* here$/ }).click();

    fail('POST /scans/recycle');
    await button(page, 'Continue').click();
    await closeNotice();
    await expect(sheet(page)).toContainText('Something went wrong');
    await button(page, 'Continue').click();
    await expectReceipt(page, sandbox);
  });

  test('with answers that get lost counts nothing twice', async ({ page, sandbox }) => {
    const lost = new Set<string>();
    const loseFirst = async (route: Route) => {
      const address = route.request().url();
      if (lost.has(address)) return route.continue();
      lost.add(address);
      await route.fetch();
      await route.abort('connectionreset');
    };
    await page.route(/scans\/(multi_pre|recycle)$/, loseFirst);
    await signInByHand(page);
    await scanBoth(page);
    await expect(bag(page, 2)).toBeVisible();
    await button(page, 'Drop off').click();
    await button(page, 'Continue').click();
    await expectReceipt(page, sandbox);
  });

  test('takes no longer when the stream breaks before the receipt', async ({ page, sandbox }) => {
    await signInByHand(page);
    await scanBoth(page);
    await button(page, 'Drop off').click();
    await expect(button(page, 'Continue')).toBeVisible();
    sandbox.steer.dropStreams();
    await button(page, 'Continue').click();
    // Nobody waits for what can't come any more.
    await expect(page.getByText('Your Rewards')).toBeVisible({ timeout: 5000 });
    await expectReceipt(page, sandbox);
  });
});
