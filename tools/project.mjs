import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
export const at = (...parts) => path.join(root, ...parts);
export const bin = (name) => at('node_modules', '.bin', name);

const OLDEST_NODE = [20, 19];

/** Ends the command with one sentence that says what to do. */
export function stop(sentence) {
  console.error(`\n${sentence}`);
  process.exit(1);
}

export function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < OLDEST_NODE[0] || (major === OLDEST_NODE[0] && minor < OLDEST_NODE[1])) {
    stop(`Tobrin needs Node.js ${OLDEST_NODE.join('.')} or newer; this is ${process.versions.node}.`);
  }
}

/** Runs a program to its end. With `quiet`, its output is kept and handed over. */
export function run(command, args, { quiet = false, env = {} } = {}) {
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...process.env, EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    let output = '';
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => (output += text));
    child.on('error', (error) => resolve({ ok: false, output: String(error) }));
    child.on('close', (code) => resolve({ ok: code === 0, output }));
  });
}

const packagesOf = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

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
  const { ok, output } = await run('npm', ['ci', '--no-audit', '--no-fund'], { quiet: true });
  if (!ok) stop(`${output}\nThe packages could not be installed; the lines above say why.`);
}

/** Bundles the app for the browser into `dist/web`, unless it is newer than everything it is made of. */
export async function buildWeb() {
  const page = at('dist/web/index.html');
  const sources = ['src', 'public', 'app.config.ts', 'babel.config.js', 'metro.config.js', 'package-lock.json'];
  const { ok: isOld, output } = existsSync(page)
    ? await run('find', [...sources, '-newer', page, '-type', 'f'], { quiet: true })
    : { ok: true, output: 'missing' };
  if (isOld && !output.trim()) return { ok: true, output: 'up to date' };
  mkdirSync(at('dist'), { recursive: true });
  return run(bin('expo'), ['export', '-p', 'web', '--output-dir', 'dist/web'], { quiet: true });
}
