/** `npx tsx bench/tabs.ts`: from the first press on each tab to its content, beside a press that only paints. */
import type { Page } from '@playwright/test';
import { startSandbox } from '#sandbox/server';
import { userStorage } from '../e2e/support/savedStorage';
import { untilLoadedAhead } from '../e2e/support/untilLoadedAhead';
import { buildApp } from './support/builds';
import { median, printTable } from './support/numbers';
import { launch, newBrowserContext } from './support/phones';

const ROUNDS = 5;

/** Each tab with a text of its first screen that the service has to send: a challenge, a coupon, the top charity. */
const TABS = { Home: 'Tin hero', Journey: 'Tin hero', Rewards: 'A cinnamon bun', Profile: 'Clean Coast' };

/** The milliseconds from the press until the end of the first frame that draws the text. */
async function press(page: Page, testId: string, text: string) {
  await page.evaluate(`{
    const isDrawn = () => {
      const found = document.evaluate('//*[contains(text(), "${text}")]', document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE);
      const elements = Array.from({ length: found.snapshotLength }, (_, place) => found.snapshotItem(place));
      return elements.some((element) => element.checkVisibility({ opacityProperty: true }));
    };
    if (isDrawn()) throw new Error('"${text}" is there before the press.');
    addEventListener('pointerup', ({ timeStamp }) => {
      const end = () => (globalThis.took = performance.now() - timeStamp);
      const look = () => (isDrawn() ? setTimeout(end) : requestAnimationFrame(look));
      requestAnimationFrame(look);
    }, { once: true, capture: true });
  }`);
  await page.getByTestId(testId).click();
  return (await (await page.waitForFunction('globalThis.took')).jsonValue()) as number;
}

async function main() {
  const app = await startSandbox({ staticDir: await buildApp() });
  const browser = await launch();
  const times = new Map(['plain button', ...Object.keys(TABS)].map((name) => [name, [] as number[]]));

  for (let round = 0; round < ROUNDS; round++) {
    const plain = await browser.newPage();
    await plain.setContent('<button data-testid="plain" onclick="this.textContent = `Done`">Press</button>');
    times.get('plain button')!.push(await press(plain, 'plain', 'Done'));
    await plain.close();

    // A start for each tab, so that none finds the data or the scripts that another has fetched.
    for (const [tab, text] of Object.entries(TABS)) {
      const phone = await newBrowserContext(browser, app, userStorage(app));
      const page = await phone.newPage();
      await page.goto('/app/');
      await page.getByTestId(`${tab}_tap`).waitFor();
      await untilLoadedAhead(page);
      times.get(tab)!.push(await press(page, `${tab}_tap`, text));
      await phone.close();
    }
  }
  printTable(
    `First visit of a tab, once the start has settled, median of ${ROUNDS}`,
    [...times].map(([name, values]) => ({ name, value: median(values) })),
  );

  await browser.close();
  await app.stop();
}

void main();
