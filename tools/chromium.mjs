import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import path from 'node:path';
import { run } from './project.mjs';

const { env } = process;
const within = (folders, names) =>
  folders.filter(Boolean).flatMap((folder) => names.map((name) => path.join(folder, name)));
const onPath = (names) => within((env.PATH ?? '').split(path.delimiter), names);

/** Where this system keeps Chrome, Edge or Chromium. */
function places() {
  if (process.platform === 'darwin') {
    const apps = ['Google Chrome', 'Microsoft Edge', 'Chromium'].map((name) => `${name}.app/Contents/MacOS/${name}`);
    return within(['/Applications', path.join(homedir(), 'Applications')], apps);
  }
  if (process.platform === 'win32') {
    return within(
      [env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA],
      [
        'Google/Chrome/Application/chrome.exe',
        'Microsoft/Edge/Application/msedge.exe',
        'Chromium/Application/chrome.exe',
      ],
    );
  }
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'microsoft-edge'];
  return onPath(names);
}

/** Finds a browser; where there is none and the system's package manager may install its package, it does. */
async function findOrInstall(files, packageName) {
  const find = () => env.CHROMIUM || files.find(existsSync);
  if (!find() && process.platform === 'linux') {
    console.log(`Installing ${packageName}`);
    const asRoot = process.getuid() === 0 ? [] : ['sudo', '-n'];
    for (const args of [['update'], ['install', '-y', '--no-install-recommends', packageName]]) {
      const [command, ...rest] = [...asRoot, 'apt-get', ...args];
      await run(command, rest);
    }
  }
  return find();
}

/** The browser on this machine, if there is one. */
export const findChromium = () => findOrInstall(places(), 'chromium');

const SHELL = 'chromium-headless-shell';

/** Chromium without windows and toolbars where it is to be had: the whole one builds them anew for every journey. */
export const findLightChromium = async () => (await findOrInstall(onPath([SHELL]), SHELL)) ?? findChromium();
