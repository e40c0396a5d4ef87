import assert from 'node:assert/strict';
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
} from 'node:fs';
import vm from 'node:vm';
import { loadYoga } from 'yoga-layout/load';
import { at, exportApp, filesIn, fingerprint } from '../tools/project.mjs';
import { everySecret } from '../tools/secretsForTests.mjs';
import type { Platform } from './native/answers';
import { readExpoModules } from './readExpoModules';
import { readSpecs } from './readSpecs';
import type { App } from './startApp';

export type BundledApp = Omit<App, 'serviceAddress'> & {
  /** What it signs payments with. */
  signingKey?: string;
};

const FOLDER = 'dist/phones';

/** The machine's clock, by which files are dated. A world replaces `Date` with its own. */
const { now } = Date;

/** Longer than a run takes to make a bundle or to read it. */
const UNUSED_FOR = 30 * 60_000;

function removeUnused(platform: Platform) {
  for (const name of readdirSync(at(FOLDER)).filter((each) => each.startsWith(platform))) {
    const lastUse = statSync(at(FOLDER, name), { throwIfNoEntry: false })?.mtimeMs;
    if (lastUse && lastUse < now() - UNUSED_FOR) rmSync(at(FOLDER, name), { recursive: true, force: true });
  }
}

/** The bundle of this kind that was made or used last. */
function findLast(kind: string) {
  if (!existsSync(at(FOLDER))) return undefined;
  const isWhole = new RegExp(`^${kind}[0-9a-f]{64}$`);
  const lastUseOf = (name: string) => statSync(at(FOLDER, name)).mtimeMs;
  return readdirSync(at(FOLDER))
    .filter((name) => isWhole.test(name))
    .sort((one, other) => lastUseOf(other) - lastUseOf(one))[0];
}

/** The folder of a bundle. It is made when there is none of the same sources and settings, and is whole from the start. */
async function bundleOf(platform: Platform, channel: string, settings: object, takesLast: boolean) {
  const kind = `${platform}-${channel}-`;
  const last = takesLast && findLast(kind);
  const bundle = `${FOLDER}/${last || kind + fingerprint(settings)}`;
  if (!existsSync(at(bundle))) {
    mkdirSync(at(FOLDER), { recursive: true });
    const draft = mkdtempSync(at(FOLDER, `${platform}-`));
    const { ok, output } = await exportApp(platform, draft, settings, '--no-bytecode', '--no-minify');
    assert.ok(ok, output);
    if (!existsSync(at(bundle))) renameSync(draft, at(bundle)); // another run may have been faster
    removeUnused(platform);
  }
  utimesSync(at(bundle), now() / 1000, now() / 1000);
  return bundle;
}

/** Whose app the tests use: each system's is of another channel. */
export const TESTED_CHANNELS: Record<Platform, string> = { android: 'Release', ios: 'Staging' };

/** Bundles the app for a system, unless the last bundle will do, and reads what its packages define natively. */
export async function bundleApp(platform: Platform, channel = 'Release', takesLast = false) {
  const settings: Record<string, string | undefined> = everySecret(channel);
  const folder = await bundleOf(platform, channel, settings, takesLast);
  const file = filesIn(at(folder)).find((name) => name.endsWith('.js'))!;
  const app: BundledApp = {
    signingKey: settings[`EXPO_PUBLIC_${channel === 'Staging' ? 'STAGING_' : ''}CLIENT_SECRET`],
    script: new vm.Script(readFileSync(file, 'utf8'), { filename: 'bundle.js' }),
    yoga: await loadYoga(),
    packages: { ...readSpecs(platform), expo: readExpoModules(platform) },
  };
  return { app, folder, file };
}
