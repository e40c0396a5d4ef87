import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import path from 'node:path';
import { after, before, test } from 'node:test';
import { at, root, run } from '../tools/project.mjs';
import { secretsIn } from '../tools/secretsForTests.mjs';
import { bundleApp, type BundledApp } from './bundleApp';
import { journeys } from './journeys';
import type { Platform } from './native/answers';
import { testOn } from './playPhone';

const compilers: Partial<Record<string, string>> = { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };
const compiler = at('node_modules/hermes-compiler/hermesc', compilers[process.platform] ?? 'linux64-bin/hermesc');

type Options = { channel: string; ownSecrets: string[] };

/** Bundles the app for this system, and uses it on a played phone, against a sandbox. */
export function testPhone(platform: Platform, { channel, ownSecrets }: Options) {
  mkdirSync(at('dist'), { recursive: true });
  const folder = path.relative(root, mkdtempSync(at('dist', `${platform}-`)));
  let app: BundledApp;
  let compilation: ReturnType<typeof run>;

  before(async () => {
    const bundled = await bundleApp(platform, folder, channel);
    app = bundled.app;
    compilation = run(compiler, ['-emit-binary', '-O0', '-w', '-out', at(folder, 'bundle.hbc'), bundled.file]);
  });
  after(() => rmSync(at(folder), { recursive: true }));

  test('the bundle holds only its own secrets', () => assert.deepEqual(secretsIn(folder), new Set(ownSecrets)));

  for (const journey of journeys) journey({ platform, test: testOn(platform, () => app) });

  test('the engine of phones can compile the bundle', async () => {
    const { ok, output } = await compilation;
    assert.ok(ok, output);
  });
}
