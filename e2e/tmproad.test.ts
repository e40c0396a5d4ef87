import { codeCameraArguments, writeCodeVideo } from './support/codeVideo';
import { expect, test } from './support/test';

const [width, height] = (process.env.SIZE ?? '390x844').split('x').map(Number) as [number, number];
writeCodeVideo('/tmp/road/two.y4m', [{ text: '9520001100215' }, { text: '9520001300233' }]);
test.use({
  viewport: { width, height },
  launchOptions: { executablePath: '/usr/bin/chromium', args: codeCameraArguments('/tmp/road/two.y4m') },
  permissions: ['camera', 'geolocation'],
  geolocation: { latitude: 59.334591, longitude: 18.06324 },
  deviceScaleFactor: 2,
  hasTouch: true, isMobile: true,
});
test('road', async ({ page, sandbox }) => {
  test.setTimeout(150000);
  let n = 0;
  const shot = async (name: string) => { await page.screenshot({ path: `/tmp/road/s/${width}-${String(++n).padStart(2, '0')}-${name}.png` }); console.log('shot', n, name); };
  page.on('console', (m) => m.type() === 'error' && console.log('CONSOLE', m.text().slice(0, 400)));
  page.on('pageerror', (e) => console.log('PAGEERROR', e.message.slice(0, 600)));
  page.on('response', (r) => r.status() >= 400 && console.log('HTTP', r.status(), r.url()));
  await page.addInitScript(() => {
    const w = window as any; w.tracks = [];
    const gum = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (c) => { const s = await gum(c); w.tracks.push(...s.getTracks()); w.look(); return s; };
    w.look = () => w.tracks.forEach((t: any) => (t.enabled = !sessionStorage.away));
  });
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await page.goto('/app/');
  await button('Change').click(); await page.waitForTimeout(600); await shot('countries');
  await button('Sweden').first().click(); await page.waitForTimeout(600); await shot('country-se');
  await button('Continue').click();
  await page.getByTestId('BTN_LOGIN').click();
  await button('Continue with email').click();
  await page.getByTestId('fld-username').fill('demo@example.com');
  await page.getByTestId('fld-password').fill('recycle1');
  await page.getByTestId('btn-login').click();
  await page.getByTestId('Home_tap').waitFor();
  await page.waitForTimeout(300); await shot('scanner');
  await page.getByRole('dialog', { name: 'Oat drink' }).waitFor(); await page.waitForTimeout(500);
  await shot('card1');
  await page.mouse.click(200, 200);
  await page.getByRole('dialog', { name: 'Crushed' }).waitFor();
  await page.evaluate(() => { sessionStorage.away = '1'; (window as any).look(); });
  await page.waitForTimeout(500); await shot('card2');
  await page.mouse.click(200, 200);
  await page.waitForTimeout(500); await shot('scanner2');
  await button('Your bag').click(); await page.waitForTimeout(900); await shot('bag');
  console.log(await page.locator('body').ariaSnapshot());
  await page.getByText('Oat drink').last().click(); await page.waitForTimeout(900); await shot('bag-card');
  await page.mouse.click(200, 60); await page.waitForTimeout(600);
  await button('Drop off').last().click(); await page.waitForTimeout(2500); await shot('stations');
  console.log(await page.locator('body').ariaSnapshot());
  for (const s of (process.env.MORE ?? '').split(',').filter(Boolean)) {
    const [verb, arg] = [s.slice(0, s.indexOf(':')), s.slice(s.indexOf(':') + 1)];
    if (verb === 'click') await button(arg).first().click();
    if (verb === 'tid') await page.getByTestId(arg).first().click();
    if (verb === 'text') await page.getByText(arg).first().click();
    if (verb === 'wait') await page.waitForTimeout(Number(arg));
    if (verb === 'shot') await shot(arg);
    if (verb === 'snap') console.log(await page.locator('body').ariaSnapshot());
  }
});
