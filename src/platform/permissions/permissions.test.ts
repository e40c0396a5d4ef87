import type * as phoneHalf from './index.native';

const phone = {
  check: jest.fn(),
  request: jest.fn(),
  requestMultiple: jest.fn(),
  checkNotifications: jest.fn(),
  requestNotifications: jest.fn(),
  openSettings: jest.fn(),
};

beforeEach(() => localStorage.clear());

/** The package's own code for that system runs, from its start; only the phone below it is simulated. */
function permissionsOn(OS: 'android' | 'ios', version = 34) {
  jest.resetModules();
  const { Platform, TurboModuleRegistry } = jest.requireActual('react-native');
  Object.defineProperties(Platform, { OS: { value: OS }, Version: { value: OS === 'ios' ? '18.0' : version } });
  jest.spyOn(TurboModuleRegistry, 'getEnforcing').mockReturnValue(phone);
  const folder = require.resolve('react-native-permissions').replace(/index\.\w+$/, '');
  for (const name of ['methods', 'permissions']) {
    jest.doMock(folder + name, () => jest.requireActual(`${folder}${name}.${OS}`));
  }
  return jest.requireActual<typeof phoneHalf>('./index.native').permissions;
}

type Step = [question: 'check' | 'request', systemSays: string, appHears: string] | 'restart';

test.each<[string, 'android' | 'ios', Step[]]>([
  [
    'Android keeps "blocked" until a check finds the permission given',
    'android',
    [
      ['request', 'denied', 'denied'],
      ['request', 'blocked', 'blocked'],
      ['check', 'denied', 'blocked'],
      ['check', 'granted', 'granted'],
      ['check', 'denied', 'denied'],
      ['request', 'blocked', 'denied'],
    ],
  ],
  [
    'Android keeps "blocked" until a request says otherwise',
    'android',
    [
      ['request', 'denied', 'denied'],
      ['request', 'blocked', 'blocked'],
      ['request', 'denied', 'denied'],
      ['check', 'denied', 'denied'],
    ],
  ],
  [
    'a question that the user leaves open may come again, although Android calls it blocked',
    'android',
    [
      ['request', 'blocked', 'denied'],
      ['check', 'denied', 'denied'],
      ['request', 'granted', 'granted'],
    ],
  ],
  [
    'who has refused for good before the app took note of it learns so from the second request',
    'android',
    [
      ['request', 'blocked', 'denied'],
      ['request', 'blocked', 'blocked'],
      ['check', 'denied', 'blocked'],
    ],
  ],
  [
    'who has refused for good learns so from the first request of the next run',
    'android',
    [
      ['request', 'denied', 'denied'],
      ['request', 'blocked', 'blocked'],
      'restart',
      ['check', 'denied', 'denied'],
      ['request', 'blocked', 'blocked'],
    ],
  ],
  [
    'iOS knows by itself when it will ask again',
    'ios',
    [
      ['request', 'blocked', 'blocked'],
      ['check', 'denied', 'denied'],
    ],
  ],
  [
    'what a parent forbids on an iPhone is a matter of the settings',
    'ios',
    [
      ['check', 'unavailable', 'blocked'],
      ['request', 'unavailable', 'blocked'],
    ],
  ],
])('%s', async (_name, system, steps) => {
  let permissions = permissionsOn(system);
  for (const step of steps) {
    if (step === 'restart') {
      permissions = permissionsOn(system);
      continue;
    }
    const [question, systemSays, appHears] = step;
    phone[question].mockResolvedValue(systemSays);
    expect(await permissions[question]('camera')).toBe(appHears);
    expect(phone[question]).toHaveBeenLastCalledWith(`${system}.permission.CAMERA`);
  }
});

test('who has been to Android’s settings for a permission may have chosen to be asked for it', async () => {
  const permissions = permissionsOn('android');
  phone.request.mockResolvedValue('blocked');
  phone.check.mockResolvedValue('denied');
  await permissions.request('camera');
  await permissions.request('camera');
  expect(await permissions.check('camera')).toBe('blocked');
  await permissions.openSettings('camera');
  expect(await permissions.check('camera')).toBe('denied');
  expect(await permissions.request('camera')).toBe('blocked');
});

test('a phone without any free room knows a refusal until the next run', async () => {
  const full = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('Full');
  });
  const permissions = permissionsOn('android');
  phone.request.mockResolvedValue('blocked');
  expect([await permissions.request('camera'), await permissions.request('camera')]).toEqual(['denied', 'blocked']);
  full.mockRestore();
});

test('notifications are blocked at once on an Android that never asks for them', async () => {
  const permissions = permissionsOn('android', 32);
  phone.requestNotifications.mockResolvedValue({ status: 'blocked', settings: {} });
  expect(await permissions.request('notifications')).toBe('blocked');
});

test('Android is asked for both kinds of location, and the precise one counts', async () => {
  const [fine, coarse] = ['android.permission.ACCESS_FINE_LOCATION', 'android.permission.ACCESS_COARSE_LOCATION'];
  const permissions = permissionsOn('android');
  phone.requestMultiple.mockResolvedValue({ [fine]: 'blocked', [coarse]: 'granted' });
  phone.check.mockResolvedValue('denied');
  expect([await permissions.request('location'), await permissions.request('location')]).toEqual(['denied', 'blocked']);
  expect(phone.requestMultiple).toHaveBeenCalledWith([fine, coarse]);
  expect([await permissions.check('location'), await permissions.check('camera')]).toEqual(['blocked', 'denied']);
});

test('what a browser’s user has allowed holds for as long as the page, unless the browser calls it refused', async () => {
  jest.resetModules();
  const { permissions } = jest.requireActual<typeof phoneHalf>('.');
  let state = 'prompt'; // which Safari 18 goes on saying
  const ask = jest.fn((allow: () => void) => allow());
  const navigator = { permissions: { query: async () => ({ state }) }, geolocation: { getCurrentPosition: ask } };
  Object.assign(globalThis, { navigator });
  expect(await permissions.check('location')).toBe('denied');
  expect(await permissions.request('location')).toBe('granted');
  expect([await permissions.check('location'), await permissions.request('location')]).toEqual(['granted', 'granted']);
  expect(ask).toHaveBeenCalledTimes(1);
  state = 'denied';
  expect(await permissions.check('location')).toBe('blocked');
});
