import type { Page } from '@playwright/test';
import { demoUser } from '#sandbox/seed/users';
import type { RunningSandbox } from '#sandbox/server';
import { press, sheet } from './support/controls';
import { expectAccessible } from './support/expectAccessible';
import { holdRequests } from './support/holdRequests';
import { addToStorage, userStorage } from './support/savedStorage';
import { sendLogin, skipFirstRun } from './support/signIn';
import { openLink, simulate } from './support/simulate';
import { expect, test } from './support/test';

const rememberUser = (page: Page, sandbox: RunningSandbox) => addToStorage(page, userStorage(sandbox));

/** Changes the parameters of every market. */
const setMarkets = ({ state }: RunningSandbox, parameters: object) =>
  Object.values(state.markets).forEach((market) => Object.assign(market, parameters));

const splash = (page: Page) => page.getByRole('status');
const home = (page: Page) => page.getByTestId('Home_tap');

test('a first start goes from the splash to something that the user can do', async ({ page, sandbox }) => {
  const release = sandbox.hold({ on: 'GET /apps/info', times: 1 });
  await page.goto('/app/');
  await expect(splash(page)).toBeAttached();
  release();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible({ timeout: 20_000 });
  await expect(splash(page)).not.toBeAttached();
});

test('the launch screen stands where the app will, in a window of any shape', async ({ page }) => {
  const placeOfApp = async () => Object.values((await page.locator('#root').boundingBox())!).map(Math.round);
  for (const [width, height] of [
    [390, 844],
    [683, 384],
    [1366, 768],
    [1920, 1080],
  ] as const) {
    await page.setViewportSize({ width, height });
    await page.route('**/*.js', (route) => route.abort());
    await page.goto('/app/');
    const place = await placeOfApp();
    await page.unrouteAll();
    await page.reload();
    await page.locator('#root > *').first().waitFor({ state: 'attached' });
    expect(await placeOfApp()).toEqual(place);
  }
});

test('the first screen can be pressed while the launch screen still fades', async ({ page }) => {
  await page.goto('/app/');
  await expect(splash(page)).not.toBeAttached();
  const inMiddle = (isLaunching: boolean) =>
    page.evaluate((is) => {
      document.body.classList.toggle('launching', is);
      return document.elementFromPoint(innerWidth / 2, innerHeight / 2)!.closest('#logo, #root')!.id;
    }, isLaunching);
  await expect.poll(() => inMiddle(true)).toBe('logo');
  await page.waitForTimeout(300);
  expect(await inMiddle(false)).toBe('root');
});

test.describe('by a finger', () => {
  test.use({ hasTouch: true });

  test('a double tap does not press what the next screen has there, though the browser counts no taps', async ({
    page,
  }) => {
    await page.addInitScript(() => Object.defineProperty(UIEvent.prototype, 'detail', { value: 1 }));
    await page.goto('/app/');
    const { x, y } = (await page.getByRole('button', { name: 'Continue' }).boundingBox())!;
    const tap = () => page.touchscreen.tap(x + 50, y + 20);
    await Promise.all([tap(), tap()]);
    const logIn = page.getByRole('button', { name: 'Log in' });
    await expect(logIn).toBeVisible();
    await page.waitForTimeout(500);
    await expect(logIn).toBeInViewport();
    await logIn.tap();
    await expect(page.getByRole('heading', { name: 'Log in' })).toBeVisible();
  });
});

test('a first start needs no room to store anything', async ({ page }) => {
  await page.addInitScript(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('Full', 'QuotaExceededError');
    };
  });
  await page.goto('/app/');
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible({ timeout: 20_000 });
});

test('who allows the browser to store nothing can sign in, for as long as the page lasts', async ({ page }) => {
  await page.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Access is denied', 'SecurityError');
    };
    Object.defineProperty(window, 'localStorage', { get: refuse });
    IDBFactory.prototype.open = refuse;
  });
  await page.goto('/app/');
  await press(page, 'Continue');
  await sendLogin(page);
  await home(page).click();
  await expect(page.getByText('Help and guidance')).toBeVisible();
});

