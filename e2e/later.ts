/** `npm run later`: finds out what the first screens do without, for the browser build to put it into a later script. */
import { writeFileSync } from 'node:fs';
import { startSandbox } from '#sandbox/server';
import { buildApp } from '../bench/support/builds';
import { launch, newBrowserContext } from '../bench/support/phones';
import { openStart, readModules, STARTS } from './support/modulesOfStart';

/** What follows on the first screen by itself should find its modules too. */
const REST = 6000;

/** The answers come in another order there, and a start passes through other states. */
const SLOW_NETWORK = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 90_000 };

/** What deals with a failure is needed just when it can't be fetched, and some starts end at a permission's page. */
const AT_ONCE = /^src\/(api|core\/workflow|platform\/(network|shared)|ui\/permissions)\/|\/@redux-saga\//;

async function main() {
  const staticDir = await buildApp();
  const browser = await launch();
  const known = new Set<string>();
  const needed = new Set<string>();
  for (const start of STARTS) {
    for (const isSlow of [false, true]) {
      const sandbox = await startSandbox({ staticDir });
      const phone = await newBrowserContext(browser, sandbox);
      const page = await phone.newPage();
      const session = await phone.newCDPSession(page);
      if (isSlow) await session.send('Network.emulateNetworkConditions', SLOW_NETWORK);
      await openStart(page, sandbox, start);
      await page.waitForTimeout(REST);
      // What tells of a lost network can't be fetched then.
      for (const event of ['offline', 'online']) {
        await page.evaluate(`dispatchEvent(new Event('${event}'))`);
        await page.waitForTimeout(REST / 6);
      }
      await page.getByTestId(start.leadsOn).first().click();
      await page.waitForTimeout(REST);
      const { all, ran } = await readModules(page, staticDir);
      all.forEach((name) => known.add(name));
      ran.forEach((name) => needed.add(name));
      await phone.close();
      await sandbox.stop();
    }
  }
  await browser.close();
  const later = [...known].filter((name) => !needed.has(name) && !AT_ONCE.test(name)).sort();
  writeFileSync('tools/scripts/later.json', `${JSON.stringify(later, null, 2)}\n`);
  console.log(`${later.length} of the start's ${known.size} modules can wait`);
}

void main();
