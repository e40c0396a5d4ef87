/** `npm run pictures`: draws the app's routes as phones do. */
import { mkdirSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { startSandbox } from '#sandbox/server';
import { giveEverything } from '../e2e/support/giveEverything';
import { switchMarket } from '../e2e/support/switchMarket';
import { at, exitWith } from '../tools/project.mjs';
import { bundleApp, type BundledApp } from './bundleApp';
import type { Phone, Platform } from './native/answers';
import { createPhotographer } from './photographer';
import { newPhone, screenOf, signInFirst, SYSTEMS } from './simulatedPhone';
import { startApp } from './startApp';
import { tour } from './tour';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    only: { type: 'string', default: '' },
    size: { type: 'string', default: '390x844' },
    market: { type: 'string', default: 'SE' },
    language: { type: 'string', default: 'en' },
    keyboard: { type: 'boolean', default: false },
  },
});
const { only, size, market, language, keyboard } = values;
const systems = SYSTEMS.filter((system) => !positionals.length || positionals.includes(system));
if (!systems.length) exitWith(`Name a system: ${SYSTEMS.join(' or ')}.`);

async function draw(platform: Platform, app: BundledApp) {
  const folder = `dist/pictures/${platform}-${size}-${language}`;
  mkdirSync(at(folder), { recursive: true });
  const [width, height] = size.split('x').map(Number);
  const phone: Phone = { ...newPhone(platform), screen: screenOf(platform, width, height) };
  const sandbox = await startSandbox({ signingKey: app.signingKey });
  const start = () => startApp({ ...app, serviceAddress: sandbox.url }, phone);
  const photographer = await createPhotographer();

  const first = start();
  await signInFirst(first);
  await first.putAway(); // which saves its state
  first.end();
  giveEverything(sandbox);
  const saved = switchMarket(sandbox, market, language);

  const { keychain, stores } = phone;
  for (const isSignedIn of [true, false]) {
    phone.keychain = isSignedIn ? keychain : {};
    const before = isSignedIn ? JSON.parse(stores.default!['persist:root']!) : {};
    stores.default = { 'persist:root': JSON.stringify({ ...before, ...JSON.parse(saved) }) };
    const running = start();
    await running.find(isSignedIn ? 'Home_tap' : 'BTN_LOGIN');
    await tour(running, sandbox.url, {
      only,
      async look(route) {
        if (keyboard) await running.focusFirstField();
        await photographer.take(running.views.screen(), at(folder, `${route}.png`));
      },
    });
    running.end();
  }
  await photographer.close();
  await sandbox.stop();
  process.stdout.write(`${folder}\n`);
}

async function main() {
  for (const platform of systems) {
    const { app } = await bundleApp(platform);
    await draw(platform, app);
  }
  process.exit();
}
void main();
