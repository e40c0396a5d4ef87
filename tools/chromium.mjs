import { existsSync } from 'node:fs';
import path from 'node:path';
import { run, stop } from './project.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function find() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return folders.flatMap((folder) => NAMES.map((name) => path.join(folder, name))).find(existsSync);
}

/** The browser on this machine; where the system's package manager may install one, it does. */
export async function findChromium() {
  const found = find();
  if (found) return found;
  const asRoot = process.getuid?.() === 0 ? [] : ['sudo', '-n'];
  if (process.platform === 'linux') {
    console.log('Installing Chromium');
    for (const args of [['update'], ['install', '-y', '--no-install-recommends', 'chromium']]) {
      const [command, ...rest] = [...asRoot, 'apt-get', ...args];
      await run(command, rest, { quiet: true });
    }
  }
  return find() ?? stop('The browser tests need Chromium: install it, or name its file in the setting CHROMIUM.');
}
