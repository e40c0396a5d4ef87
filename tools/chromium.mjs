import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import path from 'node:path';
import { run } from './project.mjs';

const { env } = process;
const within = (folders, names) =>
  folders.filter(Boolean).flatMap((folder) => names.map((name) => path.join(folder, name)));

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
  return within((env.PATH ?? '').split(path.delimiter), names);
}

const find = () => env.CHROMIUM || places().find(existsSync);

/** The browser on this machine, if there is one; where the system's package manager may install one, it does. */
export async function findChromium() {
  if (!find() && process.platform === 'linux') {
    console.log('Installing Chromium');
    const asRoot = process.getuid() === 0 ? [] : ['sudo', '-n'];
    for (const args of [['update'], ['install', '-y', '--no-install-recommends', 'chromium']]) {
      const [command, ...rest] = [...asRoot, 'apt-get', ...args];
      await run(command, rest);
    }
  }
  return find();
}
