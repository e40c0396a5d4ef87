import { GRPC_ENDPOINTS, type GrpcEndpointRules } from '#/api/grpc/endpoints';
import { forgetUnsettled } from '#/api/lostAnswers/stored';
import { API_ENDPOINTS } from '#/api/rest/endpointTable';
import { UserActions } from '#/core/user/userSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import type { Disturbance } from '#sandbox/disturbances';
import { demoUser } from '#sandbox/seed/users';
import type { SandboxState } from '#sandbox/state';
import { changeTimeouts } from '#test/changeTimeouts';
import { changeSamples } from '#test/changeSamples';
import { listRoutes, routeOf, sentEndpoints } from '#test/endpointLists';
import { HOME_POSITION, startWholeApp, type Press, type WholeApp } from '#test/wholeApp';

/** Whatever becomes of the answer, a change is made once, and its user reads what is true. */

const calls: [name: string, rules: GrpcEndpointRules][] = Object.entries(GRPC_ENDPOINTS);
const CHANGES = [
  ...sentEndpoints.filter(({ method, needsKey = method !== 'get' }) => needsKey).map(({ name }) => name),
  ...calls.filter(([, { once }]) => once).map(([name]) => name),
];

/** A service without keys refuses their repeat, and no other answer shows that they have been done. */
const UNSEEN = [
  ...['validatePasswordCode', 'validateAnonPhone', 'submitSurvey'],
  // What is paid or used already is refused in the same words.
  ...['deleteVouchersReceipt', 'rollbackShareUrl'],
];

let app: WholeApp;
let samples: Record<string, (() => Press | Promise<Press>) | undefined>;
let routes: Map<string, string>;

beforeAll(async () => {
  // The sandbox complains when nobody waits for an answer any more.
  jest.spyOn(console, 'error').mockImplementation();
  const paths = (await listRoutes()).map(({ method, url }) => [method, url.replace(/^\/\w+/, '')] as const);
  routes = new Map(paths.map(([method, path]) => [routeOf(method, path), `${method} ${path}`]));
  app = await startWholeApp();
  samples = changeSamples(app);
});
afterAll(() => app.sandbox.stop());

/** The name by which the sandbox disturbs what goes to this endpoint. */
function placeOf(name: string) {
  const endpoint = API_ENDPOINTS[name];
  return endpoint ? routes.get(routeOf(endpoint.method, endpoint.path)) : name[0]!.toUpperCase() + name.slice(1);
}

