import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { test } from 'node:test';
import { setTimeout as sleep } from 'node:timers/promises';
import { at, readJson } from './project.mjs';

// A project with the same scripts, whose service only says its number and stays for a minute.
const folder = mkdtempSync(path.join(tmpdir(), 'tobrin-start-'));
process.on('exit', () => rmSync(folder, { recursive: true }));
const { start, dev } = readJson(at('package.json')).scripts;
// The last one ends with its input.
const scripts = { start, dev, another: `${start} & cat` };
const service = `
  import { whenNpmHasGone } from ${JSON.stringify(new URL('whenNpmHasGone.mjs', import.meta.url))};
  whenNpmHasGone(() => process.exit());
  setTimeout(() => undefined, 60_000);
  console.log(process.pid + ' is up');`;
mkdirSync(path.join(folder, 'tools'));
writeFileSync(path.join(folder, 'package.json'), JSON.stringify({ scripts }));
writeFileSync(path.join(folder, 'tools/start.mjs'), service);

async function run(script) {
  const npm = spawn('npm', ['run', script], { cwd: folder, stdio: ['pipe', 'pipe', 'inherit'] });
  let output = '';
  const pid = await new Promise((resolve) =>
    npm.stdout.on('data', (text) => {
      output += text;
      const [, number] = /(\d+) is up/.exec(output) ?? [];
      if (number) resolve(Number(number));
    }),
  );
  return { npm, pid };
}

// There npm is itself a script of a shell, which ends alone.
const options = { skip: process.platform === 'win32', timeout: 30_000 };

for (const [script, signal] of [
  ['start', 'SIGTERM'],
  ['start', 'SIGKILL'],
  ['dev', 'SIGTERM'],
]) {
  test(`npm run ${script} takes its service along when it gets a ${signal}`, options, async () => {
    const { npm } = await run(script);
    npm.kill(signal);
    // The output closes with the last who could write to it.
    await once(npm, 'close');
  });
}

test('what another script leaves running stays', options, async () => {
  const { npm, pid } = await run('another');
  npm.stdin.end();
  await once(npm, 'exit');
  await sleep(300);
  assert.ok(!npm.stdout.closed);
  process.kill(pid);
});