test('back closes what lies over the first screen, and only then leaves the app', async ({ page }) => {
  await skipFirstRun(page);
  await page.goto('/app/');
  const countries = page.getByRole('dialog');
  const open = async () => {
    await press(page, / \/ EN$/);
    await expect(countries).toBeVisible();
  };
  await open();
  await page.goBack();
  await expect(countries).toBeHidden();
  await open();
  await page.keyboard.press('Escape');
  await expect(countries).toBeHidden();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a user who has signed in before is at once in the app', async ({ page, sandbox }) => {
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  await home(page).click();
  await expect(page.getByText('Help and guidance')).toBeVisible();
  await expectAccessible(page);
});

test('links and notifications lead to their screens, the link that opened the app first', async ({ page, sandbox }) => {
  const tabInView = page.getByRole('tab', { selected: true }).and(page.getByTestId(/_tap$/));
  await rememberUser(page, sandbox);
  await page.goto('/app/#missions');
  await expect(tabInView).toHaveText('Journey');
  await expectAccessible(page);
  await page.evaluate(() => (location.hash = 'settings'));
  await expect(tabInView).toHaveText('Profile');
  await simulate(page, 'phoneNotifications', 'simulatePhoneNotification', { ab_uri: 'gettobrin://balance' }, 'opened');
  await expect(tabInView).toHaveText('Rewards');
});

for (const [service, simulation, push, tab] of [
  [
    'phoneNotifications',
    'simulatePhoneNotification',
    { title: 'Look here', ab_uri: 'gettobrin://missions' },
    'Journey',
  ],
  [
    'cloudMessaging',
    'simulateCloudMessage',
    { notification: { title: 'Look here' }, data: { uri: 'gettobrin://balance' } },
    'Rewards',
  ],
] as const) {
  test(`a push that arrives while the app is in front waits for a tap: ${service}`, async ({ page, sandbox }) => {
    const target = page.getByRole('tab', { name: tab, selected: true });
    await rememberUser(page, sandbox);
    await page.goto('/app/');
    await home(page).click();
    await simulate(page, service, simulation, push, 'foreground');
    const banner = page.getByRole('button', { name: 'Look here' });
    await expect(banner).toBeVisible();
    await expect(target).toBeHidden();
    await banner.click();
    await expect(target).toBeVisible();
    await expect(banner).toBeHidden();
  });
}

test('without a network the splash says so, and the start goes on when there is one', async ({ page, sandbox }) => {
  await rememberUser(page, sandbox);
  await page.addInitScript(() => Object.defineProperty(navigator, 'onLine', { value: false }));
  await page.goto('/app/');
  const trouble = page.getByText('Please check your internet connection');
  await expect(trouble).toBeVisible();
  await page.evaluate(() => dispatchEvent(new Event('online')));
  await expect(home(page)).toBeVisible();
  await expect(trouble).toBeHidden();
});

test('a first request that hangs is told as a lost connection, and the start goes on by itself', async ({ page }) => {
  const letGo = await holdRequests(page, '**/apps/*');
  await page.goto('/app/');
  await expect(splash(page)).toHaveText('Please check your internet connection');
  letGo();
  await expect(page.getByRole('button', { name: 'Continue' })).toBeVisible();
  await expect(page.getByText('Please check your internet connection')).toBeHidden();
});

test('a script that gets lost leaves the splash up until it has come', async ({ page, sandbox }) => {
  await rememberUser(page, sandbox);
  await page.route('**/GuardedApp-*.js', (route) => route.abort());
  await page.goto('/app/');
  await expect(splash(page)).toHaveText('Please check your internet connection');
  await page.unrouteAll();
  await expect(home(page)).toBeVisible({ timeout: 20_000 });
});

