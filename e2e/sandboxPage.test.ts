import { toBuffer } from 'bwip-js/node';
import { demoUser } from '#sandbox/seed/users';
import { darkenCamera, test as withWebcam } from './support/camera';
import { expectAccessible } from './support/expectAccessible';
import { DESKTOP, sandboxPage, type SandboxPage } from './support/sandboxPage';
import { signIn, skipFirstRun } from './support/signIn';
import { expect, test } from './support/test';

const OAT_DRINK = 'Oat drink, 1 l';
const NEW_YORK = { latitude: 40.7128, longitude: -74.006 };

test.use({ viewport: DESKTOP, locale: 'en-US' });

async function scan({ show, sheet }: SandboxPage, name: string, reward: string) {
  await show(name);
  await expect(sheet(name)).toContainText(reward, { timeout: 20_000 });
  await expect(sheet(name)).toBeHidden({ timeout: 20_000 });
}

async function walkToReceipt(visit: SandboxPage, station: string) {
  const { app, button, sheet, logIn } = visit;
  await button('Continue').click();
  await logIn();
  await scan(visit, OAT_DRINK, '5 Coins');
  await button('Drop off').click();
  await expect(sheet('Ready to Drop off your waste?')).toContainText(station, { timeout: 15_000 });
  await button('Continue').click();
  await expect(app.getByText('Your Rewards').locator('..')).toContainText('14g', { timeout: 15_000 });
}

test('who grants nothing clicks from the first start to the receipt, and starts afresh', async ({ page, sandbox }) => {
  test.slow();
  const visit = sandboxPage(page);
  const seeded = sandbox.state.history.length;
  await page.goto('/');
  await walkToReceipt(visit, 'Green Street');
  await expectAccessible(page);

  await page.getByRole('button', { name: 'Start afresh' }).click();
  await expect(visit.app.getByText('Select country')).toBeVisible({ timeout: 45_000 });
  expect(sandbox.state.history).toHaveLength(seeded);
  await visit.button('Continue').click();
  await expect(visit.app.getByTestId('BTN_LOGIN')).toBeVisible();
});

test('in a narrow window back leads from the page to the app, which stays where it was', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  const { app, button } = sandboxPage(page);
  const flip = page.getByRole('button', { name: 'Login, packages and more' });
  await page.goto('/');
  await page.getByRole('button', { name: 'Open the app' }).click();
  await button('Continue').click();
  await app.getByTestId('BTN_LOGIN').last().click();
  await expect(button('Continue with email')).toBeVisible();
  await flip.click();
  await expect(flip).toBeHidden();
  await page.evaluate(() => history.back());
  await expect(flip).toBeVisible();
  await expect(button('Continue with email')).toBeVisible();
});

test('an American visitor finds the phone by keyboard, and withdraws money', async ({ page, sandbox }) => {
  test.slow();
  const { app, button, logIn } = sandboxPage(page);
  await page.setViewportSize({ width: 1366, height: 768 });
  await page.goto('/');
  await button('Continue').waitFor();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.locator('iframe[title=Tobrin]')).toBeFocused();

  await button('Continue').click();
  await logIn();
  await app.getByTestId('Rewards_tap').click();
  await app.getByRole('tab', { name: 'Transfer' }).click();
  await button(/^Withdraw to this account/).click();
  await app.getByRole('textbox', { name: 'Amount' }).fill('60');
  await button(/^Transfer 60/).click();
  await button('Yes').click();
  await expect(app.getByRole('heading', { name: 'Receipt', exact: true })).toBeVisible();
  expect(sandbox.state.history.at(-1)).toMatchObject({ cash: -60 });
});

test.describe('far from every seed town', () => {
  test.use({
    geolocation: NEW_YORK,
    permissions: ['geolocation'],
    viewport: { width: 1280, height: 720 },
  });

  test('with a refused webcam the road ends at a station near the visitor', async ({ page, sandbox }) => {
    test.slow();
    await page.addInitScript(() => {
      navigator.mediaDevices.enumerateDevices = async () => [{ kind: 'videoinput' } as MediaDeviceInfo];
      navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('Refused', 'NotAllowedError'));
    });
    const stations: number[][] = [];
    sandbox.events.on('dropOff', ({ station }) => stations.push(station.data.location.coordinates));
    await page.goto('/');
    await page.getByRole('button', { name: 'Use my webcam' }).click();
    await expect(page.getByRole('alert')).toContainText('Your browser keeps this permission');

    await walkToReceipt(sandboxPage(page), 'Green Street');
    expect(stations).toEqual([[expect.closeTo(NEW_YORK.longitude), expect.closeTo(NEW_YORK.latitude)]]);
  });
});

