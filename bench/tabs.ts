/** `npx tsx bench/tabs.ts`: from the first press on each tab to its content, beside a press that only paints. */
import type { Page } from '@playwright/test';
import { startSandbox } from '#sandbox/server';
import { buildApp } from './support/builds';
import { median, printTable } from './support/numbers';
import { launch, newPhone, untilLoadedAhead, userMemory } from './support/phones';

const ROUNDS = 5;

/** Each tab with a text that its first screen takes from the user's data. */
const TABS = { Home: 'Guides', Journey: 'Level', Rewards: 'Coupons', Profile: 'Dropped off waste' };

/** The milliseconds from the press until the frame after the one in which the text has come. */
async function press(page: Page, testId: string, text: string) {
  await page.evaluate(`{
    globalThis.took = undefined;
    const count = () => document.body.textContent.split(${JSON.stringify(text)}).length;
    const before = count();
    addEventListener('pointerup', ({ timeStamp }) => {
      const look = () => requestAnimationFrame(count() > before ? () => (took = performance.now() - timeStamp) : look);
      look();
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
    const phone = await newPhone(browser, app, userMemory(app));
    const page = await phone.newPage();
    await page.setContent('<button data-testid="plain" onclick="this.after(`Pressed`)">Press</button>');
    times.get('plain button')!.push(await press(page, 'plain', 'Pressed'));

    await page.goto('/app/');
    await page.getByTestId('Home_tap').waitFor();
    for (const [tab, text] of Object.entries(TABS)) {
      await untilLoadedAhead(page);
      times.get(tab)!.push(await press(page, `${tab}_tap`, text));
    }
    await phone.close();
  }
  printTable(
    `First visit of a tab, median of ${ROUNDS}`,
    [...times].map(([name, values]) => ({ name, value: median(values) })),
  );

  await browser.close();
  await app.stop();
}

void main();
