import assert from 'node:assert/strict';
import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { test } from 'node:test';
import en from '#/i18n/catalogs/en';
import type { TextCatalog } from '#/i18n/descriptorTree';
import { demoUser } from '#sandbox/seed/users';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { at } from '../tools/project.mjs';
import type { BundledApp } from './bundleApp';
import type { Phone, Platform } from './native/answers';
import { createPhotographer } from './photographer';
import { startApp, type RunningApp } from './startApp';

export const OAT_DRINK = { code: '9520001100215', name: 'Oat drink, 1 l' };
export const SYSTEMS: Platform[] = ['android', 'ios'];
const STOCKHOLM = { latitude: 59.3343, longitude: 18.0625 };

/** What the bars and the notch take: of a usual phone, and of a small one with buttons. */
const BARS = {
  android: { usual: [40, 24], small: [24, 48] },
  ios: { usual: [47, 34], small: [20, 0] },
};
const SMALL = 700;

export function screenOf(platform: Platform, width = 390, height = 844): Phone['screen'] {
  const [top, bottom] = BARS[platform][height < SMALL ? 'small' : 'usual'] as [number, number];
  return { width, height, scale: height < SMALL ? 2 : 3, insets: { top, right: 0, bottom, left: 0 } };
}

export const newPhone = (platform: Platform): Phone => ({
  platform,
  screen: screenOf(platform),
  stores: {},
  files: {},
  keychain: {},
  cookies: new Set(),
  icon: { badge: 0 },
  network: {},
  systemWebView: { isOff: false },
  motion: { isReduced: false },
  pickedFile: { size: 400_000 },
  position: { ...STOCKHOLM },
  refusesPermissions: false,
  asked: new Map(),
  hasGoogle: true,
  startsInBackground: false,
});

/** A phone that has never seen the app, and a service of its own. */
export type SimulatedPhone = {
  phone: Phone;
  sandbox: RunningSandbox;
  /** Starts the app anew. What it has left on the phone is still there. */
  start(changes?: Partial<Phone>): RunningApp;
  /** Starts it, and signs the sample user in by hand. */
  startSignedIn(changes?: Partial<Phone>): Promise<RunningApp>;
};

/** The tests of one subject, for one of the systems. */
export type Journeys = (on: {
  platform: Platform;
  /** A test with a new phone. It fails if anything has crashed, or if native code has refused anything. */
  test(name: string, walk: (simulated: SimulatedPhone) => Promise<unknown>): void;
}) => void;

type Login = { email: string; password: string };

export async function signIn(
  { press, write, find, pass }: RunningApp,
  { email, password }: Login = demoUser,
  texts: TextCatalog = en,
) {
  await press(texts['app.onboarding.welcome.button.continue']!);
  await write('fld-username', email);
  await write('fld-password', password);
  await press('btn-login');
  await find('Home_tap');
  await pass(500); // the app is still saving who they are
}

/** The same on a phone that has just got the app. */
export async function signInFirst(app: RunningApp, user?: Login, texts: TextCatalog = en) {
  const onwards = texts['app.onboarding.button.continue']!;
  // The first screen knows fewer languages, and is in English then.
  await app.press(app.query(onwards) ? onwards : en['app.onboarding.button.continue'], 'BTN_LOGIN');
  await signIn(app, user, texts);
}

/** Draws what a failed journey's user saw last, and tells where the picture lies. */
async function keepLastScreen({ views }: RunningApp, journey: string) {
  const file = `dist/pictures/failed/${journey.replace(/[^\p{L}\d]+/gu, '.')}.png`;
  mkdirSync(path.dirname(at(file)), { recursive: true });
  const photographer = await createPhotographer();
  await photographer.take(views.screen(), at(file));
  await photographer.close();
  return `The last screen: ${file}`;
}

export const testOn =
  (platform: Platform, app: () => BundledApp) =>
  (name: string, walk: (simulated: SimulatedPhone) => Promise<unknown>) =>
    test(name, async () => {
      const phone = newPhone(platform);
      const sandbox = await startSandbox({ signingKey: app().signingKey });
      const runs: RunningApp[] = [];
      function start(changes: Partial<Phone> = {}) {
        runs.at(-1)?.end();
        const running = startApp({ ...app(), serviceAddress: sandbox.url }, { ...phone, ...changes });
        runs.push(running);
        return running;
      }
      async function startSignedIn(changes?: Partial<Phone>) {
        const running = start(changes);
        await signInFirst(running);
        return running;
      }
      try {
        await walk({ phone, sandbox, start, startSignedIn });
        assert.deepEqual(
          runs.flatMap(({ faults, unusable }) => [...faults, ...unusable]),
          [],
        );
      } catch (error) {
        const last = runs.at(-1);
        if (last) process.stdout.write(`${await keepLastScreen(last, `${platform} ${name}`).catch(String)}\n`);
        throw error;
      } finally {
        runs.at(-1)?.end();
        await sandbox.stop();
      }
    });
