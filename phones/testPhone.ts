import assert from 'node:assert/strict';
import { before, test } from 'node:test';
import { at, node, run } from '../tools/project.mjs';
import { secretsIn } from '../tools/secretsForTests.mjs';
import { bundleApp, TESTED_CHANNELS } from './bundleApp';
import { journeys } from './journeys';
import type { Platform } from './native/answers';
import { testOn } from './simulatedPhone';

const compilers: Partial<Record<string, string>> = { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };
const compiler = at('node_modules/hermes-compiler/hermesc', compilers[process.platform] ?? 'linux64-bin/hermesc');

/** `npm test` deals the tests out to several processes: the second of four has `1/4`. Without it, all run in one. */
const [share, shares] = (process.env.PHONE_SHARE ?? '0/1').split('/').map(Number) as [number, number];

/** Bundles the app for this system, and uses it on a simulated phone, against a sandbox. */
export function testPhone(platform: Platform, ownSecrets: string[]) {
  let bundle: Awaited<ReturnType<typeof bundleApp>>;
  before(async () => {
    bundle = await bundleApp(platform, TESTED_CHANNELS[platform]);
  });

  let dealt = 0;
  const dealTest = () => dealt++ % shares === share;

  if (dealTest()) {
    test('the bundle holds only its own secrets', () =>
      assert.deepEqual(secretsIn(bundle.folder), new Set(ownSecrets)));
  }
  if (dealTest()) {
    test('the engine of phones can compile the bundle', async () => {
      const { ok, output } = await run(compiler, ['-emit-binary', '-O0', '-w', bundle.file]);
      assert.ok(ok, output);
    });
  }
  if (platform === 'android' && dealTest()) {
    test('a phone stays open from one command to the next', async () => {
      const world = `test${process.pid}`;
      const ask = (who: string, ...words: string[]) => node(['phones/live/client.mjs', `${world}/${who}`, ...words]);
      try {
        await ask('anna', 'start');
        const { output } = await ask('anna', 'press', 'Continue');
        assert.match(output, /^\[Log in\]$/m);
      } finally {
        await ask('world', 'stop');
      }
    });
  }
  const testHere = testOn(platform, () => bundle.app);
  for (const journey of journeys) journey({ platform, test: (name, walk) => dealTest() && testHere(name, walk) });
}
