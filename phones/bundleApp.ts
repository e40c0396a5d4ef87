import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { loadYoga } from 'yoga-layout/load';
import { at, exportApp, filesIn } from '../tools/project.mjs';
import { everySecret } from '../tools/secretsForTests.mjs';
import type { Platform } from './native/answers';
import { readExpoModules } from './readExpoModules';
import { readSpecs } from './readSpecs';
import type { App } from './startApp';

export type BundledApp = Omit<App, 'serviceAddress'> & {
  /** What it signs payments with. */
  signingKey?: string;
};

/** Bundles the app for a system into this folder, and reads what its packages define natively. */
export async function bundleApp(platform: Platform, folder: string, channel = 'Release') {
  const settings: Record<string, string | undefined> = everySecret(channel);
  const { ok, output } = await exportApp(platform, folder, settings, '--no-bytecode', '--no-minify');
  assert.ok(ok, output);
  const file = filesIn(at(folder)).find((name) => name.endsWith('.js'))!;
  const app: BundledApp = {
    signingKey: settings[`EXPO_PUBLIC_${channel === 'Staging' ? 'STAGING_' : ''}CLIENT_SECRET`],
    script: new vm.Script(readFileSync(file, 'utf8'), { filename: 'bundle.js' }),
    yoga: await loadYoga(),
    packages: { ...readSpecs(platform), expo: readExpoModules(platform) },
  };
  return { app, file };
}
