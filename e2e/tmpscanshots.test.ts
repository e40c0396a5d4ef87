import { codeCameraArguments } from './support/codeVideo';
import { signIn } from './support/signIn';
import { expect, test } from './support/test';

const video = process.env.VIDEO ?? 'idle';
const [width, height] = (process.env.SIZE ?? '390x844').split('x').map(Number) as [number, number];
test.use({
  viewport: { width, height },
  launchOptions: { executablePath: '/usr/bin/chromium', args: codeCameraArguments(`/tmp/shots/${video}.y4m`) },
  permissions: ['camera'],
  deviceScaleFactor: 2,
});
test('shots', async ({ page, sandbox }) => {
  page.on('console', (m) => m.type() === 'error' && console.log('CONSOLE', m.text().slice(0, 400)));
  page.on('pageerror', (e) => console.log('PAGEERROR', e.message.slice(0, 600)));
  await signIn(page);
  const shot = (name: string) => page.screenshot({ path: `/tmp/shots/${video}-${width}-${name}.png` });
  const steps = (process.env.STEPS ?? 'wait:1500,shot:a').split(',');
  for (const step of steps) {
    const [verb, ...rest] = step.split(':'); const arg = rest.join(':');
    if (verb === 'wait') await page.waitForTimeout(Number(arg));
    if (verb === 'shot') await shot(arg);
    if (verb === 'click') await page.getByRole('button', { name: arg }).first().click();
    if (verb === 'radio') await page.getByRole('radio', { name: arg }).first().click();
    if (verb === 'text') await page.getByText(arg).first().click();
    if (verb === 'see') await expect(page.getByText(arg).first()).toBeVisible({ timeout: 15000 });
    if (verb === 'go') await page.evaluate((route) => {
      const key = (o: object, start: string) => Object.keys(o).find((k) => k.startsWith(start))!;
      const root = document.getElementById('root') as any;
      const stack = [root[key(root, '__reactContainer')]]; 
      while (stack.length) { const f = stack.pop(); if (!f) continue; const n = f.memoizedProps?.navigation; if (n?.navigate && n?.getState?.()?.routeNames?.includes(route)) { n.navigate(route); return; } stack.push(f.sibling, f.child); }
      throw new Error('no navigation');
    }, arg);
    if (verb === 'disturb') sandbox.steer.disturb(JSON.parse(arg.replaceAll(';', ',')));
  }
});
