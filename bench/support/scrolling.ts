import type { Page } from '@playwright/test';
import { median } from './numbers';

export const ROUNDS = 3;

/** A frame that misses its turn takes twice as long as the others, 16.7 ms. */
const DROPPED = 25;

/**
 * Moves the page's longest list by a quarter of the screen a frame, to its end, and answers what each frame took. A
 * list that grows has ended when it shows its last text.
 */
const scroll = (page: Page, lastText = '') =>
  page.evaluate(`new Promise((resolve) => {
    const hidden = (element) => element.scrollHeight - element.clientHeight;
    const list = [...document.querySelectorAll('*')].reduce((a, b) => (hidden(b) > hidden(a) ? b : a));
    const frames = [];
    let last = performance.now();
    const step = () => {
      const now = performance.now();
      frames.push(now - last);
      last = now;
      const isAtEnd = list.scrollTop + list.clientHeight >= list.scrollHeight - 1;
      if (isAtEnd && list.textContent.includes(${JSON.stringify(lastText)})) return resolve(frames.slice(1));
      list.scrollTop += 200;
      requestAnimationFrame(step);
    };
    requestAnimationFrame(step);
  })`) as Promise<number[]>;

/** A table's row: the longest frame on the way through the page's list. */
export async function measureScrolling(name: string, page: Page) {
  await page.bringToFront();
  const runs = [];
  for (let round = 0; round < ROUNDS; round++) {
    runs.push(await scroll(page));
    await page.evaluate(`document.querySelectorAll('*').forEach((element) => (element.scrollTop = 0))`);
    await page.waitForTimeout(500);
  }
  const dropped = median(runs.map((frames) => frames.filter((time) => time > DROPPED).length));
  return {
    name,
    value: median(runs.map((frames) => Math.max(...frames))),
    details: `${dropped} of ${median(runs.map(({ length }) => length))} frames dropped`,
  };
}

/** The same for a list that fetches its pages on the way, which it does only once. */
export async function measurePaging(name: string, page: Page, lastText: string) {
  await page.bringToFront();
  const frames = await scroll(page, lastText);
  const over = (limit: number) => frames.filter((time) => time > limit).length;
  return {
    name,
    value: Math.max(...frames),
    details: `${over(DROPPED)} of ${frames.length} frames dropped, ${over(50)} over 50 ms`,
  };
}
