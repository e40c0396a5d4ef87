import path from 'node:path';
import { chromium } from '@playwright/test';
import { findLightChromium } from '../tools/chromium.mjs';
import { at, filesIn } from '../tools/project.mjs';
import { drawScreen } from './layout/draw';
import { FONT_FILES } from './layout/fonts';
import type { Screen } from './layout/screen';

/** Both systems keep an asset under its path, though Android writes that as one word. */
const wordOf = (file: string) =>
  path
    .join(path.dirname(file), path.parse(file).name)
    .replace(/@\dx$/, '')
    .replace(/^.*(?=assets\/src\/assets|assets_src_assets)/, '')
    .replace(/\W/g, '_')
    .toLowerCase();

/** Opens the tests' browser, which makes pictures of screens. */
export async function createPhotographer() {
  const assets = new Map(
    filesIn(at('src/assets')).map((file) => [wordOf(`assets/${path.relative(at(), file)}`), file]),
  );
  const browser = await chromium.launch({ executablePath: await findLightChromium() });
  const page = await browser.newPage();
  await page.route('http://phone/**', (route) => {
    const name = decodeURIComponent(new URL(route.request().url()).pathname);
    const file = name.startsWith('/fonts/') ? FONT_FILES[name.replace('/fonts/', '')] : assets.get(wordOf(name));
    return file ? route.fulfill({ path: file, headers: { 'access-control-allow-origin': '*' } }) : route.abort();
  });
  return {
    async take(screen: Screen, file: string) {
      const { width, height } = screen.size;
      await page.setViewportSize({ width, height });
      await page.setContent(drawScreen(screen), { waitUntil: 'networkidle' });
      await page.evaluate(() => document.fonts.ready);
      await page.screenshot({ path: file });
    },
    close: () => browser.close(),
  };
}
