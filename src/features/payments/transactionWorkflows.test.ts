import type { Action } from '@reduxjs/toolkit';
import { LONGEST_LOOK } from '#/api/lostAnswers/stages';
import { forgetUnsettled } from '#/api/lostAnswers/stored';
import { readRefusal } from '#/api/rest/readRefusal';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { refetchWatchers } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { decode, encode } from '#/core/money/transactionToken';
import { BALANCE_MAIN, HISTORY as HISTORY_SCREEN } from '#/core/routes';
import { sleep } from '#/core/time/sleep';
import { UserActions } from '#/core/user/userSlice';
import { runWatchers } from '#/core/workflow/runWatchers';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { balanceWatchers } from '#/features/balance/balanceWorkflows';
import { infiniteScrollWatchers } from '#/features/feeds/feedWorkflows';
import type { AppStateName } from '#/platform/appState';
import { deviceStore } from '#/platform/keyValueStore';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { deviceInfo } from '#/services/deviceInfo';
import { issueToken } from '#sandbox/auth';
import type { Disturbance } from '#sandbox/disturbances';
import { balanceIdOf, balanceOf, bookEntries, newEntry } from '#sandbox/ledger';
import { demoUser, friendUser, veteranUser } from '#sandbox/seed/users';
import { changeTimeouts } from '#test/changeTimeouts';
import { makeStore } from '#test/makeStore';
import { mockCurrentRoute } from '#test/mockCurrentRoute';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import type { TransactionData } from './TransactionData';
import { TransactionActions } from './transactionSlice';
import { transactionWatchers } from './transactionWorkflows';

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;

jest.mock('#/core/money/transactionToken', () => ({
  ...jest.requireActual('#/core/money/transactionToken'),
  getSigningKey: () => mockKey(),
}));
const mockKey = () => sandbox.signingKey;

const on = 'POST /transactions/simple';
const events = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
const reported = jest.fn();

/** The bodies of the payments that have left, and an answer that takes the place of the service's. */
let sent: string[];
let answer: unknown;
let lastKey: unknown;
/** The field whose times the service tells in whole seconds. */
let inSeconds: string | undefined;
const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  if (options?.body) {
    sent.push(String(options.body));
    lastKey = new Headers(options.headers).get('idempotency-key');
  }
  if (options?.body && answer) return new Response(typeof answer === 'string' ? answer : JSON.stringify(answer));
  const response = await fetch(address, options);
  if (!inSeconds) return response;
  const times = new RegExp(`("${inSeconds}":"[^"]*)\\.\\d{3}Z`, 'g');
  return new Response((await response.text()).replace(times, '$1Z'), response);
};

function startApp() {
  const store = makeStore();
  const watchers = [transactionWatchers, balanceWatchers, infiniteScrollWatchers, refetchWatchers];
  store.run(
    runWatchers,
    watchers.flatMap((list) => list()),
    reported,
  );
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  return store;
}

const transfer = (points: string, account_email = friendUser.email): TransactionData => ({
  source: { balance_id: balanceIdOf(demoUser), account_id: demoUser.id },
  target: { account_email },
  value: { cash: 0, points, type: 'transfers' },
});

/** What the caller is told: "paid", "cancelled" or the text for the user. */
const run = (points = '5', to?: string) =>
  new Promise<string>((tell) => {
    const reject = (refusal: unknown) =>
      tell(readRefusal(refusal).isCancelled ? 'cancelled' : readRefusal(refusal).message);
    app.dispatch<Action>(TransactionActions.run(transfer(points, to), () => tell('paid'), reject));
  });

/** The user looks until it has loaded, or is elsewhere by then. */
async function openHistory(state: AppStateName = 'active', screen = HISTORY_SCREEN) {
  app.dispatch(AppActions.setAppState(state));
  const leave = mockCurrentRoute(screen);
  await new Promise((resolve) => app.dispatch(ISActions.getIsData('history', undefined, resolve)));
  leave();
}

const received = () => balanceOf(sandbox.state, friendUser).points;
const successEvents = () =>
  events.mock.calls.filter(([event]) => event === ANALYTICS_EVENTS.TRANSFER_TRANSACTION_SUCCESS);

const balanceArrives = () => until(() => app.getState().balance.points === balanceOf(sandbox.state, demoUser).points);

beforeEach(() => {
  forgetUnsettled();
  updateAPIHeaders({ authorization: issueToken(sandbox.state, demoUser) });
  jest.clearAllMocks();
  sent = [];
  answer = undefined;
  inSeconds = undefined;
  app = startApp();
});

