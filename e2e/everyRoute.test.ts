import { join } from 'node:path';
import type { Page } from '@playwright/test';
import * as routes from '#/core/routes';
import en from '#/i18n/catalogs/en';
import { demoUser, newcomerUser } from '#sandbox/seed/users';
import { greenhaven } from '#sandbox/seed/towns';
import type { RunningSandbox } from '#sandbox/server';
import { findFaults } from './support/expectAccessible';
import { giveEverything } from './support/giveEverything';
import { appInternals } from './support/appInternals';
import { switchMarket } from './support/switchMarket';
import { routesAt, showRoutes, TABS } from './support/showRoutes';
import { sendLogin } from './support/signIn';
import { takeCrashes } from './support/takeCrashes';
import { expect, test } from './support/test';

const SHOTS = process.env.ROUTES_SHOTS;
const ONLY = process.env.ROUTES_ONLY ?? '';
const SIZE = process.env.ROUTES_SIZE ?? '390x844';
const MARKET = process.env.ROUTES_MARKET ?? 'SE';
const LANGUAGE = process.env.ROUTES_LANGUAGE ?? (MARKET === 'GLOBAL' ? 'en_global' : 'en');

const [width, height] = SIZE.split('x').map(Number) as [number, number];
const [latitude, longitude] = greenhaven.centre;
test.use({
  viewport: { width, height },
  geolocation: { latitude, longitude },
  permissions: ['geolocation', 'camera'],
  launchOptions: { executablePath: process.env.CHROMIUM, args: ['--use-fake-device-for-media-stream'] },
  actionTimeout: 15_000,
});
test.setTimeout(600_000);

async function start(page: Page, sandbox: RunningSandbox) {
  const saved = switchMarket(sandbox, MARKET, LANGUAGE);
  await page.addInitScript((saved) => window === top && (localStorage['app/persist:root'] = saved), saved);
  await page.goto('/app/');
  await page.getByTestId('BTN_LOGIN').last().waitFor();
  await page.waitForLoadState('networkidle'); // the language's texts
}

/** The browser notes each. Whether one was due is for the sandbox's own tests. */
const isRefusal = (line: string) => /Failed to load resource.*status of 40[01]/.test(line);

/** Collects what goes wrong out of sight, and knows whether answers are still due. */
function listen(page: Page) {
  const faults: string[] = [];
  const due = new Set<object>();
  page.on('pageerror', ({ message }) => faults.push(`thrown: ${message}`));
  page.on('console', (line) => {
    if (line.type() !== 'error' || isRefusal(line.text())) return;
    faults.push(`console: ${line.text()} ${line.location().url}`);
  });
  page.on('request', (request) => !/Stream|Subscribe|\/tiles\/|\.mp4/.test(request.url()) && due.add(request));
  page.on('requestfinished', (request) => due.delete(request));
  page.on('requestfailed', (request) => due.delete(request));
  page.on('response', (answer) => {
    const isUnknown = answer.status() === 404 || answer.headers()['grpc-status'] === '12';
    if (isUnknown) faults.push(`unknown to the sandbox: ${answer.request().method()} ${answer.url()}`);
  });
  return { faults, due };
}

/** Runs in the page: what can be read or heard of the screen in front, once it stands still. */
async function readWhenStill() {
  const read = () => {
    const texts: string[] = [];
    const places: number[] = [];
    const visit = (element: Element) => {
      if (element.matches('[inert], [aria-hidden=true], script, noscript, style')) return;
      texts.push(element.getAttribute('aria-label') ?? '', element.getAttribute('placeholder') ?? '');
      if (element instanceof HTMLInputElement) texts.push(element.value);
      if (element.matches('[role=heading], [role=dialog], [role=button]')) {
        const { x, y } = element.getBoundingClientRect();
        places.push(element.matches('[role=button]') ? 0 : Math.round(x), element.matches('[role=dialog]') ? y : 0);
      }
      for (const node of element.childNodes) {
        if (node instanceof Element) visit(node);
        else texts.push(node.textContent ?? '');
      }
    };
    visit(document.body);
    return { texts: texts.filter(Boolean), places };
  };
  const giveUp = performance.now() + 2500; // a figure may count or a clock run
  for (let last = ''; ;) {
    await new Promise((resolve) => setTimeout(() => requestAnimationFrame(resolve), 60));
    const now = read();
    if (JSON.stringify(now) === last || performance.now() > giveUp) return now.texts;
    last = JSON.stringify(now);
  }
}

