/** `npm start`: installs what is missing, builds the app and serves it with the sandbox. `--dev`: reloads on change. */
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { parseArgs } from 'node:util';
import { at, bin, buildWeb, exitWith, EXPO_ON_ITS_OWN, install, requireNode, root, running } from './project.mjs';
import { whenNpmHasGone } from './whenNpmHasGone.mjs';

const { values } = parseArgs({ options: { dev: { type: 'boolean' }, port: { type: 'string' } } });
const PORT = Number(values.port ?? process.env.PORT ?? 3000);
const DEV_PORT = PORT + 1;
const isDev = values.dev;

const isFree = (port) =>
  new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

const children = [];
function end(signal) {
  if (children.length) return children.forEach((child) => child.kill(signal));
  // Packages are being installed, or the app is built. npm would take a minute to undo its work, and the next start's.
  running.forEach((child) => child.kill('SIGKILL'));
  process.exit();
}
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, end);
whenNpmHasGone(() => end('SIGTERM'));

requireNode();
for (const port of isDev ? [PORT, DEV_PORT] : [PORT]) {
  if (!(await isFree(port))) exitWith(`Port ${port} is taken. Choose another one: npm start -- --port 3100`);
}
await install();

const start = (args, { env = {}, stdin = 'ignore' } = {}) => {
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: [stdin, 'inherit', 'inherit'],
  });
  child.on('close', (code) => {
    children.forEach((other) => other.kill());
    process.exit(code ?? 0);
  });
  children.push(child);
};

if (isDev) {
  const sandbox = `localhost:${PORT}`;
  const grpc = Object.fromEntries(
    ['AUTH', 'CLASSIFIER', 'GAMIFICATION', 'GAMIFICATION_STREAM'].map((name) => [`EXPO_PUBLIC_GRPC_${name}`, sandbox]),
  );
  start([bin('tsx'), 'watch', 'sandbox/main.ts', '--port', `${PORT}`, '--app', `http://localhost:${DEV_PORT}`]);
  start([bin('expo'), 'start', '--web', '--localhost', '--port', `${DEV_PORT}`], {
    // A second reader would take some of Expo's keys, Ctrl+C too.
    stdin: 'inherit',
    env: {
      ...grpc,
      EXPO_PUBLIC_HOST: `http://${sandbox}`,
      EXPO_PUBLIC_STAGING_HOST: `http://${sandbox}`,
      EXPO_PUBLIC_LINK_HOSTS: sandbox,
      ...EXPO_ON_ITS_OWN,
      BROWSER: 'none',
    },
  });
} else {
  console.log('Building the app');
  const { ok, output } = await buildWeb();
  if (!ok) exitWith(`${output}\nThe app could not be built; the lines above say why.`);
  start(['--import', 'tsx', 'sandbox/main.ts', '--port', `${PORT}`, '--static', at('dist/web')]);
}
