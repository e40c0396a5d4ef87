import { simulateNetwork } from '#/platform/network/index.web';
import type { DeviceFacts } from '#/platform/deviceFacts';
import type * as DeviceInfoModule from './deviceInfo';
import { checkIsOnline, convertByteToMb, deviceInfo } from './deviceInfo';

/** The module as it loads on another phone. */
function loadOn(phone: Partial<DeviceFacts>) {
  let loaded!: typeof DeviceInfoModule;
  jest.isolateModules(() => {
    Object.assign(jest.requireActual('#/platform/deviceFacts').deviceFacts, phone);
    loaded = jest.requireActual('./deviceInfo');
  });
  return loaded;
}

const { checkIsAppUpdateNeeded, checkIsAppSoftUpdateNeeded } = loadOn({ appVersion: '4.11.3' });

test.each([
  ['4.12.0', true],
  ['4.11.10', true],
  ['5', true],
  ['4.12.0-beta', true],
  ['4.11.3', false],
  ['4.11', false],
  ['4.11.4-beta', false],
  [undefined, false],
])('version 4.11.3 has to be updated to %s: %s', (version, expected) => {
  expect(checkIsAppUpdateNeeded(version)).toBe(expected);
});

test('a soft update needs a version to compare with', () => {
  expect(checkIsAppSoftUpdateNeeded('2.0.0')).toBe(false);
  expect(checkIsAppSoftUpdateNeeded('10.0.0', '9.9.9')).toBe(true);
});

test.each<[string, Partial<DeviceFacts>, string, number]>([
  ['a new iPhone', { os: 'ios', modelId: 'iPhone15,2' }, 'iphoneMonobrow', 83],
  ['an iPhone with a notch', { os: 'ios', modelId: 'iPhone11,2', hasNotch: true }, 'iphoneMonobrow', 83],
  ['an older iPhone', { os: 'ios', modelId: 'iPhone14,6' }, 'iphone', 49],
  ['an Android phone with a notch', { os: 'android', hasNotch: true }, 'android', 49],
])('%s', (_name, phone, type, tabBarHeight) => {
  const { getDeviceType, getBottomTabbarHeight } = loadOn(phone);
  expect([getDeviceType(), getBottomTabbarHeight()]).toEqual([type, tabBarHeight]);
});

test('the online check keeps the last known address when there is no network', async () => {
  simulateNetwork({ isInternetReachable: true, networkType: 'wifi', details: { ipAddress: '10.0.0.2' } });
  expect(await checkIsOnline()).toBe(true);
  simulateNetwork(false);
  expect(await checkIsOnline()).toBe(false);
  expect(deviceInfo).toMatchObject({ IP: '10.0.0.2', netType: 'wifi' });
});

test('megabytes are rounded, halves upward', () => {
  expect([0, 1048575, 1572864].map(convertByteToMb)).toEqual([0, 1, 2]);
});