test("a link into a tab that isn't there opens its screen, and back leads to the tab before", async ({
  page,
  sandbox,
}) => {
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  await home(page).dblclick({ delay: 200 });
  await page.evaluate(() => (location.hash = 'recycling-bag'));
  await expect(page.getByRole('button', { name: 'Scan packages' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Scan packages' })).toBeHidden();
  await expect(page.getByRole('tab', { selected: true })).toHaveText('Home');
});

test('a first request that fails is asked again, and nothing of the failure stays', async ({ page, sandbox }) => {
  sandbox.steer.disturb({ on: 'GET /apps/info', status: 500, times: 3 });
  sandbox.steer.disturb({ on: 'GET /apps/countries', drop: true, times: 1 });
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  const trouble = page.getByText('We’re currently working on the app');
  await expect(trouble).toBeVisible();
  await expect(home(page)).toBeVisible({ timeout: 20_000 });
  await expect(trouble).toBeHidden();
});

test('home says that it could not be loaded while no token is taken, and tries again', async ({ page, sandbox }) => {
  const signIn = ['CheckToken', 'GET /tokens/renew', 'GET /users/profile'];
  signIn.forEach((on) => sandbox.steer.disturb({ on, status: 500 }));
  const trouble = sheet(page).getByRole('button', { name: 'Close' });
  const close = () => trouble.dispatchEvent('click', {}, { timeout: 2000 }).catch(() => undefined);
  await page.addLocatorHandler(trouble, close, { noWaitAfter: true });
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  await expect(page.getByRole('button', { name: 'Your bag' })).toBeVisible();
  await home(page).click();
  await expect(page.getByText('This couldn’t be loaded')).toBeVisible();
  // Only a whole sign-in asks about the token.
  await Promise.all([page.waitForRequest('**/CheckToken'), press(page, 'Try again')]);
  sandbox.steer.endDisturbances();
  await expect(page.getByText('Help and guidance')).toBeVisible();
});

test('nobody gets past an update that the service insists on', async ({ page, sandbox }) => {
  setMarkets(sandbox, { app_version: { android: '99.0.0', ios: '99.0.0' } });
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  const popup = page.getByRole('dialog', { name: 'New update available!' });
  await expect(popup.getByRole('button', { name: 'Update' })).toBeVisible();
  await page.keyboard.press('Escape');
  await page.mouse.click(200, 100);
  await page.waitForTimeout(500);
  await expect(popup).toBeVisible();
});

test('an update that is offered can be put off', async ({ page, sandbox }) => {
  setMarkets(sandbox, { app_version: { soft_android: '99.0.0', soft_ios: '99.0.0' } });
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  const popup = page.getByRole('dialog', { name: 'New update available!' });
  await popup.getByRole('button', { name: 'Close' }).click();
  await expect(popup).toBeHidden();
  await home(page).click();
});

test.describe('while the service is switched off', () => {
  const maintenance = (page: Page) => page.getByText('We’re making some updates.');

  test('for everybody, its users wait, and are back in the app when it is on again', async ({ page, sandbox }) => {
    await rememberUser(page, sandbox);
    setMarkets(sandbox, { disable_server: true });
    await page.goto('/app/');
    await expect(maintenance(page)).toBeVisible();
    await expect(page.getByRole('button')).toHaveText(['Close app']);
    setMarkets(sandbox, { disable_server: false });
    await simulate(page, 'appState', 'simulateAppState', 'background');
    await simulate(page, 'appState', 'simulateAppState', 'active');
    await home(page).click();
    await expect(page.getByText('Help and guidance')).toBeVisible();

    setMarkets(sandbox, { disable_server: true });
    await page.reload();
    await press(page, 'Close app');
    await expect(page).toHaveURL('about:blank');
  });

  test('for one country, another one leads on', async ({ page, sandbox }) => {
    Object.assign(sandbox.state.markets.NO!, { disable_server: true });
    const choose = async (country: string) => {
      await press(page, 'Change');
      await sheet(page).last().getByText(country).first().click();
      await press(page, 'Continue');
    };
    await page.goto('/app/');
    await choose('Norway');
    await expect(maintenance(page)).toBeVisible();
    await expectAccessible(page);
    await press(page, /^Norway/);
    await choose('Sweden');
    await expect(page.getByRole('button', { name: 'Log in' })).toBeInViewport();
    await expect(maintenance(page)).toBeHidden();
  });
});

test.describe('a crash in a screen ends on the fallback', () => {
  test.use({ viewport: { width: 320, height: 568 } });
  test.beforeEach(async ({ page, sandbox }) => {
    Object.assign(sandbox.state.guides[0]!, { name: { en: 'No screen can draw this record' } });
    await rememberUser(page, sandbox);
    await page.goto('/app/');
    await home(page).click();
    await expect(page.getByText('The app crashed unexpectedly')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Check for updates' })).toBeInViewport({ ratio: 1 });
  });
  const sendReport = (page: Page) => page.getByRole('button', { name: 'Send Report and Close App' }).click();

  test('which sends a report and closes the app', async ({ page }) => {
    const report = page.waitForRequest('**/problems');
    await sendReport(page);
    expect((await report).postDataJSON()).toMatchObject({ collectedData: { name: 'DashboardMain' } });
    await expect(page).toHaveURL('about:blank');
  });

  test('which leads back into the app when the report can not be sent', async ({ page, sandbox }) => {
    sandbox.steer.disturb({ on: 'POST /problems', status: 500 });
    await sendReport(page);
    await page.getByRole('button', { name: 'Close' }).click();
    await page.getByTestId('Profile_tap').click();
    await expect(page.getByText('The app crashed unexpectedly')).toBeHidden();
  });
});

test('what lies over the screens and can not be drawn is gone with the next start', async ({ page, sandbox }) => {
  await rememberUser(page, sandbox);
  await page.goto('/app/');
  await home(page).waitFor();
  await page.evaluate(() => {
    const scanDetails = JSON.stringify({ name: { en: 'No card can draw this record' } });
    addEventListener('pagehide', () => (localStorage['app/persist:scanner2'] = JSON.stringify({ scanDetails })));
  });
  await page.reload();
  await expect(page.getByText('The app crashed unexpectedly')).toBeVisible();
  await page.reload();
  await home(page).click();
  await expect(page.getByText('Help and guidance')).toBeVisible();
});

test('no list is called empty before its answer, and a drop-off waits for the bag', async ({ page, sandbox }) => {
  await rememberUser(page, sandbox);
  sandbox.steer.fillBag(demoUser);
  const answer = await holdRequests(page, /\/api\/.*(scans\/pre|history|vouchers)/i);
  await page.goto('/app/');
  await home(page).waitFor();

  for (const link of ['recycling-bag', 'PROFILE', 'history', 'reward_tab?tab=coupon', 'reward_tab?tab=cashback']) {
    await openLink(page, link);
    await expect(page.getByRole('progressbar', { name: 'Loading...' }).last()).toBeAttached();
    await expect(page.getByText(/is empty|Nothing to see|have any available/)).toHaveCount(0);
  }

  await openLink(page, 'SCANNER');
  await press(page, 'Drop off');
  await expect(page.getByTestId('scanner_button_doneScanning')).toHaveAttribute('aria-busy', 'true');
  answer();
  await expect(page.getByTestId('scanner_button_doneScanning')).not.toBeInViewport();
  await expect(sheet(page, 'No packages to drop off')).toBeHidden();
});

test('a screen whose script is slow to come shows that it is on its way', async ({ page, sandbox }) => {
  const loader = page.getByRole('main').getByRole('progressbar');
  await rememberUser(page, sandbox);
  const letGo = await holdRequests(page, '**/Settings-*.js');
  await page.goto('/app/');
  await home(page).waitFor();
  await openLink(page, 'settings');
  await expect(loader).toHaveCount(1); // Home may have had several of its own
  await expect(page.getByText('Please check your internet connection')).toBeHidden();
  letGo();
  await expect(page.getByTestId('settings-scroll')).toBeVisible();
  await expect(loader).toBeHidden();
});

test('a screen whose script gets lost says so, and comes with it', async ({ page, sandbox }) => {
  const notice = page.getByRole('status').filter({ hasText: 'Please check your internet connection' });
  await rememberUser(page, sandbox);
  await page.route('**/Settings-*.js', (route) => route.continue({ url: `${sandbox.url}/app/of-an-earlier-build.js` }));
  await page.goto('/app/');
  await home(page).waitFor();
  await openLink(page, 'settings');
  await expect(notice).toBeVisible();
  await page.unrouteAll();
  await expect(page.getByTestId('settings-scroll')).toBeVisible({ timeout: 40_000 });
  await expect(notice).toBeHidden();
});
