/** `npx tsx bench/bag.ts`: scrolling through a bag of 1,000 packages, beside as many rows of plain text. */
import type { Page } from '@playwright/test';
import { newScan } from '#sandbox/scan';
import { demoUser } from '#sandbox/seed/users';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { buildApp } from './support/builds';
import { median, printTable } from './support/numbers';
import { launch, newPhone, userMemory } from './support/phones';

const PACKAGES = 1000;
const ROUNDS = 3;
const HOUR = 3_600_000;

/** A frame that misses its turn takes twice as long as the others, 16.7 ms. */
const DROPPED = 25;

function fillBag({ state }: RunningSandbox) {
  state.scans = Array.from({ length: PACKAGES }, (_, index) => {
    const product = state.packages[index % state.packages.length]!;
    const createdAt = new Date(Date.now() - index * HOUR).toISOString();
    return newScan({ owner: demoUser.id, code: product.code, product, createdAt });
  }).reverse();
}

/** Moves the page's longest list by a quarter of the screen a frame, to its end, and answers what each frame took. */
const scroll = (page: Page) =>
  page.evaluate(`new Promise((resolve) => {
    const hidden = (element) => element.scrollHeight - element.clientHeight;
    const list = [...document.querySelectorAll('*')].reduce((a, b) => (hidden(b) > hidden(a) ? b : a));
    const frames = [];
    let last = performance.now();
    const step = () => {
      const now = performance.now();
      frames.push(now - last);
      last = now;
      if (list.scrollTop + list.clientHeight >= list.scrollHeight - 1) return resolve(frames.slice(1));
      list.scrollTop += 200;
      requestAnimationFrame(step);
    };
    requestAnimationFrame(step);
  })`) as Promise<number[]>;

async function main() {
  const app = await startSandbox({ staticDir: await buildApp() });
  fillBag(app);
  const browser = await launch();
  const phone = await newPhone(browser, app, userMemory(app));

  const plain = await phone.newPage();
  await plain.setContent(`<div style="height: 100vh; overflow: auto">${'<p>Package</p>'.repeat(PACKAGES)}</div>`);
  const bag = await phone.newPage();
  await bag.goto('/app/#recycling-bag');
  await bag.getByText('Today').first().waitFor();

  const rows = [];
  for (const [name, page] of Object.entries({ 'plain text': plain, bag })) {
    await page.bringToFront();
    const runs = [];
    for (let round = 0; round < ROUNDS; round++) {
      runs.push(await scroll(page));
      await page.evaluate(`document.querySelectorAll('*').forEach((element) => (element.scrollTop = 0))`);
      await page.waitForTimeout(500);
    }
    const dropped = median(runs.map((frames) => frames.filter((time) => time > DROPPED).length));
    rows.push({
      name,
      value: median(runs.map((frames) => Math.max(...frames))),
      details: `${dropped} of ${median(runs.map(({ length }) => length))} frames dropped`,
    });
  }
  printTable(`Longest frame, median of ${ROUNDS} ways through ${PACKAGES} packages`, rows);

  await browser.close();
  await app.stop();
}

void main();
