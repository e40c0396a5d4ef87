import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { after, before, test } from 'node:test';
import vm from 'node:vm';
import { at, exportApp, filesIn, root, run } from '../tools/project.mjs';
import { everySecret, secretsIn } from '../tools/secretsForTests.mjs';
import { journeys } from './journeys';
import type { Phone } from './native/answers';
import { testOn } from './playPhone';
import { readExpoModules } from './readExpoModules';
import { readSpecs } from './readSpecs';
import type { App } from './startApp';

const compilers: Partial<Record<string, string>> = { darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };
const compiler = at('node_modules/hermes-compiler/hermesc', compilers[process.platform] ?? 'linux64-bin/hermesc');

type Options = { channel: string; ownSecrets: string[] };

/** Bundles the app for this system, and uses it on a played phone, against a sandbox. */
export function testPhone(platform: Phone['platform'], { channel, ownSecrets }: Options) {
  mkdirSync(at('dist'), { recursive: true });
  const folder = path.relative(root, mkdtempSync(at('dist', `${platform}-`)));
  let app: Omit<App, 'serviceAddress'>;
  let compilation: ReturnType<typeof run>;

  before(async () => {
    const { ok, output } = await exportApp(platform, folder, everySecret(channel), '--no-bytecode', '--no-minify');
    assert.ok(ok, output);
    const bundle = filesIn(at(folder)).find((file) => file.endsWith('.js'))!;
    compilation = run(compiler, ['-emit-binary', '-O0', '-w', '-out', at(folder, 'bundle.hbc'), bundle]);
    app = {
      script: new vm.Script(readFileSync(bundle, 'utf8'), { filename: 'bundle.js' }),
      packages: { ...readSpecs(platform), expo: readExpoModules(platform) },
    };
  });
  after(() => rmSync(at(folder), { recursive: true }));

  test('the bundle holds only its own secrets', () => assert.deepEqual(secretsIn(folder), new Set(ownSecrets)));

  for (const journey of journeys) journey({ platform, test: testOn(platform, () => app) });

  test('the engine of phones can compile the bundle', async () => {
    const { ok, output } = await compilation;
    assert.ok(ok, output);
  });
}
