import type { Page } from '@playwright/test';
import type { PermissionStatus } from '#/platform/permissions/types';
import type { RunningSandbox } from '#sandbox/server';
import { darkenCamera, test } from './support/camera';
import { button, tab } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { keepScanCardsOpen } from './support/keepScanCardsOpen';
import { signInByHand } from './support/signIn';
import { simulate } from './support/simulate';
import { expect } from './support/test';

const OAT_DRINK = { text: '9520001100215' };
const TOMATOES = { text: '9520001300233' };
const WORTH: Record<string, [material: string, co2: string, reward: string]> = {
  'Oat drink, 1 l': ['Carton', '~14g CO₂', '5 Coins'],
  'Crushed tomatoes, 400 g': ['Metal', '~118g CO₂', '0.5'],
};

const card = (page: Page) => page.getByRole('dialog');
const hint = (page: Page) => page.getByText('Point your mobile phone towards the package');
const busy = (page: Page) => page.getByRole('progressbar');

type Moments = { code: number; sent?: number; answered?: number; shown?: number };
type Watched = { scans: Moments[]; cards: string[] };

/** Notes when a code is accepted, when its card is there, and what cards say: one may be gone before a test looks. */
const watchScans = (page: Page) =>
  page.addInitScript(() => {
    const { scans, cards }: Watched = { scans: [], cards: [] };
    Object.assign(globalThis, { watched: { scans, cards } });
    const note = (moment: keyof Moments) => void (scans.at(-1)![moment] ??= performance.now());
    navigator.vibrate = () => Boolean(scans.push({ code: performance.now() }));
    const { fetch } = globalThis;
    globalThis.fetch = async (address, options) => {
      const isScan = String(address).endsWith('/scans/multi_pre');
      if (isScan) note('sent');
      const answer = await fetch(address, options);
      if (isScan) note('answered');
      return answer;
    };
    new MutationObserver(() => {
      const text = document.querySelector('[role=dialog]')?.textContent;
      if (!text || text === cards.at(-1)) return;
      cards.push(text);
      if (scans.at(-1)?.answered) note('shown');
    }).observe(document, { childList: true, characterData: true, subtree: true });
  });

/** Gives how many times longer the page's work has taken since now, because the machine had other things to do. */
async function watchLoad(page: Page) {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Performance.enable');
  async function read() {
    const { metrics } = await browser.send('Performance.getMetrics');
    const seconds = (name: string) => metrics.find((metric) => metric.name === name)!.value;
    return { onTheClock: seconds('TaskDuration'), onTheProcessor: seconds('ThreadTime') };
  }
  const start = await read();
  return async () => {
    const now = await read();
    return Math.max(1, (now.onTheClock - start.onTheClock) / (now.onTheProcessor - start.onTheProcessor));
  };
}

