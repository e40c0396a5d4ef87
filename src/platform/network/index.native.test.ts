import type * as ReactNative from 'react-native';
import type { Network } from './types';

jest.useFakeTimers();

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** An iPhone whose requests to the service are lost for a time, or answered late. Tells what the app hears. */
function openPhone(lostFrom = 0, lostUntil = 0, delay = 0) {
  jest.resetModules();
  const { DeviceEventEmitter, NativeModules } = jest.requireActual<typeof ReactNative>('react-native');
  const state = { type: 'wifi', isConnected: true, details: {} };
  Object.assign(NativeModules.RNCNetInfo, { getCurrentState: async () => state });
  const start = Date.now();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    const now = Date.now() - start;
    if (now >= lostFrom && now < lostUntil) throw new TypeError('The network connection was lost');
    await new Promise((resolve) => setTimeout(resolve, delay));
    return new Response();
  });
  const { network } = jest.requireActual<{ network: Network }>('./index.native');
  const heard: (boolean | null)[] = [];
  network.start('https://service.example', 30 * SECOND);
  network.subscribe(({ isInternetReachable }) => {
    if (isInternetReachable !== null && isInternetReachable !== heard.at(-1)) heard.push(isInternetReachable);
  });
  function change(isConnected: boolean) {
    Object.assign(state, { isConnected });
    DeviceEventEmitter.emit('netInfo.networkStatusDidChange', { ...state });
  }
  return { network, heard, change };
}

test.each([
  ['keeps the internet when a single request is lost', MINUTE, MINUTE + SECOND, [true]],
  ['has lost it when the next is lost too', MINUTE, MINUTE + 10 * SECOND, [true, false, true]],
  ['asks twice at its start too', 0, SECOND, [true]],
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
