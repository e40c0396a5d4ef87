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
  page.on('pageerror', (e) => console.log('PE', e.stack?.slice(0, 500))); page.on('console', (m) => console.log(m.type(), m.text().slice(0, 300)));
  await signIn(page);
  await page.getByText('Oat drink').waitFor({ timeout: 15000 }).catch(async () => console.log('REC', JSON.stringify(await page.evaluate(() => (globalThis as any).standIns.productAnalytics.recorded.filter((r: any) => String(r[1]).startsWith('Barcode')).map((r: any) => JSON.stringify(r, (k, x) => x instanceof Error ? x.stack : x))))));
  await page.waitForTimeout(500);
  console.log(JSON.stringify(await page.evaluate(() => ({ ...(window as any).t, r: performance.getEntriesByType('resource').map((e: any) => [e.name.slice(-50), Math.round(e.startTime), Math.round(e.responseEnd)]).filter((e: any) => e[1] > (window as any).t.code - 50) })), null, 1));
});