test.describe('with packages in view', () => {
  test.use({ camera: { sees: [OAT_DRINK, TOMATOES] } });

  test('each shows at once what it is worth, and nothing the second time', async ({ page, sandbox }) => {
    await watchScans(page);
    await signInByHand(page);
    await page.locator('video').waitFor();
    const slowdown = await watchLoad(page);
    const watched = () => page.evaluate(() => (globalThis as unknown as { watched: Watched }).watched);
    const slow = { timeout: 60_000 };

    for (const [name, [material, co2, reward]] of Object.entries(WORTH)) {
      const cards = async () => (await watched()).cards.filter((text) => text.includes(name));
      const telling = (news: string) => expect.stringMatching(`${news}.*${material}.*${co2}`);
      await expect.poll(cards, slow).toContainEqual(telling(reward));
      await expect.poll(cards, slow).toContainEqual(telling('You have scanned this package today'));
    }
    const paid = sandbox.state.scans.filter(({ overLimit }) => !overLimit).map(({ product }) => product!.name);
    expect(paid.sort()).toEqual(Object.keys(WORTH).sort());

    const ownShare = async () => {
      const shares = (await watched()).scans.map(
        ({ code, sent, answered, shown }) => sent! - code + shown! - answered!,
      );
      return Math.min(...shares.filter(Number.isFinite)) / (await slowdown());
    };
    await expect.poll(ownShare, { timeout: 30_000 }).toBeLessThan(100);
  });

  test('a card that is touched stays until the user closes it', async ({ page }) => {
    await signInByHand(page);
    await card(page).getByText('Sort it as').click();
    const name = (await card(page).getAttribute('aria-label'))!;
    await darkenCamera(page);
    await page.waitForTimeout(5000);
    await expect(card(page)).toContainText(name);
    await expectAccessible(page);
    await page.keyboard.press('Escape');
    await expect(card(page)).toBeHidden();
    await expectAccessible(page);
  });

  test('a late answer is there when the user comes back from another tab', async ({ page, sandbox }) => {
    const release = sandbox.hold({ on: 'POST /scans/multi_pre', times: 1 });
    await signInByHand(page);
    await busy(page).waitFor();
    const answer = page.waitForResponse('**/scans/multi_pre');
    await tab(page, 'Home').click();
    release();
    await answer;
    await expect(card(page)).toBeHidden();
    await tab(page, 'Scan & Sort').click();
    await expect(card(page)).toContainText('CO₂');
    await expect(hint(page)).toBeVisible({ timeout: 10_000 });
  });

  test('a late answer is there when the user comes back from another app', async ({ page, sandbox }) => {
    const release = sandbox.hold({ on: 'POST /scans/multi_pre', times: 1 });
    await signInByHand(page);
    await busy(page).waitFor();
    const answer = page.waitForResponse('**/scans/multi_pre');
    await simulate(page, 'appState', 'simulateAppState', 'background');
    await expect(page.locator('video')).toBeHidden();
    release();
    await answer;
    await simulate(page, 'appState', 'simulateAppState', 'active');
    await expect(card(page)).toContainText('CO₂');
  });

  test('without the permission there is no camera, and with it the scanner works again', async ({ page }) => {
    await signInByHand(page);
    const returnFromSettings = async (...status: PermissionStatus[]) => {
      await simulate(page, 'permissions', 'simulatePermission', 'camera', ...status);
      await simulate(page, 'appState', 'simulateAppState', 'background');
      await simulate(page, 'appState', 'simulateAppState', 'active');
    };
    await returnFromSettings('denied', 'granted');
    await expect(page.getByText('Enable camera access')).toBeVisible();
    await expect(button(page, 'Drop off')).toBeVisible();
    await expectAccessible(page);
    await button(page, 'Continue').click();
    await expect(card(page)).toContainText('CO₂', { timeout: 15_000 });
  });
});

test.describe('with two packages side by side', () => {
  test.use({ camera: { sees: [[OAT_DRINK, TOMATOES]] } });

  test('each is scanned once, while both stay in view', async ({ page, sandbox }) => {
    await signInByHand(page);
    await expect.poll(() => sandbox.state.scans.length, { timeout: 30_000 }).toBe(2);
    await expect(card(page)).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(card(page)).toBeHidden();
    await page.waitForTimeout(2500);
    expect(new Set(sandbox.state.scans.map(({ code }) => code)).size).toBe(2);
    expect(sandbox.state.scans).toHaveLength(2);
  });
});

test.describe('with a package that shows a barcode and a QR code', () => {
  test.use({ camera: { sees: [[OAT_DRINK, { text: 'https://example.org/oats', type: 'qrcode' }]] } });

  /** Closes the card, and gives the scanner `time` to scan again what is still in view. */
  async function expectOneScan(page: Page, sandbox: RunningSandbox, time: number) {
    await expect(card(page)).toContainText('Oat drink, 1 l', { timeout: 30_000 });
    await page.keyboard.press('Escape');
    await expect(button(page, 'Help')).toBeVisible();
    await page.waitForTimeout(time);
    expect(sandbox.state.scans).toHaveLength(1);
  }

  test('its barcode is scanned, once, also when the decoder fails to load at first', async ({ page, sandbox }) => {
    // The browser tries twice by itself.
    await page.route('**/*.wasm', (route) => route.abort(), { times: 2 });
    await signInByHand(page);
    await expectOneScan(page, sandbox, 2500);
  });

  test('its barcode is scanned once also where pictures take long to read', async ({ page, sandbox }) => {
    await page.addInitScript(() => {
      const { postMessage } = Worker.prototype;
      Worker.prototype.postMessage = function (...job) {
        setTimeout(() => postMessage.apply(this, job as never), 2200);
      };
    });
    await signInByHand(page);
    await expectOneScan(page, sandbox, 5000);
  });

  test('a lost connection is told, and the package that is still in view gets another try', async ({ page }) => {
    await page.route('**/scans/multi_pre', (route) => route.abort(), { times: 1 });
    await signInByHand(page);
    await expect(card(page)).toContainText('Please try again', { timeout: 15_000 });
    await expectAccessible(page);
    await card(page).getByRole('button', { name: 'Close' }).click();
    await expect(card(page)).toContainText('Oat drink, 1 l', { timeout: 10_000 });
  });
});

