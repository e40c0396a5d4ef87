import type * as ReactNative from 'react-native';
import type { simulateAppState } from '../appState';
import type { Network } from './types';

jest.useFakeTimers();
afterEach(() => jest.clearAllTimers());

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/**
 * A phone whose requests to the service are lost for a time, or answered late. Tells what the app hears. Android says by
 * itself whether there is `internet`.
 */
function openPhone(lostFrom = 0, lostUntil = 0, delay = 0, internet?: boolean) {
  jest.resetModules();
  const { DeviceEventEmitter, NativeModules, Platform } = jest.requireActual<typeof ReactNative>('react-native');
  if (internet !== undefined) Platform.OS = 'android';
  const state = { type: 'wifi', isConnected: true, isInternetReachable: internet, details: {} };
  Object.assign(NativeModules.RNCNetInfo, { getCurrentState: async () => ({ ...state }) });
  const start = Date.now();
  /** When the service was asked, in seconds. */
  const asked: number[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    const now = Date.now() - start;
    asked.push(Math.round(now / SECOND));
    if (now >= lostFrom && now < lostUntil) throw new TypeError('The network connection was lost');
    await new Promise((resolve) => setTimeout(resolve, delay));
    return new Response();
  });
  const { network } = jest.requireActual<{ network: Network }>('./index.native');
  const heard: (boolean | null)[] = [];
  network.start('https://service.example', 30 * SECOND);
  const leave = network.subscribe(({ isInternetReachable }) => {
    if (isInternetReachable !== null && isInternetReachable !== heard.at(-1)) heard.push(isInternetReachable);
  });
  function change(isConnected: boolean, isInternetReachable?: boolean) {
    Object.assign(state, { isConnected, isInternetReachable });
    DeviceEventEmitter.emit('netInfo.networkStatusDidChange', { ...state });
  }
  const { simulateAppState: turn } = jest.requireActual<{ simulateAppState: typeof simulateAppState }>('../appState');
  return { network, heard, asked, change, leave, turn };
}

test.each([
  ['keeps the internet when a single request is lost', MINUTE, MINUTE + SECOND, [true]],
  ['has lost the internet when two requests in a row are lost', MINUTE, MINUTE + 10 * SECOND, [true, false, true]],
  ['keeps the internet when its very first request is lost', 0, SECOND, [true]],
])('an iPhone %s', async (_case, lostFrom, lostUntil, expected) => {
  const { heard } = openPhone(lostFrom, lostUntil);
  await jest.advanceTimersByTimeAsync(3 * MINUTE);
  expect(heard).toEqual(expected);
});

test('an iPhone keeps the internet while the service is slow', async () => {
  const { heard } = openPhone(0, 0, 25 * SECOND);
  await jest.advanceTimersByTimeAsync(5 * MINUTE);
  expect(heard).toEqual([true]);
});

test('an iPhone without a network says so at once', async () => {
  const { network, heard, change } = openPhone();
  await jest.advanceTimersByTimeAsync(MINUTE);
  change(false);
  expect(heard).toEqual([true, false]);
  expect(await network.ask()).toMatchObject({ isConnected: false, isInternetReachable: false });
});

/** With the network's faults as for an iPhone. */
const openAndroid = (internet: boolean, lostFrom = 0, lostUntil = 0) => openPhone(lostFrom, lostUntil, 0, internet);

test('an Android phone asks the service only while it finds no internet by itself', async () => {
  const { network, heard, asked, change } = openAndroid(true);
  await jest.advanceTimersByTimeAsync(MINUTE);
  change(false, false);
  await jest.advanceTimersByTimeAsync(MINUTE);
  expect([heard, asked]).toEqual([[true, false], []]);
  change(true, false);
  await jest.advanceTimersByTimeAsync(90 * SECOND);
  expect([heard, asked]).toEqual([
    [true, false, true],
    [120, 180],
  ]);
  expect(await network.ask()).toMatchObject({ isConnected: true, isInternetReachable: true });
  change(true, true);
  await jest.advanceTimersByTimeAsync(5 * MINUTE);
  expect(asked).toHaveLength(2);
});

test.each([
  ['keeps the internet when a single request is lost', MINUTE, MINUTE + SECOND, [true]],
  ['has lost the internet when two requests in a row are lost', MINUTE, MINUTE + 10 * SECOND, [true, false, true]],
])('an Android phone that Google does not answer %s', async (_case, lostFrom, lostUntil, expected) => {
  const { heard } = openAndroid(false, lostFrom, lostUntil);
  await jest.advanceTimersByTimeAsync(3 * MINUTE);
  expect(heard).toEqual(expected);
});

test('an Android phone whose Wi-Fi loses its internet says so within seconds', async () => {
  const { heard, change } = openAndroid(true, MINUTE, Infinity);
  await jest.advanceTimersByTimeAsync(MINUTE);
  change(true, false);
  await jest.advanceTimersByTimeAsync(3 * SECOND);
  expect(heard).toEqual([true, false]);
});

test('an Android phone asks the service neither in the background nor when nobody listens', async () => {
  const { network, asked, leave, turn } = openAndroid(false);
  await jest.advanceTimersByTimeAsync(SECOND);
  turn('background');
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(asked).toEqual([0]);
  expect(await network.ask()).toMatchObject({ isInternetReachable: true });
  turn('active');
  await jest.advanceTimersByTimeAsync(SECOND);
  leave();
  await jest.advanceTimersByTimeAsync(10 * MINUTE);
  expect(asked).toEqual([0, 601]);
});