test('the record leaves as it was built, with device and country, and the balance follows', async () => {
  app.dispatch(BalanceActions.getBalance());
  await balanceArrives();
  expect(await run()).toBe('paid');
  const { source, target } = transfer('5');
  const value = { cash: 0, points: '5', type: 'transfers', deviceUID: deviceInfo.deviceUID, country_code: 'SE' };
  expect(sent).toEqual([JSON.stringify({ transaction_token: encode({ source, target, value }, sandbox.signingKey) })]);
  expect(successEvents()).toMatchObject([[{}, { cash: 0, points: '5' }]]);
  await balanceArrives();
});

const lookBriefly = () => changeTimeouts((ms) => (ms === LONGEST_LOOK ? 1000 : ms));

/** Pays into a connection that stays lost for as long as the app looks for the payment. */
async function loseConnection(fault: Disturbance = {}) {
  const restoreTimeouts = lookBriefly();
  sandbox.steer.disturb({ drop: true, ...fault });
  expect(await run()).toMatch(UNKNOWN);
  sandbox.steer.endDisturbances();
  restoreTimeouts();
}

const NOT_PAID = /could not be completed/;
const UNKNOWN = /may have gone through/;
const SIGNED_NO = { success: true, result: encode({ status: 'FAIL' }, 'key') };

test.each<[string, () => unknown, RegExp, number]>([
  ['a refusal', () => sandbox.steer.disturb({ on, status: 400, error: 'Not today.' }), /^Not today\.$/, 0],
  ['a token that can’t be renewed', () => sandbox.steer.expireTokens(), NOT_PAID, 0],
  ['a no with a good status', () => (answer = { success: false, error: 'Not today.' }), /^Not today\.$/, 0],
  ['a signed no', () => (answer = SIGNED_NO), NOT_PAID, 0],
  ['a hotspot’s page', () => (answer = '<html>'), UNKNOWN, 0],
  ['a lost request', () => sandbox.steer.disturb({ on, drop: true }), UNKNOWN, 0],
  ['a lost connection', () => sandbox.steer.disturb({ drop: true, afterwards: true }), UNKNOWN, 5],
])('%s is no success, and is not sent again', async (_case, arrange, told, moved) => {
  arrange();
  const restoreTimeouts = lookBriefly();
  expect(await run()).toMatch(told);
  restoreTimeouts();
  expect([sent.length, received(), successEvents(), app.getState().transaction.inProgress]).toEqual([
    1,
    moved,
    [],
    false,
  ]);
});

test('offline nothing is sent', async () => {
  app.dispatch(AppActions.setIsOffline());
  expect([await run(), sent]).toEqual(['', []]);
});

test('a yes without a token is a yes', async () => {
  answer = { success: true };
  expect(await run()).toBe('paid');
});

test('a caller that fails after the payment is not told to try again', async () => {
  const reject = jest.fn();
  const resolve = () => {
    throw new Error('No screen');
  };
  app.dispatch<Action>(TransactionActions.run(transfer('5'), resolve, reject));
  await until(() => reported.mock.calls.length);
  expect(reject).not.toHaveBeenCalled();
  expect(app.getState().transaction).toEqual({ inProgress: false, error: '' });
});

test('a second payment does not start beside the first, and a logout ends the wait', async () => {
  sandbox.steer.disturb({ on, delay: 200, afterwards: true });
  const first = run();
  expect(await run()).toBe('cancelled');
  await until(received);
  expect(app.getState().transaction.inProgress).toBe(true);
  app.dispatch(UserActions.logout());
  expect([await first, sent.length, app.getState().transaction.inProgress]).toEqual(['cancelled', 1, false]);
  await until(() => deviceStore.get('api/lastTold')); // the answer is late, and the next test doesn't know its payment
});

test.each([
  ['a lost answer', { drop: true }],
  ['a gateway that gives up', { status: 504 }],
])('after %s the payment is found in the history, and the same again is a new one', async (_case, fault) => {
  sandbox.steer.disturb({ on, times: 1, afterwards: true, ...fault });
  expect([await run(), received(), successEvents().length]).toEqual(['paid', 5, 1]);
  expect([await run(), received()]).toEqual(['paid', 10]);
});

test('a payment is found in the history of a service that tells whole seconds', async () => {
  // The last payment was in this second.
  await sleep(1000);
  inSeconds = 'date';
  sandbox.steer.disturb({ on, times: 1, afterwards: true, drop: true });
  expect(await run()).toBe('paid');
});

const HISTORY = 'GET /users/history';

test.each<[string, () => unknown]>([
  ['', () => {}],
  [' in a late history', () => sandbox.steer.disturb({ on: HISTORY, delay: 500, afterwards: true })],
  [' in whole seconds', () => (inSeconds = 'date')],
  [' of a service whose own clock tells whole seconds', () => (inSeconds = 'serverDateTime')],
])('an equal payment of before is not taken for one that never arrived%s', async (_case, arrange) => {
  arrange();
  expect(await run()).toBe('paid');
  sandbox.steer.disturb({ on, times: 1, status: 504 });
  expect(await run('5', veteranUser.email)).toMatch(UNKNOWN);
  expect([received(), await run(), received()]).toEqual([5, 'paid', 10]);
});

