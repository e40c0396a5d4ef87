import assert from 'node:assert/strict';
import { test } from 'node:test';
import { demoUser } from '#sandbox/seed/users';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import type { Phone } from './native/answers';
import { startApp, type App, type RunningApp } from './startApp';

export const OAT_DRINK = { code: '9520001100215', name: 'Oat drink, 1 l' };
const STOCKHOLM = { latitude: 59.3343, longitude: 18.0625 };

const newPhone = (platform: Phone['platform']): Phone => ({
  platform,
  stores: {},
  keychain: {},
  position: STOCKHOLM,
  refuses: false,
  hasGoogle: true,
  isInPocket: false,
});

/** A phone that has never seen the app, and a service of its own. */
export type PlayedPhone = {
  phone: Phone;
  sandbox: RunningSandbox;
  /** Starts the app anew. What it has left on the phone is still there. */
  start(changes?: Partial<Phone>): RunningApp;
  /** Starts it, and signs the sample user in by hand. */
  startSignedIn(changes?: Partial<Phone>): Promise<RunningApp>;
};

/** The tests of one subject, for one of the systems. */
export type Journeys = (on: {
  platform: Phone['platform'];
  /** A test with a new phone. It fails if anything has crashed, or if native code has refused anything. */
  test(name: string, walk: (played: PlayedPhone) => Promise<unknown>): void;
}) => void;

export async function signIn({ press, write, find }: RunningApp) {
  await press('Continue with email');
  await write('fld-username', demoUser.email);
  await write('fld-password', demoUser.password);
  await press('btn-login');
  await find('Home_tap');
}

export const testOn =
  (platform: Phone['platform'], app: () => Omit<App, 'serviceAddress'>) =>
  (name: string, walk: (played: PlayedPhone) => Promise<unknown>) =>
    test(name, async () => {
      const phone = newPhone(platform);
      const sandbox = await startSandbox();
      const runs: RunningApp[] = [];
      function start(changes: Partial<Phone> = {}) {
        runs.at(-1)?.end();
        const running = startApp({ ...app(), serviceAddress: sandbox.url }, { ...phone, ...changes });
        runs.push(running);
        return running;
      }
      async function startSignedIn(changes?: Partial<Phone>) {
        const running = start(changes);
        await running.press('Continue', 'BTN_LOGIN');
        await signIn(running);
        return running;
      }
      try {
        await walk({ phone, sandbox, start, startSignedIn });
      } finally {
        runs.at(-1)?.end();
        await sandbox.stop();
      }
      assert.deepEqual(
        runs.flatMap(({ faults }) => faults),
        [],
      );
    });