withWebcam.describe('with a webcam that faces away', () => {
  withWebcam.use({ camera: { sees: [{ text: '9520001300233' }] } });

  withWebcam('a clicked package is scanned, or photographed', async ({ page }) => {
    const visit = sandboxPage(page);
    await darkenCamera(page);
    await visit.openSignedIn();
    await expect(visit.app.locator('video')).toBeVisible();
    await scan(visit, OAT_DRINK, '5 Coins');

    await visit.app.getByRole('radio', { name: 'camera' }).click();
    // Until the shutter shows, a barcode is still scanned as one.
    await expect(visit.button('Take a photo')).toBeVisible();
    await visit.show('Green pesto, 190 g');
    await expect(visit.app.getByAltText('Before the camera')).toBeVisible();
    await visit.button('Take a photo').click();
    await expect(visit.sheet('Green pesto')).toContainText('Did we get this product right?', { timeout: 15_000 });
  });
});

test('the page shows what leaves the phone, and only the page is listened to', async ({ page, sandbox }) => {
  const visit = sandboxPage(page);
  const { app, button, outside, openSignedIn } = visit;
  await openSignedIn();
  await scan(visit, OAT_DRINK, '5 Coins');
  await scan(visit, OAT_DRINK, 'You have scanned this package today');

  await app.getByTestId('Home_tap').click();
  await button(/Sort it right/).click();
  await expect(app.getByText('A phone opens help article')).toBeVisible();
  sandbox.steer.push({ title: 'Your bag', text: 'Take a look:', link: 'gettobrin://recycling-bag' });
  await expect(outside).toHaveText([/Push: Your bag/, /Help article openedSort it right/]);
  await expectAccessible(page);

  const phone = page.frame('sandbox-phone')!;
  await phone.evaluate(() => postMessage({ type: 'forget', value: null }, '*'));
  await page.evaluate(() => postMessage({ type: 'outgoing', value: { kind: 'chat', text: 'Forged' } }, '*'));
  await outside.getByRole('button', { name: 'gettobrin://recycling-bag' }).click();
  await expect(app.getByRole('heading', { name: 'Today' })).toBeVisible();
  await expect(outside).toHaveCount(2);
  await phone.goto(`${sandbox.url}/app/`);
  await expect(button('Your bag, 2')).toBeVisible({ timeout: 15_000 });
});

test('what arrives comes into view, wherever the visitor reads', async ({ page, sandbox }) => {
  const { outside, section, openSignedIn } = sandboxPage(page);
  await openSignedIn();
  for (const [width, height] of [
    [1440, 900],
    [1024, 768],
  ] as const) {
    await page.setViewportSize({ width, height });
    for (const place of ['Payout accounts', 'Sign in']) {
      await section(place).scrollIntoViewIfNeeded();
      sandbox.steer.push({ title: `${width}, ${place}`, text: 'Look here' });
      await expect(outside.first()).toContainText(`Push: ${width}, ${place}`);
      await expect(outside.first()).toBeInViewport({ ratio: 1 });
    }
  }
});

test.describe('on a narrow screen', () => {
  test.use({ viewport: { width: 390, height: 844 } });

  test('the page and the app take turns', async ({ page }) => {
    const { app, show, sheet, openSignedIn } = sandboxPage(page);
    await skipFirstRun(page);
    await page.goto('/');
    await expect(page.getByText(demoUser.password).first()).toBeVisible();
    await expect(page.getByText('referral code')).toBeHidden();
    await page.getByText('Create an account').click();
    await expect(page.getByText('referral code')).toBeVisible();
    await openSignedIn();
    await page.getByRole('button', { name: 'Login, packages and more' }).click();
    await show(OAT_DRINK);
    await expect(sheet(OAT_DRINK)).toBeVisible({ timeout: 20_000 });
    await expect(app.getByAltText('Before the camera')).toBeHidden();
  });

  test('the app by itself reads a picked picture, and says when it has no code', async ({ page, request }) => {
    const pick = (buffer: Buffer) =>
      page.getByLabel('Choose a picture').setInputFiles({ name: 'picture.png', mimeType: 'image/png', buffer });
    await signIn(page);
    await pick(await (await request.get('/pictures/pesto.png')).body());
    await expect(page.getByText('No code was found')).toBeVisible({ timeout: 15_000 });
    // Black bars on a transparent ground.
    await pick(await toBuffer({ bcid: 'ean13', text: '9520001100215', padding: 8 }));
    await expect(page.getByRole('dialog', { name: OAT_DRINK })).toBeVisible({ timeout: 15_000 });
  });
});
