/** `npx tsx bench/rewards.ts`: scrolling through 500 coupons and 200 partners, beside plain boxes of a coupon's height. */
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { userStorage } from '../e2e/support/savedStorage';
import { untilLoadedAhead } from '../e2e/support/untilLoadedAhead';
import { buildApp } from './support/builds';
import { printTable } from './support/numbers';
import { launch, newBrowserContext } from './support/phones';
import { measureScrolling, ROUNDS } from './support/scrolling';

const COUPONS = 500;
const PARTNERS = 200;

const repeat = <Item extends { id: string }>(items: Item[], length: number) =>
  Array.from({ length }, (_, index) => {
    const item = items[index % items.length]!;
    return index < items.length ? item : { ...item, id: `${item.id}-${index}` };
  });

function stock({ state }: RunningSandbox) {
  const partners = state.brands.filter(({ isPartner }) => isPartner);
  const offered = state.coupons.filter(({ brand, end }) => brand && Date.parse(end) > Date.now());
  state.brands = repeat(partners, PARTNERS);
  state.coupons = repeat(offered, COUPONS);
}

async function main() {
  const app = await startSandbox({ staticDir: await buildApp() });
  stock(app);
  const browser = await launch();
  const phone = await newBrowserContext(browser, app, userStorage(app));

  const plain = await phone.newPage();
  const boxes = '<p style="height: 201px">Coupon</p>'.repeat(COUPONS);
  await plain.setContent(`<div style="height: 100vh; overflow: auto">${boxes}</div>`);
  const rows = [await measureScrolling('plain boxes', plain)];

  const store = await phone.newPage();
  await store.goto('/app/');
  await store.getByTestId('Rewards_tap').click();
  for (const [tab, first] of Object.entries({ coupons: 'Active vouchers', partners: 'Bladvik' })) {
    await store.getByTestId(tab).click();
    await store.getByText(first).first().waitFor();
    await untilLoadedAhead(store);
    rows.push(await measureScrolling(tab, store));
  }
  printTable(`Longest frame, median of ${ROUNDS} ways through ${COUPONS} coupons and ${PARTNERS} partners`, rows);

  await browser.close();
  await app.stop();
}

void main();
