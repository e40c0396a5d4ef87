/** `npm run icons`: draws the phones' icons and launch picture from the logo, into `src/assets/launcher/`. */
import { createRequire } from 'node:module';
import { chromium } from '@playwright/test';
import { build } from 'esbuild';
import { createElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { findChromium } from './chromium.mjs';
import { at, root } from './project.mjs';

/** The drawing's elements as the tags of plain SVG. */
const plainSvg = {
  name: 'plain SVG',
  setup({ onResolve, onLoad }) {
    onResolve({ filter: /^react-native-svg$/ }, ({ path }) => ({ path, namespace: 'tags' }));
    onLoad({ filter: /./, namespace: 'tags' }, () => ({
      contents: "export default 'svg'; export const Path = 'path'",
    }));
  },
};
const outfile = at('.cache/logo.cjs');
await build({
  stdin: { contents: "export * from './src/assets/brand/Logo'; export * from './src/assets/colors'", resolveDir: root },
  bundle: true,
  format: 'cjs',
  jsx: 'automatic',
  plugins: [plainSvg],
  outfile,
});
const { Logo, colors } = createRequire(import.meta.url)(outfile);

const green = `linear-gradient(160deg, ${colors.BRAND_GREEN_MEDIUM} -20%, ${colors.BRAND_GREEN_DARK})`;
const silhouette = 'brightness(0) invert(1)';

/** `share` is the logo's part of the height. Android may cut all but the middle 61% of an adaptive icon away. */
const pictures = {
  icon: { size: 1024, share: 0.68, background: green },
  adaptiveIcon: { size: 1024, share: 0.46 },
  adaptiveBackground: { size: 432, share: 0, background: green },
  notificationIcon: { size: 96, share: 0.92, filter: silhouette },
  launchPicture: { size: 512, share: 1 },
};

const browser = await chromium.launch({ executablePath: await findChromium() });
for (const [name, { size, share, background = 'none', filter = 'none' }] of Object.entries(pictures)) {
  const logo = createElement(Logo, { width: size * share, height: size * share, style: { filter } });
  const style = { margin: 0, height: size, display: 'grid', placeItems: 'center', background };
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  await page.setContent(renderToStaticMarkup(createElement('body', { style }, logo)));
  await page.screenshot({ path: at(`src/assets/launcher/${name}.png`), omitBackground: background === 'none' });
}
await browser.close();
