import assert from 'node:assert/strict';
import { devNull } from 'node:os';
import { before, test } from 'node:test';
import { at, run } from '../tools/project.mjs';
import { secretsIn } from '../tools/secretsForTests.mjs';
import { bundleApp, TESTED, type BundledApp } from './bundleApp';
import { journeys } from './journeys';
import { everyRoute } from './journeys/everyRoute';
import type { Platform } from './native/answers';
import { testOn } from './playPhone';

const compilers: Partial<Record<string, string>> = { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };
const compiler = at('node_modules/hermes-compiler/hermesc', compilers[process.platform] ?? 'linux64-bin/hermesc');

/** Bundles the app for this system, and uses it on a played phone, against a sandbox. */
export function testPhone(platform: Platform, ownSecrets: string[]) {
  let app: BundledApp;
  let folder: string;
  let compilation: ReturnType<typeof run>;

  before(async () => {
    let file: string;
    ({ app, folder, file } = await bundleApp(platform, TESTED[platform]));
    compilation = run(compiler, ['-emit-binary', '-O0', '-w', '-out', devNull, file]);
  });

  test('the bundle holds only its own secrets', () => assert.deepEqual(secretsIn(folder), new Set(ownSecrets)));

  for (const journey of journeys) if (journey !== everyRoute) journey({ platform, test: testOn(platform, () => app) });

  test('the engine of phones can compile the bundle', async () => {
    const { ok, output } = await compilation;
    assert.ok(ok, output);
  });
}

/** The longest journeys, which have a process of their own. */
export function testRoutes(platform: Platform) {
  let app: BundledApp;
  before(async () => {
    ({ app } = await bundleApp(platform, TESTED[platform]));
  });
  everyRoute({ platform, test: testOn(platform, () => app) });
}
