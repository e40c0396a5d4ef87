import type * as lastRun from '#/api/lostAnswers/doOnce';
import { forgetUnsettled } from '#/api/lostAnswers/stored';
import { contentOf } from '#/api/rest/Api';
import { API_ENDPOINTS } from '#/api/rest/endpointTable';
import { readRefusal } from '#/api/rest/readRefusal';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { LOCAL_SERVER } from '#/core/config/settings';
import { UserActions } from '#/core/user/userSlice';
import type * as browserTab from '#/platform/activeSessions';
import { issueToken } from '#sandbox/auth';
import type { Disturbance } from '#sandbox/disturbances';
import { addToBag } from '#sandbox/recycling';
import { neighbours } from '#sandbox/seed/households';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { ScannerActions2 } from './scannerSlice';
import { scannerWatchers } from './scannerWorkflows';

const OAT_DRINK = '9520001100215';
const YOGHURT = '9520001100345';
const SCAN = 'POST /scans/multi_pre';

const sandbox = serveSandbox();
let app: ReturnType<typeof makeStore>;

/** The phone changes its network: the next scan still reaches the service, but nobody waits for the answer. */
let isNetworkLeft = false;
const late: Promise<unknown>[] = [];
const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  if (!isNetworkLeft || !String(address).startsWith(`${LOCAL_SERVER}/api/scans/multi_pre`)) {
    return fetch(address, options);
  }
  isNetworkLeft = false;
  const send = () => fetch(address, { ...options, signal: null }).catch(() => undefined);
  late.push(new Promise((resolve) => setTimeout(resolve, 20)).then(send));
  throw new Error('The network has changed');
};

function start() {
  accessToken.value = undefined;
  accessToken.value = issueToken(sandbox.state, demoUser);
  app = makeStore({ watchers: scannerWatchers() });
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  app.dispatch(UserActions.loginSuccess({ id: demoUser.id }));
}

beforeEach(() => {
  forgetUnsettled();
  sandbox.state.history = [];
  sandbox.state.households.find(({ id }) => id === neighbours.id)!.members.push(demoUser.id);
  start();
});
afterEach(() => void app.dispatch(UserActions.logout()));

const ownPackages = () =>
  app
    .getState()
    .scanner2.recyclingBag.flatMap(({ id, addedPerson }) => (addedPerson === String(demoUser.id) ? id : []));
/** Also those that have left the bag. */
const counted = (code: string) =>
  sandbox.state.history.filter(
    ({ owner, type, scan_code }) => owner === demoUser.id && type === 'pre_scan' && scan_code === code,
  ).length;
const notices = () => app.getState().appNotification.notifications.map(({ message }) => message);

const itemsOf = (code: string) => [{ code, code_type: 'ean-13' }];

/** What the user is told of it. */
function scan(code: string, groupId = '') {
  app.dispatch(ScannerActions2.setScanRequestStart(0));
  return app.ask(ScannerActions2.scan, { type: 'barcodes', items: itemsOf(code), groupId }).then(
    () => 'done',
    (refusal) => (readRefusal(refusal).isUnconfirmed ? 'unknown' : 'failed'),
  );
}

/** The user ends the app while it waits for the answer, and starts it again. */
async function scanAndEnd(code: string, isDone: boolean, groupId?: string) {
  const data = { items: itemsOf(code), groupId };
  const change = { endpoint: 'preScanMulti', content: contentOf(data, API_ENDPOINTS.preScanMulti!.once), once: true };
  await new Promise<void>((resolve) =>
    jest.isolateModules(() => {
      const run = jest.requireActual<typeof lastRun>('#/api/lostAnswers/doOnce');
      const { activeSessions } = jest.requireActual<typeof browserTab>('#/platform/activeSessions');
      void run.doOnce(change, async (key) => {
        const headers = {
          authorization: accessToken.value!,
          'Idempotency-Key': key,
          'Content-Type': 'application/json',
        };
        const request = { method: 'POST', headers, body: JSON.stringify(data) };
        if (isDone) await fetch(`${LOCAL_SERVER}/api/scans/multi_pre`, request);
        activeSessions.enter(''); // the browser lets go of a closed tab
        resolve();
        return new Promise(() => undefined);
      });
    }),
  );
  await new Promise((resolve) => setTimeout(resolve, 2));
  start();
}

async function look() {
  while (!(await app.succeeds(ScannerActions2.getRecyclingBag, undefined)));
}

