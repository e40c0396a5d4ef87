/** `npx tsx bench/store.ts`: an action through the whole store and its workflows, beside a store with one slice. */
import { build } from 'esbuild';
import { startSandbox } from '#sandbox/server';
import { at } from '../tools/project.mjs';
import { median, printTable } from './support/numbers';
import { launch, newBrowserContext } from './support/phones';

async function bundle() {
  const { outputFiles } = await build({
    entryPoints: [at('bench/storePage.ts')],
    bundle: true,
    write: false,
    minify: true,
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js'],
    loader: { '.js': 'jsx', '.png': 'empty', '.ttf': 'empty', '.wasm': 'empty', '.css': 'empty' },
    define: { __DEV__: 'false', global: 'globalThis', 'process.env.NODE_ENV': '"production"', 'process.env': '{}' },
  });
  return outputFiles[0]!.text;
}

async function main() {
  const sandbox = await startSandbox();
  const browser = await launch();
  const page = await (await newBrowserContext(browser, sandbox)).newPage();
  await page.goto('/page/terms.html');
  await page.addScriptTag({ content: await bundle() });
  const rounds = (await page.evaluate('measure()')) as Record<string, number>[];
  const micros = (name: string) => median(rounds.map((round) => round[name]!)) * 1000;

  printTable(
    'One action',
    [
      { name: 'store with one slice', value: micros('oneSlice') },
      { name: 'whole store', value: micros('wholeStore') },
      { name: 'and a worker', value: micros('withWorker'), details: 'which sends a second action' },
    ],
    'µs',
  );
  await browser.close();
  await sandbox.stop();
}

void main();