const BROKEN_TEXT = /\b(undefined|NaN|Invalid Date)\b|^null$|\[object |\bapp\.\w+\.\w|\{\s*\w+\s*[,}]/;

/** These wait for the user's decision, or for the service. */
const ROADS_END: string[] = [routes.ACCEPT_TERMS, routes.DASHBOARD_RECOVER_PASSWORD_NEW, routes.MAINTENANCE];

const EXITS = [
  'app.commons.navigation.previous',
  'app.commons.navigation.close',
  'app.scanner.demo.exitConfirmation.secondaryButton.text',
] as const;

/** What shows only something from the service. */
const LISTS: string[] = [
  routes.RECYCLING_BAG,
  routes.JOURNEY,
  ...['levels', 'missions', 'streaks'].map((tab) => `${routes.JOURNEY}.${tab}`),
  routes.CHALLENGES_HISTORY,
  routes.MISSIONS_HISTORY,
  routes.BALANCE_MAIN,
  ...['coupons', 'money', 'partners', 'donate', 'transfer', 'cashback'].map((tab) => `${routes.BALANCE_MAIN}.${tab}`),
  routes.CASHBACK_HISTORY,
  routes.IMPACT,
  routes.PROFILE,
  routes.HISTORY,
];

/** Starts the app, and gives the means to walk its routes. */
async function beginTour(page: Page, sandbox: RunningSandbox, label: string, withSamples = true) {
  const { faults, due } = listen(page);
  await start(page, sandbox);
  const app = await appInternals(page);
  const inFront = () => app.evaluate(({ navigation }) => navigation.getCurrentRoute()?.key);
  const say = (id: keyof typeof en) =>
    app.evaluate(({ language }, text) => language.formatMessage(text), { id, defaultMessage: en[id] });

  async function settle() {
    for (;;) {
      await expect.poll(() => due.size, { message: 'answers still due', intervals: [20] }).toBe(0);
      const shown = await page.evaluate(readWhenStill);
      if (!due.size) return shown;
    }
  }

  /** By the arrow or the cross, else by the screen's last button. A sheet in the way has its buttons tried in turn. */
  async function leave(key: string) {
    const screen = page.getByRole('main');
    const names = await Promise.all(EXITS.map(say));
    const exit = names.map((name) => screen.getByRole('button', { name, exact: true })).reduce((a, b) => a.or(b));
    const answers = page.getByRole('dialog').last().getByRole('button');
    const tried: string[] = [];

    for (let presses = 0; presses < 30; presses++) {
      // As the browser's own button does for a video.
      await page.evaluate(() => document.fullscreenElement && document.exitFullscreen());
      const labels = await answers.allTextContents();
      // Each button twice, since a press may fall on a sheet that is closing already.
      const turn = Math.floor(tried.filter((sheet) => sheet === labels.join()).length / 2) % labels.length;
      tried.push(labels.join());
      const own = (await exit.count()) ? exit.first() : screen.getByRole('button').last();
      await (labels.length ? answers.nth(turn) : own).click({ timeout: 2000 }).catch(() => undefined);
      if ((await inFront()) !== key) return;
      await settle();
      if ((await inFront()) !== key) return;
    }
    faults.push('no way out');
  }

  const found: string[] = [];

  async function visit(name: string, hasWayBack: boolean) {
    const shown = await settle();
    if (shown.includes(await say('app.errorBoundary.title'))) throw new Error(`${name} crashes: ${faults.join('\n')}`);
    if (
      sandbox.state.serviceMode === 'refused' &&
      LISTS.includes(name) &&
      !shown.includes(await say('app.common.notLoaded'))
    ) {
      faults.push(`says nothing of the refusal: ${shown.join(' | ')}`);
    }
    faults.push(...shown.filter((text) => BROKEN_TEXT.test(text)).map((text) => `on screen: ${text}`));
    if (SHOTS) await page.screenshot({ path: join(SHOTS, `${label}-${name}.png`) });
    // What is still fading in is looked at again.
    if ((await findFaults(page)).length) faults.push(...(await settle().then(() => findFaults(page))));
    if (hasWayBack && (await inFront()) === name) await leave(name);
    faults.push(...(await takeCrashes(page)).map((crash) => `reported: ${crash}`));
    found.push(...new Set(faults.splice(0).map((fault) => `${name}: ${fault}`)));
  }

  async function tour(path: string[], first: string) {
    for await (const { name, key } of showRoutes(app, path, first, { origin: sandbox.url, only: ONLY, withSamples })) {
      await test.step(key, () => visit(key, ![first, ...ROADS_END].includes(name)));
    }
    expect(found).toEqual([]);
  }

  async function signIn(user: typeof demoUser) {
    await sendLogin(page, user, await say('app.onboarding.welcome.button.continue'));
    await page.getByTestId('Home_tap').waitFor();
    await settle();
  }

  return { app, signIn, tour };
}

const USERS = { everything: giveEverything, nothing: () => newcomerUser };

for (const [has, userOf] of Object.entries(USERS)) {
  for (const [tab, first] of Object.entries(TABS)) {
    test(`every route of ${tab} is sound for a user who has ${has}`, async ({ page, sandbox }) => {
      const { app, signIn, tour } = await beginTour(page, sandbox, `${has}-${tab}`, has === 'everything');
      await signIn(userOf(sandbox));
      expect(await routesAt(app, [routes.APP])).toEqual(Object.keys(TABS));
      await tour([routes.APP, tab], first);
    });
  }
}

for (const mode of ['poor', 'foreign', 'refused', 'expired'] as const) {
  for (const [tab, first] of Object.entries(TABS)) {
    test(`every route of ${tab} is sound when the service is ${mode}`, async ({ page, sandbox }) => {
      const { signIn, tour } = await beginTour(page, sandbox, `${mode}-${tab}`, mode !== 'refused');
      const user = giveEverything(sandbox);
      sandbox.steer.setServiceMode({ mode });
      await signIn(user);
      await tour([routes.APP, tab], first);
    });
  }
}

test('every route over the app is sound', async ({ page, sandbox }) => {
  const { signIn, tour } = await beginTour(page, sandbox, 'over');
  await signIn(demoUser);
  await tour([], routes.APP);
});

test('every route before signing in is sound', async ({ page, sandbox }) => {
  const { tour } = await beginTour(page, sandbox, 'outside');
  await tour([routes.AUTH], routes.ONBOARDING_CAROUSAL);
});
