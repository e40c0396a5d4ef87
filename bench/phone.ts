/**
 * `npx tsx bench/phone.ts`: what tabs, a shopping list and a tick in it cost a cheap phone, beside the start of an empty
 * app. Phones only interpret their JavaScript, so a simulated one does here, too.
 */
import { readFileSync } from 'node:fs';
import { Session, type Profiler } from 'node:inspector/promises';
import { setFlagsFromString } from 'node:v8';
import vm from 'node:vm';
import { weekend } from '#sandbox/seed/shoppingLists';
import { demoUser } from '#sandbox/seed/users';
import { startSandbox } from '#sandbox/server';
import { giveEverything } from '../e2e/support/giveEverything';
import { switchMarket } from '../e2e/support/switchMarket';
import { bundleApp, type BundledApp } from '../phones/bundleApp';
import type { ViewNode } from '../phones/native/views';
import { newPhone, signIn } from '../phones/simulatedPhone';
import { startApp } from '../phones/startApp';
import { filesIn } from '../tools/project.mjs';
import { bundleEmptyApp } from './support/builds';
import { median, printTable } from './support/numbers';

const ROUNDS = 5;
const PRODUCTS = 30;
/** Until a screen is at rest, in the phone's milliseconds. */
const REST = 4000;
/** Between two samples, in microseconds. */
const INTERVAL = 200;

// A phone's bundle comes compiled, to be interpreted.
setFlagsFromString('--no-lazy');
// The engine keeps its compiler for WebAssembly, of which the phone's layout is made.
for (const compiler of ['opt', 'maglev', 'sparkplug']) setFlagsFromString(`--no-${compiler}`);

const FILE = 'bundle.js';

/** Which part of the work was done by a bundle's code, with all that it calls in the language. */
function shareIn({ nodes, samples = [] }: Profiler.Profile) {
  const byId = new Map(nodes.map((node) => [node.id, node]));
  const own = new Set<number>();
  function look(id: number, isCalledByOwn: boolean) {
    const { callFrame, children = [] } = byId.get(id)!;
    const isOwn = callFrame.url ? callFrame.url === FILE : isCalledByOwn;
    if (isOwn) own.add(id);
    for (const child of children) look(child, isOwn);
  }
  look(nodes[0]!.id, false);
  const atWork = samples.filter((id) => byId.get(id)!.callFrame.functionName !== '(idle)');
  return atWork.filter((id) => own.has(id)).length / atWork.length;
}

/** In milliseconds of the processor's time, which other programs don't make longer. */
async function measure(act: () => Promise<unknown>) {
  const session = new Session();
  session.connect();
  await session.post('Profiler.enable');
  await session.post('Profiler.setSamplingInterval', { interval: INTERVAL });
  await session.post('Profiler.start');
  const begin = process.cpuUsage();
  await act();
  const { user, system } = process.cpuUsage(begin);
  const { profile } = await session.post('Profiler.stop');
  session.disconnect();
  return ((user + system) / 1000) * shareIn(profile);
}

const startEmptyApp = (app: BundledApp) =>
  measure(async () => {
    const { find, pass, end } = startApp({ ...app, serviceAddress: '' }, newPhone('android'));
    await find('first-screen');
    await pass(REST);
    end();
  });

/** What each step costs of a user who opens the tabs, and then a list. */
async function walkThrough(app: BundledApp) {
  const sandbox = await startSandbox({ signingKey: app.signingKey });
  giveEverything(sandbox);
  const products = Array.from({ length: PRODUCTS }, (_, index) => {
    return { id: `${index}`, name: `Product ${index}`, amount: 1, completed: false };
  });
  sandbox.state.shoppingLists = [{ ...weekend, owner: demoUser.id, members: [demoUser.id], products }];

  const phone = newPhone('android');
  phone.stores.default = { 'persist:root': switchMarket(sandbox, 'SE', 'en') };
  const running = startApp({ ...app, serviceAddress: sandbox.url }, phone);
  const { press, pass, open, tap, views } = running;
  const times: Record<string, number> = {};
  async function take(name: string, act: () => Promise<unknown>) {
    times[name] = await measure(() => act().then(() => pass(REST)));
  }
  function tick(name: string) {
    const isBox = ({ props }: ViewNode) => props.accessibilityRole === 'checkbox' && props.accessibilityLabel === name;
    const { x, y } = views.boundsOf(views.all().find(isBox)!);
    return tap({ x: x + 10, y: y + 10 });
  }

  await press('BTN_LOGIN');
  await signIn(running);
  await pass(REST);
  for (const tab of ['Home', 'Rewards', 'Journey', 'Profile']) await take(tab, () => press(`${tab}_tap`));
  await take('history', () => press('history_btn'));
  await open({ link: 'gettobrin://shopping-lists-view' });
  await pass(REST);
  await take('list', () => press(weekend.name));
  await take('tick', () => tick(`Product ${PRODUCTS - 3}`));
  running.end();
  await sandbox.stop();
  return times;
}

async function main() {
  const { app } = await bundleApp('android');
  const file = filesIn(bundleEmptyApp()).find((name) => name.endsWith('.js'))!;
  const empty = { ...app, script: new vm.Script(readFileSync(file, 'utf8'), { filename: FILE }) };
  const rounds: Record<string, number>[] = [];
  // They take turns, so that a busy moment of the machine meets them all.
  for (let round = 0; round < ROUNDS; round++) {
    rounds.push({ 'empty app, start': await startEmptyApp(empty), ...(await walkThrough(app)) });
  }
  printTable(
    `Interpreted JavaScript of a simulated phone, median of ${ROUNDS}, with ${PRODUCTS} products in the list`,
    Object.keys(rounds[0]!).map((name) => ({ name, value: median(rounds.map((times) => times[name]!)) })),
  );
  process.exit();
}

void main();
