import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { after, afterEach, before, test } from 'node:test';
import vm from 'node:vm';
import en from '#/i18n/catalogs/en';
import { demoUser } from '#sandbox/seed/users';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { withEverything } from '../e2e/support/withEverything';
import { at, exportApp, filesIn, run } from '../tools/project.mjs';
import { everySecret, secretsIn } from '../tools/secretsForTests.mjs';
import type { Phone } from './native/answers';
import { readExpoModules } from './readExpoModules';
import { readSpecs } from './readSpecs';
import { startApp, type App, type RunningApp } from './startApp';
import { tour } from './tour';

const OAT_DRINK = { code: '9520001100215', name: 'Oat drink, 1 l' };
const STOCKHOLM = { latitude: 59.3343, longitude: 18.0625 };

const compilers: Partial<Record<string, string>> = { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };
const compiler = at('node_modules/hermes-compiler/hermesc', compilers[process.platform] ?? 'linux64-bin/hermesc');

type Options = { channel: string; ownSecrets: string[] };

/** Bundles the app for this system, and uses it on a played phone, against a sandbox. */
export function testPhone(platform: Phone['platform'], { channel, ownSecrets }: Options) {
  const folder = `dist/${platform}`;
  const phone: Phone = {
    platform,
    stores: {},
    keychain: {},
    position: STOCKHOLM,
    refuses: false,
    hasGoogle: true,
    isInPocket: false,
  };
  let sandbox: RunningSandbox;
  let app: App;
  let compilation: ReturnType<typeof run>;
  /** The runs of the app in one test. */
  const runs: RunningApp[] = [];

  /** Starts the app anew. What it has left on the phone is still there. */
  function start(changes: Partial<Phone> = {}) {
    runs.at(-1)?.end();
    const running = startApp(app, { ...phone, ...changes });
    runs.push(running);
    return running;
  }

  async function signIn({ press, write, find }: RunningApp) {
    await press('Continue with email');
    await write('fld-username', demoUser.email);
    await write('fld-password', demoUser.password);
    await press('btn-login');
    await find('Home_tap');
  }

  before(async () => {
    const { ok, output } = await exportApp(platform, folder, everySecret(channel), '--no-bytecode', '--no-minify');
    assert.ok(ok, output);
    const bundle = filesIn(at(folder)).find((file) => file.endsWith('.js'))!;
    compilation = run(compiler, ['-emit-binary', '-O0', '-w', '-out', at(folder, 'bundle.hbc'), bundle]);
    sandbox = await startSandbox();
    app = {
      script: new vm.Script(readFileSync(bundle, 'utf8'), { filename: 'bundle.js' }),
      packages: { ...readSpecs(platform), expo: readExpoModules(platform) },
      serviceAddress: sandbox.url,
    };
  });
  after(() => sandbox?.stop());
  afterEach(() => {
    runs.at(-1)?.end();
    assert.deepEqual(
      runs.splice(0).flatMap(({ faults }) => faults),
      [],
    );
  });

  test('the bundle holds only its own secrets', () => assert.deepEqual(secretsIn(folder), new Set(ownSecrets)));

  test('a package gets from the camera into the bag, and stays there when the system ends the app', async () => {
    const first = start();
    await first.press('Continue');
    await first.find('BTN_LOGIN');
    assert.equal(first.isAnimationAwake(), false, 'The first screens should not need the animation library');
    await first.press('BTN_LOGIN');
    await signIn(first);
    await first.scan(OAT_DRINK.code);
    await first.find(OAT_DRINK.name);
    await first.putAway();
    await start().find('Your bag, 1');
  });

  test('a drop-off whose answer breaks off is paid once', async () => {
    const dropOffs = () => sandbox.state.history.filter(({ owner, receipt_id }) => owner === demoUser.id && receipt_id);
    const before = dropOffs().length;
    const { press, cutAnswerFrom, find, look } = start();
    await press('scanner_button_doneScanning');
    cutAnswerFrom('/api/scans/recycle');
    await press('Continue');
    await find('Your Rewards');
    assert.equal(dropOffs().length, before + 1);
    assert.equal(look(en['app.app.maintenancePopup.text']), undefined, 'Nothing has failed that the user should know');
  });

  test('every route shows', async () => {
    const visitor = start({ stores: {}, keychain: {} });
    await visitor.find('Continue');
    await tour(visitor, sandbox.url);
    withEverything(sandbox);
    const user = start();
    await user.find('Home_tap');
    await tour(user, sandbox.url);
  });

  test('a push asks the service for nothing until it is tapped, and then opens', async () => {
    const { push, pass, requests, tap, find } = start({ isInPocket: true });
    const data = { uri: 'gettobrin://settings' };
    push(data);
    await pass(10_000);
    assert.deepEqual(requests, []);
    tap(data);
    await find('settings-scroll');
  });

  test('who refuses every permission for good is told what it is for', async () => {
    const { find, press } = start({ refuses: true });
    await find('Enable camera access');
    await press('scanner_button_doneScanning');
    await find('Use your location to recycle');
  });

  const needsGoogle = platform === 'android';
  test('without Google’s services the way in by e-mail is open', { skip: !needsGoogle }, async () => {
    const fresh = start({ hasGoogle: false, stores: {}, keychain: {} });
    await fresh.press('Continue', 'BTN_LOGIN', 'Continue with Google');
    await signIn(fresh);
  });

  test('the engine of phones can compile the bundle', async () => {
    const { ok, output } = await compilation;
    assert.ok(ok, output);
  });
}
