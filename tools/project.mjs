import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import { signingKey } from './signingKey.js';

export const root = fileURLToPath(new URL('..', import.meta.url));
export const at = (...parts) => path.join(root, ...parts);
export const readJson = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined);

/** The script of a package's program. Node.js runs it on any system, which the launchers in `.bin` don't. */
export function bin(packageName, name = packageName) {
  const { bin: scripts } = readJson(at('node_modules', packageName, 'package.json'));
  return at('node_modules', packageName, scripts[name] ?? scripts);
}

/** The files in a folder, at any depth. */
export const filesIn = (folder) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath, entry.name))
    .sort();

const OLDEST_NODE = [20, 19];

/** Ends the command with one sentence that says what to do. */
export function exitWith(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

export function requireNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < OLDEST_NODE[0] || (major === OLDEST_NODE[0] && minor < OLDEST_NODE[1])) {
    exitWith(`Tobrin needs Node.js ${OLDEST_NODE.join('.')} or newer; this is ${process.versions.node}.`);
  }
}

/** For Expo in these tools: it asks no host, and leaves `.env` to the phone builds that a developer makes. */
export const EXPO_ON_ITS_OWN = { EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_NO_DOTENV: '1' };

/** The programs that `run` waits for. */
export const running = new Set();

/**
 * Runs a program to its end, and hands its output over.
 * @param {string} command
 * @param {string[]} args
 * @param {import('node:child_process').SpawnOptions} [options]
 */
export function run(command, args, { env = {}, ...options } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...process.env, ...EXPO_ON_ITS_OWN, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
      ...options,
    });
    running.add(child);
    let output = '';
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ ok: false, output: String(error) }));
    child.on('close', (code) => {
      running.delete(child);
      resolve({ ok: code === 0, output });
    });
  });
}

/** With room for many short-lived objects, which compilers and tests make: it takes a tenth off their time. */
export const node = (args, options) => run(process.execPath, ['--max-semi-space-size=64', ...args], options);

const packagesOf = (file) => readJson(file)?.packages ?? {};

/** Whether every package that the lock file names is there, in its version. */
function isInstalled() {
  const installed = packagesOf(at('node_modules/.package-lock.json'));
  const { '': _project, ...wanted } = packagesOf(at('package-lock.json'));
  return Object.entries(wanted).every(
    ([name, { version, optional }]) => optional || installed[name]?.version === version,
  );
}

export async function install() {
  if (isInstalled()) return;
  console.log('Installing packages');
  // With `exec`, which Windows doesn't have, npm takes the shell's place: who ends this ends npm.
  const exec = process.platform === 'win32' ? '' : 'exec ';
  const { ok, output } = await run(`${exec}npm ci --prefer-offline --no-audit --no-fund`, [], { shell: true });
  if (!ok) exitWith(`${output}\nThe packages could not be installed; the lines above say why.`);
}

export const exportApp = (platform, folder, env, ...options) =>
  node([bin('expo'), 'export', '-p', platform, '--output-dir', folder, ...options], { env });

/** Changes with everything that a build is made of: its sources, its settings and the signing key. */
export function fingerprint(env = {}) {
  const configuration = readdirSync(root).filter((name) => /\.config\.[jt]s$|^(package|tsconfig).*\.json$/.test(name));
  const files = [
    ...['src', 'public', 'tools'].flatMap((folder) => filesIn(at(folder))),
    ...configuration.map((name) => at(name)),
  ];
  const changes = files.map((file) => [file, statSync(file, { throwIfNoEntry: false })?.mtimeMs]);
  const settings = Object.entries({ ...process.env, ...EXPO_ON_ITS_OWN, ...env }).filter(([name]) =>
    name.startsWith('EXPO_'),
  );
  return createHash('sha256')
    .update(JSON.stringify([changes, settings.sort(), signingKey()]))
    .digest('hex');
}

/** Bundles the page on which journeys try the kit into `dist/kit`. */
export const buildKitPage = () => exportApp('web', 'dist/kit', { ROOT_COMPONENT: at('e2e/kitPage/RootComponent.tsx') });

/** Puts a packed copy beside each file that gains by it, for the server to send in its place. */
export async function compress(folder) {
  const options = { params: { [constants.BROTLI_PARAM_QUALITY]: 10 } };
  const pack = async (file) =>
    writeFileSync(`${file}.br`, await promisify(brotliCompress)(readFileSync(file), options));
  await Promise.all(
    filesIn(folder)
      .filter((file) => /\.(m?js|css|wasm)$/.test(file))
      .map(pack),
  );
}

/** Bundles the app for the browser into `dist/web`, unless that is up to date. */
export async function buildWeb() {
  const stamp = at('dist/web.json');
  const madeOf = fingerprint();
  if (existsSync(at('dist/web/index.html')) && readJson(stamp) === madeOf) return { ok: true, output: 'up to date' };
  rmSync(stamp, { force: true });
  const result = await exportApp('web', 'dist/web');
  if (!result.ok) return result;
  await compress(at('dist/web'));
  writeFileSync(stamp, JSON.stringify(madeOf));
  return result;
}
