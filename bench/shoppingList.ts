/** `npx tsx bench/shoppingList.ts`: how long lists of 10 and of 100 products take to show a letter and a tick. */
import type { Page } from '@playwright/test';
import { weekend } from '#sandbox/seed/shoppingLists';
import { demoUser } from '#sandbox/seed/users';
import { startSandbox } from '#sandbox/server';
import { userStorage } from '../e2e/support/savedStorage';
import { buildApp } from './support/builds';
import { median, printTable } from './support/numbers';
import { launch, newBrowserContext } from './support/phones';

const TIMES = 7;
/** A phone's processor is so many times as slow. */
const SLOWDOWN = 4;

/** The longest frame of the second after an input, which has the service's answer, too. */
const longestFrameAfter = (page: Page, input: string) =>
  page.evaluate(`new Promise((resolve) => {
    const begin = performance.now();
    let [last, longest] = [begin, 0];
    (() => { ${input} })();
    const step = () => {
      const now = performance.now();
      longest = Math.max(longest, now - last);
      last = now;
      if (now - begin > 1000) resolve(longest);
      else requestAnimationFrame(step);
    };
    requestAnimationFrame(step);
  })`) as Promise<number>;

const INPUTS = {
  letter: `const box = document.querySelectorAll('input[aria-label="Name"]')[INDEX];
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value').set.call(box, box.value + 'x');
    box.dispatchEvent(new Event('input', { bubbles: true }));`,
  tick: `document.querySelectorAll('[role=checkbox]')[INDEX].click();`,
};

async function main() {
  const app = await startSandbox({ staticDir: await buildApp() });
  const browser = await launch();
  const rows = [];
  for (const input of ['letter', 'tick'] as const) {
    for (const amount of [10, 100]) {
      const products = Array.from({ length: amount }, (_, index) => {
        return { id: `${index}`, name: `Product ${index}`, amount: 1, completed: false };
      });
      app.state.shoppingLists = [{ ...weekend, owner: demoUser.id, members: [demoUser.id], products }];
      const phone = await newBrowserContext(browser, app, {
        ...userStorage(app),
        'app/persist:root': {
          ...userStorage(app)['app/persist:root'],
          appSettings: JSON.stringify({
            tobrinOnboardingSeen: true,
            firstRun: false,
            isRateModalWasShown: true,
            isShoppingListTooltipSeen: true,
            isShoppingProductTooltipsSeen: true,
          }),
        },
      });
      const page = await phone.newPage();
      await page.goto('/app/#shopping-lists-view');
      await page.getByText(weekend.name).last().click();
      await page.getByRole('checkbox').first().waitFor();
      await page.waitForTimeout(3000);
      await (await phone.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
      const times: number[] = [];
      for (let time = 0; time < TIMES; time++) {
        times.push(await longestFrameAfter(page, INPUTS[input].replace('INDEX', `${time}`)));
        await page.waitForTimeout(1500);
      }
      rows.push({
        name: `${input}, ${amount} products`,
        value: median(times),
        details: times.map(Math.round).join(' '),
      });
      await phone.close();
    }
  }
  printTable(`Longest frame after an input, median of ${TIMES}`, rows);
  await browser.close();
  await app.stop();
}

void main();