test('an equal payment from another phone is not taken for one that never arrived, also when the profile has come late', async () => {
  const { id } = app.getState().user;
  app.dispatch(UserActions.getProfileSuccess({ data: { id, serverDateTimeOffset: 60_000 } as never }));
  bookEntries(sandbox, newEntry(demoUser.id, 'transfers', { points: -5 }));
  await sleep(1500);
  sandbox.steer.disturb({ on, times: 1, drop: true });
  expect(await run()).toMatch(UNKNOWN);
});

test('an equal payment that arrives late is not taken for one that never arrived', async () => {
  await loseConnection();
  sandbox.steer.disturb({ on, times: 1, status: 504, delay: 100 });
  const second = run('5', veteranUser.email);
  bookEntries(sandbox, newEntry(demoUser.id, 'transfers', { points: -5 }));
  expect(await second).toMatch(UNKNOWN);
});

test('a payment is made again also when the phone’s clock was fast as the session began', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 300_000);
  updateAPIHeaders({ authorization: '' });
  clock.mockRestore();
  updateAPIHeaders({ authorization: issueToken(sandbox.state, demoUser) });
  expect([await run(), await run(), received()]).toEqual(['paid', 'paid', 10]);
});

async function refuseOtherAndLook() {
  answer = SIGNED_NO;
  expect(await run('5', veteranUser.email)).toMatch(NOT_PAID);
  answer = undefined;
  await openHistory();
}

test.each([
  ['is still the same payment', () => {}, 5],
  ['is a new one after a look at the history', () => openHistory(), 10],
  ['is a new one after such a look, also when another of as much was refused', refuseOtherAndLook, 10],
  ['is still the same when the history has come while nobody looked', () => openHistory('background'), 5],
  ['is still the same when the user had left the history before it came', () => openHistory('active', BALANCE_MAIN), 5],
])('what is sent again after a lost connection %s', async (_case, meanwhile, moved) => {
  await loseConnection({ afterwards: true });
  await meanwhile();
  expect([await run(), received()]).toEqual(['paid', moved]);
});

test.each([
  ['back', -1],
  ['forward', 1],
])('after a look at the history a lost payment is a new one, though the clock was set %s', async (_way, hours) => {
  await openHistory(); // an answer tells the service's time
  await loseConnection({ afterwards: true });
  const { now } = Date;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + hours * 60 * 60 * 1000);
  await openHistory();
  const told = await run();
  clock.mockRestore();
  expect([told, received()]).toEqual(['paid', 10]);
});

test('a lost payment that the history has shown is not taken for the next one', async () => {
  await loseConnection({ afterwards: true });
  await openHistory();
  sandbox.steer.disturb({ on, times: 1, drop: true });
  expect([await run(), received()]).toEqual([expect.stringMatching(UNKNOWN), 5]);
});

test('an unknown payment keeps its key when the history shows another one only', async () => {
  const keys: unknown[] = [];
  sandbox.steer.disturb({ on, times: 1, drop: true });
  for (const points of ['5', '7', '5']) {
    await run(points);
    keys.push(lastKey);
    await openHistory();
  }
  expect(keys[2]).toBe(keys[0]);
});

test('of two payments that the service is late with each is told of once it is made', async () => {
  changeTimeouts((ms) => (ms >= 3000 ? 200 : ms));
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' })); // takes the place of a look that is still to come
  const lose = async (points: string) => {
    const make = sandbox.hold({ on, times: 1, status: 408, meanwhile: true });
    expect(await run(points)).toMatch(UNKNOWN);
    return make;
  };
  const makeBoth = [await lose('5'), await lose('7')];
  const told = () => app.getState().appNotification.notifications.map(({ title }) => title);
  for (const make of makeBoth) {
    await sleep(1000); // the app has looked in vain
    make();
    const before = told().length;
    await until(() => {
      app.dispatch(BalanceActions.refresh());
      return told().length > before;
    });
  }
  expect(told()).toEqual(['Transfer, 5 Coins', 'Transfer, 7 Coins']);
});

describe('build and execute', () => {
  const step = (name: 'build' | 'execute', data: object) =>
    new Promise<object>(
      (resolve, reject) => void app.dispatch<Action>(TransactionActions[name](data, resolve, reject)),
    );

  test('what was built is executed once', async () => {
    const built = await step('build', transfer('5'));
    expect([decode(JSON.parse(sent[0]!).transaction_token).payload, received()]).toEqual([transfer('5'), 0]);
    await step('execute', built);
    await expect(step('execute', built)).rejects.toEqual({ status: 'FAIL' });
    expect(received()).toBe(5);
  });
});
