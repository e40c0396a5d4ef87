import { writeFileSync } from 'node:fs';
import { codeCameraArguments } from './support/codeVideo';
import { signIn } from './support/signIn';
import { test } from './support/test';
test.use({ trace: 'off', launchOptions: { executablePath: '/usr/bin/chromium', args: codeCameraArguments(`/tmp/shots/oat.y4m`) }, permissions: ['camera'] });
test('profile', async ({ page, browser }) => {
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'vibrate', { value: () => { performance.mark('X code'); return true; } });
    const f = window.fetch; window.fetch = async (...a) => { const is = String(a[0]).includes('multi_pre'); if (is) performance.mark('X fetch'); const r = await f(...a); if (is) performance.mark('X answered'); return r; };
    let dom = false;
    const look = () => { const d = document.querySelector('[role=dialog]'); if (d && !dom) { dom = true; performance.mark('X dom'); } if (d && d.getBoundingClientRect().top < innerHeight) { performance.mark('X card'); return; } requestAnimationFrame(look); };
    requestAnimationFrame(look);
  });
  await signIn(page);
  await browser.startTracing(page, { path: '/tmp/shots/trace.json', categories: ['devtools.timeline', 'blink.user_timing', 'disabled-by-default-v8.cpu_profiler', 'v8.execute'] });
  await page.getByText('Oat drink').waitFor();
  await page.waitForTimeout(300);
  await browser.stopTracing();
});
