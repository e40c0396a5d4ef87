/** Holds a service with its phones, and does one command after another. `client.mjs` starts it. */
import { rmSync } from 'node:fs';
import { createServer } from 'node:net';
import { addressOf } from './address.mjs';
import { commandPhone } from './phoneCommands';
import { createWorld } from './world';
import { commandWorld } from './worldCommands';

/** Nobody comes back to phones that they have left for so long, in milliseconds. */
const FORGOTTEN = 6 * 3_600_000;

type Call = { who: string; words: string[] };

const world = createWorld();
const address = addressOf(process.argv[2]!);
const idle = setTimeout(() => process.exit(), FORGOTTEN);
let last: Promise<unknown> = Promise.resolve();

async function answer({ who, words }: Call) {
  idle.refresh();
  try {
    return { text: await (who === 'world' ? commandWorld(world, words) : commandPhone(world, who, words)) };
  } catch (error) {
    // One of the phone's engine is no `Error` here.
    return { text: (error as Partial<Error>).message ?? String(error), hasFailed: true };
  }
}

// Whatever the app's code does, its phone stays.
process.on('uncaughtException', (error) => process.stderr.write(`${error.stack}\n`));

createServer((socket) => {
  let sent = '';
  socket.setEncoding('utf8').on('data', async (text) => {
    sent += text;
    if (!sent.endsWith('\n')) return;
    const call = JSON.parse(sent) as Call;
    if (call.who === 'world' && call.words[0] === 'stop') {
      socket.end(JSON.stringify({ text: 'The phones have gone.' }), () => process.exit());
      return;
    }
    const answered = last.then(() => answer(call));
    last = answered;
    socket.end(JSON.stringify(await answered));
  });
})
  .on('error', () => process.exit(1)) // another has been faster
  .listen(address, () => process.on('exit', () => rmSync(address, { force: true })));
