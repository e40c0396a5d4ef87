/** `npm run live -- anna press "Continue"`: hands a command to the phones that stay open, and prints their answer. */
import { spawn } from 'node:child_process';
import { mkdirSync, openSync, readFileSync, rmSync } from 'node:fs';
import { connect } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import { addressOf, splitName, WORLDS_FOLDER } from './address.mjs';

const [name = '', ...words] = process.argv.slice(2);
const { world, who } = splitName(name);
process.chdir(fileURLToPath(new URL('../..', import.meta.url)));
if (!words.length) {
  console.log(readFileSync('phones/live/help.txt', 'utf8'));
  process.exit();
}

/** Gives nothing when nobody listens. What a killed server has left is in the way of a new one. */
function ask({ tidies = false } = {}) {
  return new Promise((resolve, reject) => {
    let answer = '';
    connect(addressOf(world))
      .on('connect', function () {
        this.write(`${JSON.stringify({ who, words })}\n`);
      })
      .on('data', (text) => (answer += text))
      .on('close', (hasFailed) => hasFailed || resolve(answer))
      .on('error', ({ code }) => {
        if (code === 'ECONNREFUSED' && tidies) rmSync(addressOf(world), { force: true });
        if (/ENOENT|ECONNREFUSED/.test(code)) resolve();
        else reject(new Error(code));
      });
  });
}

/** Starts the server, and asks it. */
async function open() {
  mkdirSync(WORLDS_FOLDER, { recursive: true });
  const log = `${WORLDS_FOLDER}/${world}.log`;
  const output = openSync(log, 'w');
  const server = spawn(process.execPath, ['--import', 'tsx', 'phones/live/server.ts', world], {
    detached: true,
    stdio: ['ignore', output, output],
  });
  server.unref();
  for (;;) {
    const answer = await ask();
    if (answer !== undefined) return answer;
    if (server.exitCode !== null) throw new Error(readFileSync(log, 'utf8'));
    await sleep(100);
  }
}

const answer = (await ask({ tidies: true })) ?? (words[0] === 'start' ? await open() : undefined);
if (answer === undefined) {
  console.error(`No phone is open in "${world}". Begin with: npm run live -- ${world}/anna start`);
  process.exit(1);
}
const { text, hasFailed } = JSON.parse(answer || '{"text":"The phones have gone.","hasFailed":true}');
console.log(text);
process.exitCode = hasFailed ? 1 : 0;
