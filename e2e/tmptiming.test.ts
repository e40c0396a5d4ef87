import { codeCameraArguments } from './support/codeVideo';
import { signIn } from './support/signIn';
import { test } from './support/test';
test.use({ launchOptions: { executablePath: '/usr/bin/chromium', args: codeCameraArguments(`/tmp/shots/oat.y4m`) }, permissions: ['camera'] });
test('timing', async ({ page }) => {
  await page.addInitScript(() => {
    const w = window as any; w.t = {};
    Object.defineProperty(navigator, 'vibrate', { value: () => { w.t.code ??= performance.now(); return true; } });
    const look = () => { const d = document.querySelector('[role=dialog]'); if (d && !w.t.dom) w.t.dom = performance.now(); if (d && d.getBoundingClientRect().top < innerHeight) { w.t.card = performance.now(); return; } requestAnimationFrame(look); };
    requestAnimationFrame(look);
  });
  await signIn(page);
  await page.getByText('Oat drink').waitFor();
  await page.waitForTimeout(500);
  console.log(JSON.stringify(await page.evaluate(() => ({ ...(window as any).t, r: performance.getEntriesByType('resource').map((e: any) => [e.name.slice(-50), Math.round(e.startTime), Math.round(e.responseEnd)]).filter((e: any) => e[1] > (window as any).t.code - 50) })), null, 1));
});
