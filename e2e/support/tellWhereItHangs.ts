import { writeFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import type { CDPSession, Page, TestInfo } from '@playwright/test';

const PATIENCE = 5000;

const inTime = <Answer>(answer: Promise<Answer>) => Promise.race([answer.catch(() => undefined), wait(PATIENCE)]);

async function describeStandstill(debugging: CDPSession) {
  const paused = new Promise<string>((resolve) =>
    debugging.once('Debugger.paused', ({ callFrames }) =>
      resolve(
        callFrames
          .map(({ functionName, url, location }) => {
            const { lineNumber, columnNumber = 0 } = location;
            return `${functionName || '(no name)'} ${url}:${lineNumber + 1}:${columnNumber + 1}`;
          })
          .join('\n'),
      ),
    ),
  );
  void debugging.send('Debugger.pause').catch(() => undefined);
  return (await inTime(paused)) ?? 'It runs no script: the page is gone, or the browser itself stands still.';
}

/**
 * With the setting HANGS a page that is silent when its test has failed leaves a file that says where it hangs. Not
 * always: under a debugger the browser itself stands still far more often.
 */
export async function tellWhereItHangs(page: Page, info: TestInfo, use: () => Promise<void>) {
  if (!process.env.HANGS) return use();
  // A page that stands still takes no new connection, and none that was only opened.
  const debugging = await page.context().newCDPSession(page);
  await debugging.send('Debugger.enable');
  await use();
  if (info.status === info.expectedStatus || (await inTime(page.evaluate('true')))) return;
  const path = info.outputPath('hangs.txt');
  writeFileSync(path, await describeStandstill(debugging));
  await info.attach('hangs', { path, contentType: 'text/plain' });
}
