/** `npx tsx bench/bag.ts`: scrolling through a bag of 1,000 packages, beside as many rows of plain text. */
import { newScan } from '#sandbox/scan';
import { demoUser } from '#sandbox/seed/users';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { userStorage } from '../e2e/support/savedStorage';
import { buildApp } from './support/builds';
import { printTable } from './support/numbers';
import { launch, newBrowserContext } from './support/phones';
import { measureScrolling, ROUNDS } from './support/scrolling';

const PACKAGES = 1000;
const HOUR = 3_600_000;

function fillBag({ state }: RunningSandbox) {
  state.scans = Array.from({ length: PACKAGES }, (_, index) => {
    const product = state.packages[index % state.packages.length]!;
    const createdAt = new Date(Date.now() - index * HOUR).toISOString();
    return newScan({ owner: demoUser.id, code: product.code, product, createdAt });
  }).reverse();
}

async function main() {
  const app = await startSandbox({ staticDir: await buildApp() });
  fillBag(app);
  const browser = await launch();
  const phone = await newBrowserContext(browser, app, userStorage(app));

  const plain = await phone.newPage();
  await plain.setContent(`<div style="height: 100vh; overflow: auto">${'<p>Package</p>'.repeat(PACKAGES)}</div>`);
  const bag = await phone.newPage();
  await bag.goto('/app/#recycling-bag');
  await bag.getByText('Today').first().waitFor();

  const rows = [await measureScrolling('plain text', plain), await measureScrolling('bag', bag)];
  printTable(`Longest frame, median of ${ROUNDS} ways through ${PACKAGES} packages`, rows);

  await browser.close();
  await app.stop();
}

void main();