/** What the service remembers, apart from the times and names that it makes up, and from what the app only looks at. */
function memoryOf({ workByKey, disturbances, tokens, players, ...memory }: SandboxState) {
  const history = memory.history.filter(({ type }) => type !== 'mission');
  const text = JSON.stringify({ ...memory, history }, (name, value: unknown) => {
    if (name === 'app_data') return undefined;
    return value instanceof Map || value instanceof Set ? [...value] : value;
  });
  return JSON.parse(
    text
      .replace(/[\da-f]{18,}/g, 'id')
      .replace(/\d{4}-\d\d-\d\dT[\d:.]+Z|\b\d{13}\b(?!")/g, '0')
      .replace(/(code[":=]+)(\d{4}|\d{6}|\d{12})\b/g, '$1'),
  ) as object;
}

const moveTo = (lat: number) =>
  app.store.dispatch(ScannerActions2.setStoredLocation({ coords: { lat, lng: HOME_POSITION.longitude } }));

/** A user who has sent nothing, and is about to press. */
async function prepare(name: string) {
  const { sandbox, untilSettled, signIn } = app;
  sandbox.steer.reset();
  forgetUnsettled();
  signIn(demoUser);
  await untilSettled();
  moveTo(HOME_POSITION.latitude);
  return samples[name]!();
}

/** One user's press, and a second one unless the first is told to be done. */
async function play(name: string, fault?: Disturbance, { losesKeys = false, isLimited = false } = {}) {
  const { sandbox, network } = app;
  const press = await prepare(name);
  // After the fault, which is the newer one.
  if (isLimited) sandbox.steer.disturb({ on: placeOf(name), times: 1, status: 429, afterwards: true });
  if (fault) sandbox.steer.disturb({ on: placeOf(name), times: 1, drop: true, afterwards: true, ...fault });
  Object.assign(network, { sendsAgain: Boolean(fault?.silently), losesKeys });
  const told = [await press()];
  if (told[0] !== 'done') told.push(await press());
  Object.assign(network, { sendsAgain: false, losesKeys: false });
  expect(sandbox.state.disturbances).toEqual([]);
  return { told, memory: memoryOf(sandbox.state) };
}

/** A service that is strict about keys is still at work as its user presses again. The last press comes after that. */
async function pressDuringWork(name: string, fault: Disturbance) {
  const { sandbox, network } = app;
  const press = await prepare(name);
  sandbox.steer.setServiceMode({ mode: 'strict' });
  const finish = sandbox.hold({ on: placeOf(name), times: 1, meanwhile: true, ...fault });
  network.sendsAgain = Boolean(fault.silently);
  const restoreTimeouts = changeTimeouts((ms) => Math.min(ms / 100, 300));
  const told = [await press()];
  // The phone has moved, so a drop-off isn't the same in every word.
  moveTo(HOME_POSITION.latitude + 0.0001);
  if (told[0] !== 'done') told.push(await press());
  restoreTimeouts();
  network.sendsAgain = false;
  finish();
  await Promise.all([...sandbox.state.workByKey.values()].map(({ answer }) => answer));
  if (told.at(-1) !== 'done') told.push(await press());
  sandbox.steer.setServiceMode({ mode: 'perfect' });
  return { told, memory: memoryOf(sandbox.state) };
}

test('every change has a sample, and every sample a change', () => {
  expect(Object.keys(samples).sort()).toEqual([...CHANGES].sort());
});

describe.each(CHANGES)('%s', (name) => {
  const isTold = Boolean(API_ENDPOINTS[name]?.once ?? name in GRPC_ENDPOINTS);
  let calm: Awaited<ReturnType<typeof play>>;
  beforeAll(async () => void (calm = await play(name)));

  test('is done', () => expect(calm.told).toEqual(['done']));

  test('is done once when the HTTP client repeats it', async () => {
    expect(await play(name, { silently: true })).toEqual(calm);
  });

  test('is done once when its answer gets lost', async () => {
    const { told, memory } = await play(name, {});
    // The app may also find out what has become of it.
    if (told.length > 1) expect(told).toEqual([isTold ? 'unknown' : 'no connection', 'done']);
    expect(memory).toEqual(calm.memory);
  });

  // A gRPC call can't be refused so.
  if (isTold && name in API_ENDPOINTS) {
    test('is done once when the HTTP client repeats it, and a limit refuses the repeat', async () => {
      const { told, memory } = await play(name, { silently: true }, { isLimited: true });
      expect([told.at(-1), memory]).toEqual(['done', calm.memory]);
    });
  }

  if (isTold) {
    test.each<[when: string, fault: Disturbance]>([
      ['the HTTP client repeats it', { drop: true, silently: true }],
      ['its answer gets lost', { drop: true }],
      ['its user stops waiting', {}],
      ['the service says that it takes too long', { status: 408 }],
    ])('is done once when %s during the work, and repeats are refused until its end', async (_when, fault) => {
      const { told, memory } = await pressDuringWork(name, fault);
      expect(['done', 'unknown', 'no connection']).toEqual(expect.arrayContaining(told));
      expect(memory).toEqual(calm.memory);
    });
  }

  // What is told apart by its key alone would be done twice.
  if (isTold || UNSEEN.includes(name)) return;
  test('is not told as refused by a service that knows no keys', async () => {
    expect((await play(name, { silently: true }, { losesKeys: true })).told).toEqual(['done']);
    expect((await play(name, {}, { losesKeys: true })).told.at(-1)).toBe('done');
  });
});

test('an account that a 408 left in doubt is found at once', async () => {
  expect((await play('signup', { status: 408 })).told).toEqual(['done']);
});

test.each([
  ['updateEmail', 'email_already_use', 'Email address is already in use.'],
  ['updateUserPhone', 'phone_already_use', 'The phone is already in use'],
  ['createBankAccount', 'bank_already_exist', 'Bank account already exists'],
])('a 409 says what is taken: %s', async (name, errorCode, text) => {
  const press = await prepare(name);
  app.sandbox.steer.disturb({ on: placeOf(name), times: 1, status: 409, errorCode });
  expect(await press()).toBe(text);
});

test.each<[place: string, field: string, values: [string, string], change: (value: string) => Press]>([
  ['PATCH /users', 'first_name', ['Eva', 'Ida'], (first_name) => app.ask(UserActions.updateProfile, { first_name })],
  [
    'PATCH /users/username',
    'username',
    ['eva', 'ida'],
    (username) => app.ask(UserActions.updateUsername, { username }),
  ],
  [
    'PATCH /users/currency',
    'currency',
    ['EUR', 'NOK'],
    (currency) => app.ask(UserActions.updateCurrency, { currency }),
  ],
  ['PATCH /users/language', 'lang', ['sv', 'fi'], (lang) => app.ask(UserActions.updateLanguage, { lang })],
  [
    'PATCH /users/password',
    'password',
    ['secret1', 'secret2'],
    (password) => app.ask(UserActions.updatePassword, { password }),
  ],
])('of two changes the later one holds, however slow the first is: %s', async (place, field, values, change) => {
  app.sandbox.steer.reset();
  app.signIn(demoUser);
  await app.untilSettled();
  app.sandbox.steer.disturb({ on: place, times: 1, delay: 200 });
  await Promise.all(values.map((value) => change(value)()));
  expect(app.sandbox.state.users.find(({ id }) => id === demoUser.id)).toMatchObject({ [field]: values[1] });
});
