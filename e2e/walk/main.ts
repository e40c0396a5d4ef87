/** `npm run walk -- --seed 7 [--seeds 10] [--rounds 15]`: uses the app at random, and tells what breaks. */
import { randomInt } from 'node:crypto';
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { packages } from '#sandbox/seed/packages';
import { startSandbox } from '#sandbox/server';
import { buildApp } from '../../bench/support/builds';
import { findChromium } from '../../tools/chromium.mjs';
import { codeCameraArguments, writeCodeVideo } from '../support/codeVideo';
import { walk } from './walk';

const LINES_TOLD = 25;

async function walkSeed(staticDir: string, seed: number, rounds: number) {
  const folder = path.resolve('.cache/walk', String(seed));
  const [video, picture, log] = ['camera.y4m', 'finding.png', 'steps.txt'].map((name) => path.join(folder, name));
  mkdirSync(folder, { recursive: true });
  // Every third walk is one without packages.
  const hasPackages = seed % 3 > 0;
  writeCodeVideo(video!, hasPackages ? [{ text: packages[0]!.code }, [], [], { text: '4006381333931' }, [], []] : [[]]);

  const sandbox = await startSandbox({ staticDir });
  const browser = await chromium.launch({
    executablePath: await findChromium(),
    args: codeCameraArguments(video!),
    handleSIGTERM: false,
  });
  const page = await browser.newPage({
    baseURL: sandbox.url,
    viewport: { width: 390, height: 844 },
    locale: 'en-SE',
    geolocation: { latitude: 59.3343, longitude: 18.0625 },
    permissions: ['camera', 'geolocation', 'clipboard-read', 'clipboard-write'],
  });
  // tsx wraps named functions in this helper, also those that are sent into the page.
  await page.addInitScript('globalThis.__name = (named) => named');

  const steps: string[] = [];
  try {
    await walk({ page, sandbox, seed, rounds, hasPackages, note: (line) => steps.push(line) });
    console.log(`Seed ${seed}: nothing found in ${steps.length} steps.`);
  } catch (finding) {
    process.exitCode = 1;
    await page.screenshot({ path: picture, timeout: 30_000 }).catch(() => {});
    console.log([`\nSeed ${seed}, the last steps:`, ...steps.slice(-LINES_TOLD), String(finding)].join('\n'));
    console.log(`The screen and all steps are in ${path.relative('.', folder)}.`);
    console.log(`Again, as far as the timing is the same: npm run walk -- --seed ${seed} --rounds ${rounds}\n`);
  } finally {
    writeFileSync(log!, steps.join('\n'));
    await browser.close();
    await sandbox.stop();
  }
}

async function main() {
  const { values } = parseArgs({
    options: {
      seed: { type: 'string', default: String(randomInt(100_000)) },
      seeds: { type: 'string', default: '1' },
      rounds: { type: 'string', default: '15' },
    },
  });
  if (!Object.values(values).every((value) => /^\d+$/.test(value)))
    throw new Error('Each option takes a whole number.');
  const staticDir = await buildApp();
  for (let count = 0; count < Number(values.seeds); count++) {
    await walkSeed(staticDir, Number(values.seed) + count, Number(values.rounds));
  }
}

void main();