test('the next equal package is another one once the bag shows the one whose answer got lost', async () => {
  sandbox.steer.disturb({ on: SCAN, times: 1, drop: true, afterwards: true });
  sandbox.steer.disturb({ on: 'GET /scans/pre', drop: true });
  expect(await scan(OAT_DRINK)).toBe('unknown');
  sandbox.steer.endDisturbances();
  await look();
  expect(await scan(OAT_DRINK)).toBe('done');
  expect([ownPackages().length, counted(OAT_DRINK)]).toEqual([2, 2]);
});

test('one good look into the bag tells of a lost scan, though another one hangs', async () => {
  await look();
  const release = sandbox.hold({ on: 'GET /scans/pre', times: 1 });
  sandbox.steer.disturb({ on: SCAN, times: 1, drop: true, afterwards: true });
  expect([await scan(OAT_DRINK), counted(OAT_DRINK)]).toEqual(['done', 1]);
  release();
});

test('a scan that the service is still at work on isn’t told as failed', async () => {
  await look();
  sandbox.steer.disturb({ on: SCAN, times: 1, status: 409 });
  setTimeout(addToBag, 300, sandbox, demoUser, [{ code: OAT_DRINK }]);
  expect(await scan(OAT_DRINK)).toBe('done');
});

test('another package that was scanned meanwhile doesn’t stand for the lost one', async () => {
  await look();
  const lose = sandbox.hold({ on: SCAN, times: 1, drop: true, afterwards: true });
  const lost = scan(OAT_DRINK);
  await until(() => counted(OAT_DRINK));
  expect(await scan(YOGHURT)).toBe('done');
  sandbox.steer.disturb({ on: 'GET /scans/pre', drop: true });
  lose();
  expect([await lost, await scan(OAT_DRINK)]).toEqual(['unknown', 'done']);
  expect(counted(OAT_DRINK)).toBe(1);
});

test.each([
  ['has reached the bag', true, [], 2],
  ['has not', false, [expect.stringContaining('not confirmed')], 1],
] as const)(
  'who has ended the app before a scan was answered hears of it unless it %s',
  async (_case, isDone, told, count) => {
    await scanAndEnd(OAT_DRINK, isDone);
    await look();
    await until(() => notices().length === told.length);
    expect(await scan(OAT_DRINK)).toBe('done');
    expect([counted(OAT_DRINK), notices()]).toEqual([count, told]);
  },
);

const MISHAPS: (Disturbance | 'new network' | 'new start')[] = [
  {},
  { drop: true },
  { status: 500 },
  { drop: true, afterwards: true },
  { status: 500, afterwards: true },
  { status: 429, afterwards: true },
  'new network',
  'new start',
];

test('every package that the user means is counted once, whatever gets lost', async () => {
  let seed = 1;
  const random = () => (seed = (seed * 16807) % 2147483647) / 2147483647;
  const pick = <One>(...all: One[]) => all[Math.floor(random() * all.length)]!;
  const codes = [OAT_DRINK, YOGHURT];

  /** Shows a package until the user is told that it is in the bag, or sees it there. */
  async function bring(code: string) {
    const groupId = pick(undefined, neighbours.id);
    const before = ownPackages();
    for (;;) {
      const mishap = pick(...MISHAPS);
      sandbox.steer.endDisturbances();
      isNetworkLeft = mishap === 'new network';
      if (typeof mishap === 'object') sandbox.steer.disturb({ on: SCAN, times: 1, ...mishap });
      // The app asks for it up to nine times.
      sandbox.steer.disturb({ on: 'GET /scans/pre', times: pick(1, 3, 9), drop: true });
      if (pick(true, false)) setTimeout(addToBag, 5, sandbox, friendUser, [{ code, groupId: neighbours.id }]);
      const told =
        mishap === 'new start' ? await scanAndEnd(code, pick(true, false), groupId) : await scan(code, groupId);
      if (told === 'done') return;
      if (told !== 'failed' || pick(true, false)) await look();
      if (told !== 'failed' && ownPackages().some((id) => !before.includes(id))) return;
    }
  }

  await look();
  const meant = [0, 0];
  for (let turn = 0; turn < 25; turn++) {
    const index = pick(0, 0, 1);
    await bring(codes[index]!);
    await Promise.all(late);
    meant[index]!++;
    expect(codes.map(counted)).toEqual(meant);
    // Somebody drops it all off.
    if (pick(true, false, false, false)) sandbox.state.scans = [];
  }
});
