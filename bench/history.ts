/** `npx tsx bench/history.ts`: paging through a history of 5,000 entries, beside plain boxes of a row's height. */
import { newEntry } from '#sandbox/ledger';
import { demoUser, veteranUser } from '#sandbox/seed/users';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { userStorage } from '../e2e/support/savedStorage';
import { buildApp } from './support/builds';
import { printTable } from './support/numbers';
import { launch, newBrowserContext } from './support/phones';
import { measurePaging } from './support/scrolling';

const ENTRIES = 5000;
const LAST = 'The oldest entry';

/** The seeded entries over and over, spread over this year. */
function fill({ state }: RunningSandbox) {
  const seeded = state.history.filter(({ owner, status }) => owner === veteranUser.id && status === 'SUCCESS');
  const now = Date.now();
  const step = (now - Date.UTC(new Date().getUTCFullYear(), 0)) / ENTRIES;
  const dateOf = (index: number) => new Date(now - index * step).toISOString();
  state.history = Array.from({ length: ENTRIES - 1 }, (_, index) => ({
    ...seeded[index % seeded.length]!,
    id: String(index),
    owner: demoUser.id,
    date: dateOf(index),
  }));
  state.history.push(newEntry(demoUser.id, 'lottery', { lottery_name: LAST, date: dateOf(ENTRIES - 1) }));
}

async function main() {
  const app = await startSandbox({ staticDir: await buildApp() });
  fill(app);
  const browser = await launch();
  const phone = await newBrowserContext(browser, app, userStorage(app));

  const plain = await phone.newPage();
  const boxes = '<div style="height: 59px">Entry</div>'.repeat(ENTRIES);
  await plain.setContent(`<div style="height: 100vh; overflow: auto">${boxes}${LAST}</div>`);
  const rows = [await measurePaging('plain boxes', plain, LAST)];

  const history = await phone.newPage();
  await history.goto('/app/');
  await history.getByTestId('Profile_tap').click();
  await history.getByTestId('history_btn').click();
  await history.getByTestId('history-row').first().waitFor();
  await history.waitForTimeout(1000);
  rows.push(await measurePaging('history', history, LAST));
  printTable(`Longest frame on the way through ${ENTRIES} entries, which come 20 at a time`, rows);

  await browser.close();
  await app.stop();
}

void main();
