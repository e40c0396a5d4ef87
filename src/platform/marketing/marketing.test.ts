import { DeviceEventEmitter, NativeModules, Platform } from 'react-native';
import { cloudMessaging } from '../cloudMessaging';
import type * as phoneHalf from './index.native';

/** The package's own code runs; only the phone below it is simulated, which takes every call. */
const calls: unknown[][] = [];
const answers: Record<string | symbol, () => unknown> = {};
NativeModules.BrazeReactBridge = new Proxy(
  {},
  {
    get:
      (_module, name) =>
      (...args: unknown[]) => {
        calls.push([name, ...args.filter((arg) => typeof arg !== 'function')]);
        return answers[name]?.();
      },
  },
);
const { marketing } = jest.requireActual<typeof phoneHalf>('./index.native');

// Once it has had a key, it stays on.
marketing.start({ apiKey: '', endpoint: '' });
marketing.changeUser('7');
const callsWithoutKey = calls.splice(0);

beforeEach(() => void calls.splice(0));

test('without a key nothing reaches the phone', () => expect(callsWithoutKey).toEqual([]));

describe('with a key', () => {
  beforeAll(() => marketing.start({ apiKey: 'key', endpoint: 'marketing.example' }));

  test('an attribute that is emptied is taken away; false and 0 are values', () => {
    for (const value of [null, undefined, false, 0]) marketing.setCustomUserAttribute('field', value);
    expect(calls).toEqual([
      ['unsetCustomUserAttribute', 'field'],
      ['unsetCustomUserAttribute', 'field'],
      ['setBoolCustomUserAttribute', 'field', false],
      ['setIntCustomUserAttribute', 'field', 0],
    ]);
  });

  test("an event leaves the caller's records as they are", () => {
    const scan = { at: new Date(0) };
    marketing.logCustomEvent('Scan', { scan });
    expect(scan.at).toEqual(new Date(0));
    expect(calls).toEqual([['logCustomEvent', 'Scan', { scan: { at: '1970-01-01T00:00:00.000Z' } }]]);
  });

  test('a push that is told while the app starts is the one that launched it, and later ones are not', () => {
    const launchers: unknown[] = [];
    const ask = () => marketing.getInitialPushPayload((push) => launchers.push(push));
    const push = { payload_type: 'push_opened', url: 'coupon?id=1' };
    DeviceEventEmitter.emit('pushNotificationEvent', push);
    ask();
    DeviceEventEmitter.emit('pushNotificationEvent', { ...push, url: 'coupon?id=2' });
    ask();
    expect(launchers).toEqual([push, push]);
  });

  test('every place gets its cards, though the service answers few questions, and each user their own', async () => {
    answers.getContentCards = async () => [];
    answers.getCachedContentCards = async () => [{ id: 'spring' }];
    const questions = () => calls.filter(([name]) => name === 'getContentCards').length;
    for (let place = 0; place < 9; place++) expect(await marketing.getContentCards()).toEqual([{ id: 'spring' }]);
    expect(questions()).toBe(1);
    marketing.changeUser('8');
    await marketing.getContentCards();
    expect(questions()).toBe(2);
  });

  test('a push tells whether it was tapped, until the listener leaves', () => {
    const listener = jest.fn();
    const push = { payload_type: 'push_received', url: 'coupon?id=1' };
    const leave = marketing.onPush(listener);
    DeviceEventEmitter.emit('pushNotificationEvent', push);
    leave();
    DeviceEventEmitter.emit('pushNotificationEvent', push);
    expect(listener.mock.calls).toEqual([[push]]);
  });
});

test.each([
  [
    'ios',
    'token of Apple',
    [
      ['addListener', 'pushNotificationEvent'],
      ['initialize', 'key', 'marketing.example'],
    ],
  ],
  ['android', 'token of Firebase', []],
] as const)('on %s the start registers the %s', async (os, token, before) => {
  jest.replaceProperty(Platform, 'OS', os);
  jest.spyOn(cloudMessaging, 'getAPNSToken').mockResolvedValue('token of Apple');
  jest.spyOn(cloudMessaging, 'getToken').mockResolvedValue('token of Firebase');
  marketing.start({ apiKey: 'key', endpoint: 'marketing.example' });
  await new Promise(setImmediate);
  expect(calls).toEqual([...before, ['registerPushToken', token]]);
});
