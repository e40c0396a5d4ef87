import { DeviceEventEmitter, NativeModules } from 'react-native';
import { simulateAppState } from '../appState';
import type * as phoneHalf from './index.native';

/** The package's own code runs; the phone below it takes every call and never answers one. */
const silence = new Promise(() => undefined);
const start = jest.fn(async () => undefined);
const setOneLinkCustomDomains = jest.fn();
const heard: Partial<Record<string | symbol, jest.Mock>> = { initSdkWithPromise: start, setOneLinkCustomDomains };
const phone = new Proxy({}, { get: (_module, name) => heard[name] ?? (() => silence) });
Object.assign(NativeModules, { RNAppsFlyer: phone, PCAppsFlyer: phone });
const { attribution } = jest.requireActual<typeof phoneHalf>('./index.native');

const initSdk = () => attribution.initSdk({ devKey: 'key', appId: '1', linkHost: 'invite.test' });
beforeAll(initSdk);

test('before its start the service learns on which host of ours its links are', () => {
  expect(setOneLinkCustomDomains.mock.lastCall?.[0]).toEqual(['invite.test']);
  expect(setOneLinkCustomDomains.mock.invocationCallOrder[0]).toBeLessThan(start.mock.invocationCallOrder[0]!);
});

test('a push that starts the app unseen is no launch', async () => {
  start.mockClear();
  simulateAppState('background');
  const isOn = initSdk();
  expect(start).not.toHaveBeenCalled();
  simulateAppState('active');
  await isOn;
  expect(start).toHaveBeenCalledTimes(1);
});

test('an event is done without an outcome', async () => {
  await expect(attribution.logEvent('Scan', {})).resolves.toBeUndefined();
});

const request = {
  channel: '',
  customerID: '1',
  deep_link_value: '',
  deeplinkPath: '',
  brandDomain: '',
  userParams: {},
};

test('a link that never comes is refused in the end', async () => {
  jest.useFakeTimers();
  heard.generateInviteLink = jest.fn();
  const link = expect(attribution.generateInviteLink(request)).rejects.toThrow('No link in time');
  jest.advanceTimersByTime(10_000);
  await link;
});

test('a link is asked for again, as Android can lose who waits for it', async () => {
  jest.useFakeTimers();
  heard.generateInviteLink = jest.fn((_request, answer) => answer('https://invite.test/1'));
  heard.generateInviteLink.mockImplementationOnce(() => undefined);
  const link = attribution.generateInviteLink(request);
  jest.advanceTimersByTime(10_000);
  await expect(link).resolves.toBe('https://invite.test/1');
});

test('a slow link still counts when asking for it again fails', async () => {
  jest.useFakeTimers();
  heard.generateInviteLink = jest.fn((_request, _answer, fail) => fail('No network'));
  heard.generateInviteLink.mockImplementationOnce((_request, answer) =>
    setTimeout(answer, 4000, 'https://invite.test/1'),
  );
  const link = attribution.generateInviteLink(request);
  jest.advanceTimersByTime(10_000);
  await expect(link).resolves.toBe('https://invite.test/1');
});

test('a lookup that fails on Android reaches those who listen for failures only', () => {
  const [onResult, onFailure] = [jest.fn(), jest.fn()];
  attribution.onInstallConversionData(onResult);
  attribution.onInstallConversionFailure(onFailure);
  const tell = (result: object) => DeviceEventEmitter.emit('onInstallConversionDataLoaded', JSON.stringify(result));
  tell({ status: 'failure', data: 'No network' });
  expect(onFailure).toHaveBeenCalledWith({ status: 'failure', data: 'No network' });
  expect(onResult).not.toHaveBeenCalled();
  tell({ status: 'success', data: { is_first_launch: 'true' } });
  expect(onResult).toHaveBeenCalledWith({ data: { is_first_launch: true } });
  expect(onFailure).toHaveBeenCalledTimes(1);
});
