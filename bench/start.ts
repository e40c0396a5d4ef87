/** `npx tsx bench/start.ts`: from the address to the first screen, beside an empty app made with the same tools. */
import type { BrowserContext } from '@playwright/test';
import { startSandbox } from '#sandbox/server';
import { userStorage, visitorStorage } from '../e2e/support/savedStorage';
import { buildApp, buildEmptyApp } from './support/builds';
import { median, printTable } from './support/numbers';
import { launch, newBrowserContext } from './support/phones';

const ROUNDS = 15;

/** A browser's own window loads pages, too, when it opens. */
const WINDOW_OPENS = 1500;

/**
 * Whether the element can be pressed: nothing that takes presses lies over it, and nothing around it is still fading in.
 * The launch screen may still be fading out.
 */
const CAN_BE_USED = `(element) => {
  if (!element) return false;
  const { left, top, width, height } = element.getBoundingClientRect();
  if (!element.contains(document.elementFromPoint(left + width / 2, top + height / 2))) return false;
  for (let around = element; around; around = around.parentElement) {
    if (getComputedStyle(around).opacity < 0.9) return false;
  }
  return true;
}`;

/** The milliseconds until the element can be used, and the kilobytes of all that was asked for until then. */
async function open(phone: BrowserContext, testId: string) {
  const page = await phone.newPage();
  // The page tells by itself: whoever looked into it would hold it up.
  await page.addInitScript(`{
    const canBeUsed = ${CAN_BE_USED};
    const look = () => {
      const isThere = canBeUsed(document.querySelector('[data-testid="${testId}"]'));
      requestAnimationFrame(isThere ? () => console.log('shown', performance.now()) : look);
    };
    look();
  }`);
  await page.waitForTimeout(WINDOW_OPENS);
  const message = page.waitForEvent('console', (sent) => sent.text().startsWith('shown'));
  await page.goto('/app/', { waitUntil: 'commit' });
  const time = Number((await message).text().split(' ')[1]);
  await page.waitForTimeout(500); // for answers that are still on their way
  const sizes =
    (await page.evaluate(`[...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')]
    .filter(({ startTime }) => startTime < ${time})
    .map(({ transferSize }) => transferSize)`)) as number[];
  await phone.close();
  return { time, kilobytes: sizes.reduce((sum, size) => sum + size, 0) / 1000 };
}

async function main() {
  const empty = await startSandbox({ staticDir: await buildEmptyApp() });
  const app = await startSandbox({ staticDir: await buildApp() });
  const browser = await launch();
  const starts = {
    'empty app': async () => open(await newBrowserContext(browser, empty), 'first-screen'),
    'app, first visit': async () => open(await newBrowserContext(browser, app), 'LANGUAGE'),
    'app, signed out': async () => open(await newBrowserContext(browser, app, visitorStorage), 'BTN_LOGIN'),
    // The tab bar may be drawn before the scanner's script has come.
    'app, signed in': async () =>
      open(await newBrowserContext(browser, app, userStorage(app)), 'scanner_button_doneScanning'),
  };

  const results: { name: string; runs: Awaited<ReturnType<typeof open>>[] }[] = [];
  for (const [name, start] of Object.entries(starts)) {
    const runs = [];
    // Each follows one of its own kind. After another one, the machine may have put aside what it needs.
    for (let round = 0; round < ROUNDS; round++) runs.push(await start());
    results.push({ name, runs });
  }
  printTable(
    `First screen, median of ${ROUNDS} cold starts`,
    results.map(({ name, runs }) => ({
      name,
      value: median(runs.map(({ time }) => time)),
      details: `${median(runs.map(({ kilobytes }) => kilobytes)).toFixed(0)} KB over the wire`,
    })),
  );

  await browser.close();
  await Promise.all([empty.stop(), app.stop()]);
}

void main();
