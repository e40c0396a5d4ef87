import type * as phoneHalf from './index.native';

const phone = { check: jest.fn(), request: jest.fn(), requestMultiple: jest.fn() };

/** The package's own code for that system runs; only the phone below it is played. */
function permissionsOn(OS: 'android' | 'ios') {
  jest.resetModules();
  const { Platform, TurboModuleRegistry } = jest.requireActual('react-native');
  Object.defineProperties(Platform, { OS: { value: OS }, Version: { value: OS === 'ios' ? '18.0' : 34 } });
  jest.spyOn(TurboModuleRegistry, 'getEnforcing').mockReturnValue(phone);
  const folder = require.resolve('react-native-permissions').replace(/index\.\w+$/, '');
  for (const name of ['methods', 'permissions']) {
    jest.doMock(folder + name, () => jest.requireActual(`${folder}${name}.${OS}`));
  }
  return jest.requireActual<typeof phoneHalf>('./index.native').permissions;
}

type Step = [question: 'check' | 'request', systemSays: string, appHears: string];

test.each<[string, 'android' | 'ios', Step[]]>([
  [
    'Android keeps "blocked" until a check finds the permission given',
    'android',
    [
      ['request', 'blocked', 'blocked'],
      ['check', 'denied', 'blocked'],
      ['check', 'granted', 'granted'],
      ['check', 'denied', 'denied'],
    ],
  ],
  [
    'Android keeps "blocked" until a request says otherwise',
    'android',
    [
      ['request', 'blocked', 'blocked'],
      ['request', 'denied', 'denied'],
      ['check', 'denied', 'denied'],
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
])('%s', async (_name, system, steps) => {
  const permissions = permissionsOn(system);
  for (const [question, systemSays, appHears] of steps) {
    phone[question].mockResolvedValue(systemSays);
    expect(await permissions[question]('camera')).toBe(appHears);
    expect(phone[question]).toHaveBeenLastCalledWith(`${system}.permission.CAMERA`);
  }
});

test('a question that the user leaves open may come again, although Android calls it blocked', async () => {
  const permissions = permissionsOn('android');
  const clock = jest.spyOn(Date, 'now');
  phone.request.mockImplementation(async () => {
    clock.mockReturnValue(Date.now() + 2000);
    return 'blocked';
  });
  phone.check.mockResolvedValue('denied');
  expect([await permissions.request('camera'), await permissions.check('camera')]).toEqual(['denied', 'denied']);
  clock.mockRestore();
});

test('Android is asked for both kinds of location, and the precise one counts', async () => {
  const [fine, coarse] = ['android.permission.ACCESS_FINE_LOCATION', 'android.permission.ACCESS_COARSE_LOCATION'];
  const permissions = permissionsOn('android');
  phone.requestMultiple.mockResolvedValue({ [fine]: 'blocked', [coarse]: 'granted' });
  phone.check.mockResolvedValue('denied');
  expect(await permissions.request('location')).toBe('blocked');
  expect(phone.requestMultiple).toHaveBeenCalledWith([fine, coarse]);
  expect([await permissions.check('location'), await permissions.check('camera')]).toEqual(['blocked', 'denied']);
});