test.describe('with a package that the service does not know', () => {
  test.use({ camera: { sees: [{ text: '952000999999' }] } });

  test('the card says so, and it goes into the bag', async ({ page }) => {
    await signInByHand(page);
    await expect(card(page)).toContainText('Read on pack.', { timeout: 15_000 });
    await expect(button(page, 'Your bag, 1')).toBeAttached();
  });
});

test.describe('with a package that the service refuses', () => {
  test.use({ camera: { sees: [{ text: '9520001600128' }] } });

  test('the card tells why, and closing it leads back to scanning', async ({ page, sandbox }) => {
    await signInByHand(page);
    await expect(card(page)).toContainText('This package has a deposit', { timeout: 15_000 });
    await expectAccessible(page);
    await button(page, 'Close').click();
    await expect(hint(page)).toBeVisible();
    // It is still in view, and not scanned again.
    await page.waitForTimeout(2500);
    await expect(card(page)).toBeHidden();
    expect(sandbox.state.scans).toHaveLength(0);

    await page.getByRole('radio', { name: 'camera' }).click();
    await button(page, 'Take a photo').click();
    await expect(card(page)).toContainText('This package has a deposit', { timeout: 15_000 });
  });
});

test.describe('with a QR code that has another use', () => {
  test.use({ camera: { sees: [{ text: 'WIFI:S:home;T:WPA;P:S3CRET;;', type: 'qrcode' }] } });

  test('the scanner says that it is no package, and its text leaves the phone for nobody', async ({
    page,
    sandbox,
  }) => {
    const sent: unknown[] = [];
    page.on('request', (request) => sent.push(request.url(), request.postData()));
    await signInByHand(page);
    await expect(card(page)).toContainText('Looks like a QR code', { timeout: 15_000 });
    await expectAccessible(page);
    await button(page, 'Close').click();
    await expect(hint(page)).toBeVisible();
    expect(sandbox.state.scans).toEqual([]);
    expect(JSON.stringify([sent, await page.evaluate(() => standIns)])).not.toContain('S3CRET');
  });
});

test.describe('with the QR code of a household', () => {
  test.use({
    camera: ({ sandbox }, use) => use({ sees: [{ text: `${sandbox.url}/group?code=NEIGHBOURS`, type: 'qrcode' }] }),
  });

  test('its invitation is looked up, and nothing goes into the bag', async ({ page, sandbox }) => {
    await signInByHand(page);
    await expect(page.getByRole('dialog', { name: '”Neighbours”' })).toBeVisible({ timeout: 15_000 });
    await button(page, 'Decline').click();
    await expect(hint(page)).toBeVisible();
    expect(sandbox.state.scans).toHaveLength(0);
  });
});

test.describe('in photo mode', () => {
  test.use({ camera: { sees: [OAT_DRINK] } });

  test('the classifier names the package, and hears when it was wrong', async ({ page, sandbox }) => {
    await keepScanCardsOpen(page);
    await signInByHand(page);
    await expect(card(page)).toBeVisible({ timeout: 15_000 });
    await page.keyboard.press('Escape');
    await page.getByRole('radio', { name: 'camera' }).click();
    await expect(page.getByText('Do you want to scan this barcode?')).toBeVisible();
    await expectAccessible(page);
    await button(page, 'Take a photo').click();
    await expect(card(page)).toContainText('Did we get this product right?', { timeout: 15_000 });
    await button(page, 'No').click();

    const words = page.getByLabel('Other feedback');
    await words.fill('It was the small one.');
    await expectAccessible(page);
    sandbox.steer.disturb({ on: 'POST /problems', status: 400, error: 'Not now', times: 1 });
    await button(page, 'Save').click();
    await expect(page.getByText('Not now')).toBeVisible();
    await expect(words).toHaveValue('It was the small one.');

    const report = page.waitForRequest('**/problems');
    await button(page, 'Save').click();
    expect((await report).postDataJSON()).toMatchObject({
      problem: 'problem_barcodeless',
      collectedData: {
        barcodeless_image_id: expect.any(String),
        barcodeless_feedback: false,
        barcodeless_description: 'It was the small one.',
      },
    });
    await expect(page.getByText('Feedback sent')).toBeVisible();
  });
});
