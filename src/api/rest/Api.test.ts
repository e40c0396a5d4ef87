import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { AppConfig } from '#/core/config/AppConfig';
import * as jitter from '#/core/time/jitter';
import { serviceTime } from '#/core/time/serviceClock';
import { deviceStore } from '#/platform/keyValueStore';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { accessToken } from '../token/accessToken';
import { normalizeBrands } from '../records/brand';
import { item, itemOrNothing, list, nothing } from '../records/normalizer';
import { Api } from './Api';
import type { RequestFailure } from './RequestFailure';
import { settleAll } from '../lostAnswers/outcome/sentBefore';
import { takeCutOff } from '../lostAnswers/outcome/tell';
import type * as nextRun from '../lostAnswers/outcome/tell';
import { DEFAULT_TIMEOUT } from './endpointTable';
import { updateReceiptImageMLApi } from './imageServices';
import { sendForm } from './sendForm';
import { forgetUnsettled, setKeyOwner } from '../lostAnswers/stored';

const sandbox = serveSandbox();
let api: Api;
let sendEvent: jest.SpyInstance;

/** A server that answers as each test likes, for what the sandbox never does. */
let answer: (response: ServerResponse) => void;
const asked: string[] = [];
const rough = createServer((request, response) => {
  asked.push(`${request.method} ${request.url}`);
  answer(response);
});
let roughApi: Api;

beforeAll(async () => {
  await new Promise<void>((resolve) => rough.listen(0, 'localhost', resolve));
  roughApi = new Api(`http://localhost:${(rough.address() as AddressInfo).port}`, { authorization: 'any' });
});
afterAll(() => {
  rough.closeAllConnections();
  rough.close();
});

async function signIn(username = 'demo@example.com', password = 'recycle1') {
  const { header } = await api.endpoint('login', itemOrNothing())({ username, password });
  return header.authorization!;
}

beforeEach(async () => {
  api = new Api(sandbox.apiUrl);
  api.setHeader('authorization', await signIn());
  asked.length = 0;
  sendEvent = jest.spyOn(AnalyticsService, 'sendEvent').mockResolvedValue(null);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('an unchanged answer is a success without a document', async () => {
  const getBrands = api.endpoint('getBrands', normalizeBrands);
  const { header } = await getBrands();
  const data = { etag: header.etag };
  expect(await getBrands(data, 'loses')).toMatchObject({ status: 304, statusCode: 304, body: {} });
  expect(data).toEqual({});
  sandbox.state.brands.pop();
  expect(await getBrands({}, header.etag)).toMatchObject({ status: 200, body: { success: true } });
});

test('a request leaves when somebody waits for it, with the headers it was built with', async () => {
  sandbox.steer.disturb({ on: 'GET /users/profile', status: 418, times: 1 });
  const getProfile = api.endpoint('getProfile', itemOrNothing());
  const request = getProfile();
  expect(request.url).toBe(`${sandbox.apiUrl}/users/profile`);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(sandbox.state.disturbances).toHaveLength(1);
  expect(sendEvent).not.toHaveBeenCalled();

  sandbox.steer.endDisturbances();
  api.setHeader('authorization', '');
  expect(() => getProfile()).toThrow('The endpoint "getProfile" requires Authorization header.');
  expect(await request).toMatchObject({ body: { result: { email: 'demo@example.com' } } });
});

test('the report of an answer names everything but the token', async () => {
  await api.endpoint('checkStationStatus', itemOrNothing())({ type: 'private' });
  const [, report] = sendEvent.mock.lastCall!;
  expect(report).toMatchObject({
    endpointName: 'checkStationStatus',
    type: 'REST',
    method: 'get',
    url: `${sandbox.apiUrl}/station/status/:type`,
    reqHeaders: { 'Accept-Country': 'SE' },
    resStatus: 200,
    state: { error: false },
  });
  expect(JSON.stringify(report)).not.toContain(api.getHeader('authorization'));
});

test('the code of a refusal is a text, also where the service numbers them', async () => {
  answer = (response) => response.writeHead(400).end('{"success":false,"error_code":1042}');
  const refusal = { response: { body: { error_code: '1042' } } };
  await expect(roughApi.endpoint('getBrands', normalizeBrands)()).rejects.toMatchObject(refusal);
});

test('further data follows the query of the path itself', async () => {
  answer = (response) => response.end('{}');
  await roughApi.endpoint(
    'getProductInfo',
    itemOrNothing(),
  )({ code: 'a b&c', codeType: 'qr', tags: [1, 2], none: undefined });
  expect(asked).toEqual(['GET /scans/info?code=a%20b%26c&code_type=qr&tags=1&tags=2']);
});

test.each(['.', '..', '', undefined])('the path value %j never leaves its place', (invite_code) => {
  expect(() => api.endpoint('getInviteDetails', itemOrNothing())({ invite_code })).toThrow(
    'The path value "invite_code" is not allowed.',
  );
});

test('a receipt id cannot change the address of its photo', () => {
  const base = `${AppConfig.API_URL_ANALYTICS}/vouchers/receipts/redeem`;
  expect(updateReceiptImageMLApi('a/b?c')).toBe(`${base}/a%2Fb%3Fc/upload`);
  expect(() => updateReceiptImageMLApi('..')).toThrow('not allowed');
});

test('a server that is slow to answer, or never ends, meets its time limit', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const { REQUEST_DEADLINE_TIMEOUT } = AppConfig;
  const getGuidesData = roughApi.endpoint('getGuidesData', itemOrNothing());
  answer = () => jest.advanceTimersByTime(DEFAULT_TIMEOUT);
  await expect(getGuidesData()).rejects.toMatchObject({ timeout: DEFAULT_TIMEOUT });
  const name = roughApi.endpoint('createNewPackageV2', itemOrNothing())();
  await expect(sendForm(name, { fields: { title: 'Oats' } })).rejects.toMatchObject({ timeout: DEFAULT_TIMEOUT });

  answer = (response) => void response.write('{');
  // The answer has begun as soon as it is reported.
  sendEvent.mockImplementation(async () => jest.advanceTimersByTime(REQUEST_DEADLINE_TIMEOUT));
  await expect(getGuidesData()).rejects.toMatchObject({ timeout: REQUEST_DEADLINE_TIMEOUT });
  expect(asked).toHaveLength(3);
});

test('a good answer that can’t be read is a lost connection, and an error page has no body', async () => {
  const getGuidesData = roughApi.endpoint('getGuidesData', itemOrNothing());
  for (const cutOff of ['', '{"success":tr', '<html>']) {
    asked.length = 0;
    answer = (response) => response.end(cutOff);
    await expect(getGuidesData()).rejects.toThrow('Request has been terminated');
    expect(asked).toHaveLength(3);
  }
  answer = (response) => response.writeHead(502).end('<html>');
  await expect(getGuidesData()).rejects.toMatchObject({ status: 502, response: { status: 502, body: undefined } });
});

test('the service’s time is that of a new answer, not of a cache’s copy', async () => {
  const getBrands = roughApi.endpoint('getBrands', normalizeBrands);
  const hourAgo = () => new Date(Date.now() - 60 * 60_000).toISOString();
  const behind = async (headers: Record<string, string>) => {
    answer = (response) =>
      response.writeHead(200, headers).end(JSON.stringify({ success: true, results: [], serverDateTime: hourAgo() }));
    await getBrands();
    const now = Date.now(); // a millisecond may pass between two of them
    return Math.round((now - serviceTime(now)) / 60_000);
  };
  expect([await behind({ age: '3600' }), await behind({})]).toEqual([0, 60]);
});

test('a failure carries no token, though its answer may bring one', async () => {
  answer = (response) => response.writeHead(400, { authorization: 'renewed', etag: 'a' }).end('{}');
  const client = new Api(roughApi.getUrl(), { authorization: 'any' });
  const failure = await Promise.resolve(client.endpoint('getProfile', itemOrNothing())()).catch(
    (error: RequestFailure) => error,
  );
  expect(failure).toMatchObject({ status: 400, response: { header: { etag: 'a' } } });
  expect(JSON.stringify(failure)).not.toContain('renewed');
  expect(client.getHeader('authorization')).toBe('renewed');
});

test('a “no” is a failure, whatever status it comes with', async () => {
  answer = (response) => response.end('{"success":false,"error_code":"too_late","result":null}');
  await expect(roughApi.endpoint('getProfile', item())()).rejects.toMatchObject({
    status: 200,
    response: { body: { error_code: 'too_late' } },
  });
});

test('what the service sends as null is nothing, and a missing list an empty one', async () => {
  answer = (response) => response.end('{"success":true,"result":[null,{"name":"Ann","tags":[null,1],"phone":null}]}');
  const getList = roughApi.endpoint('getProfile', list());
  expect((await getList()).body.result).toEqual([{ name: 'Ann', tags: [1] }]);
  answer = (response) => response.end('{"success":true}');
  expect((await getList()).body.result).toEqual([]);
  await expect(roughApi.endpoint('getProfile', item())()).rejects.toThrow('Unreadable answer');
});

const outcome = (response: PromiseLike<unknown>) =>
  response.then(
    () => 'done',
    ({ isUnconfirmed }: RequestFailure) => (isUnconfirmed ? 'may be done' : 'failed'),
  );

describe('what must be done once only', () => {
  const spend = (points = 5) => roughApi.endpoint('simpleTransaction', nothing)({ points });
  const answers = {
    yes: (response: ServerResponse) => response.end('{"success":true}'),
    no: (response: ServerResponse) => response.writeHead(400).end('{"success":false}'),
    failure: (response: ServerResponse) => response.writeHead(500).end(),
    silence: (response: ServerResponse) => response.destroy(),
    half: (response: ServerResponse) => response.end('{"succ'),
    crowd: (response: ServerResponse) => response.writeHead(429).end('{"success":false}'),
    slowness: (response: ServerResponse) => response.writeHead(408).end('{"success":false}'),
    atWork: (response: ServerResponse) => response.writeHead(409).end('{"success":false}'),
    otherWords: (response: ServerResponse) => response.writeHead(422).end('{"success":false}'),
  };

  test('keeps its key until there is an answer, also in the next run of the app', async () => {
    const steps = [
      [answers.no, 'failed'],
      [answers.otherWords, 'failed'],
      [answers.atWork, 'may be done'],
      [answers.otherWords, 'may be done'],
      [answers.silence, 'may be done'],
      [answers.failure, 'may be done'],
      [answers.crowd, 'may be done'],
      [answers.slowness, 'may be done'],
      [answers.half, 'may be done'],
      [answers.yes, 'done'],
      [answers.yes, 'done'],
    ] as const;
    const keys: unknown[] = [];
    for (const [reply, expected] of steps) {
      answer = (response) => {
        keys.push(response.req.headers['idempotency-key']);
        reply(response);
      };
      expect(await outcome(spend())).toBe(expected);
    }
    expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 1, 2, 2, 2, 2, 2, 2, 2, 2, 10]);
  });

  test('may be at work as long as the first try may, whatever a later one has brought', async () => {
    answer = answers.atWork;
    await outcome(spend());
    answer = answers.failure;
    await expect(spend()).rejects.toMatchObject({ mayBeAtWork: true });
  });

  test('is another request with another content, and once it has been seen to be done', async () => {
    const keys: unknown[] = [];
    answer = (response) => {
      keys.push(response.req.headers['idempotency-key']);
      response.destroy();
    };
    await outcome(spend(1));
    const seen = Date.now();
    await outcome(spend(2));
    await outcome(spend(1));
    settleAll('simpleTransaction', undefined, seen);
    await outcome(spend(1));
    expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 1, 0, 3]);
  });

  test('keeps its key also when the answer to an earlier one, seen to be done by then, comes late', async () => {
    const keys: unknown[] = [];
    let answerFirst = () => {};
    answer = (response) => {
      keys.push(response.req.headers['idempotency-key']);
      if (keys.length === 1) answerFirst = () => answers.yes(response);
      else response.destroy();
    };
    const first = outcome(spend());
    await until(() => keys.length);
    settleAll('simpleTransaction');
    await outcome(spend());
    answerFirst();
    expect(await first).toBe('done');
    await outcome(spend());
    expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 1, 1]);
  });

  test('is the same after a new sign-in, also when another user has sent the same meanwhile', async () => {
    const keys: unknown[] = [];
    answer = (response) => {
      keys.push(response.req.headers['idempotency-key']);
      response.destroy();
    };
    for (const user of [1, 1, 2, 1, 2]) {
      setKeyOwner(user);
      await outcome(spend());
    }
    expect(keys.map((key) => keys.indexOf(key))).toEqual([0, 0, 2, 0, 2]);
  });
});

test.each([
  ['of a payment', 'simpleTransaction', true],
  ['but not of a drop-off, which the bag shows', 'recycleBag', false],
])('the next run says once that the last one ended before the answer, %s', async (_case, name, isTold) => {
  const { length } = asked;
  answer = () => {};
  setKeyOwner(1);
  void outcome(roughApi.endpoint(name, nothing)({ scanIds: ['1'] }));
  await until(() => asked.length > length);

  await jest.isolateModulesAsync(async () => {
    const { takeCutOff: tells } = jest.requireActual<typeof nextRun>('../lostAnswers/outcome/tell');
    const told: number[] = [];
    for (const user of [2, 1, 1]) {
      setKeyOwner(user);
      told.push((await tells()).length);
    }
    expect(told).toEqual([0, Number(isTold), 0]);
  });
});

test.each([
  ['before the app has told what it has found out', 9000, true],
  ['later', 12_000, false],
])('who is signed out %s hears of an unconfirmed payment at the next sign-in', async (_case, wait, isTold) => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  forgetUnsettled();
  answer = (response) => response.destroy();
  expect(await outcome(roughApi.endpoint('simpleTransaction', nothing)({ points: 5 }))).toBe('may be done');
  jest.advanceTimersByTime(wait);
  accessToken.value = undefined;
  jest.advanceTimersByTime(9000);
  expect(await takeCutOff()).toHaveLength(Number(isTold));
});

describe('a change of which nobody is told when its answer gets lost', () => {
  const add = (name: string) => ['addProductManually', { shoppingListId: '1', products: [{ name }] }] as const;
  const clean = ['cleanShoppingList', { shoppingListId: '1' }] as const;
  const pay = ['simpleTransaction', { points: 5 }] as const;
  const like = (fingerprint: string) => ['likeHideTrophy', { challengeId: '1', action: 'like', fingerprint }] as const;
  const signUp = (now: string) => ['signup', { email: 'a@example.com', app_data: { now } }] as const;
  const newPassword = (password: string) => ['changePassword', { password }] as const;
  const wait = 11 * 60 * 1000;

  test.each([
    ['keeps its key for another press', [add('Milk'), add('Milk')], [0, 0]],
    ['keeps its key beside others that add to the same list', [add('Milk'), add('Eggs'), add('Milk')], [0, 1, 0]],
    ['is a new one after what may have undone it', [add('Milk'), clean, add('Milk'), pay, clean], [0, 1, 2, 3, 4]],
    ['is a new one when somebody comes back to it', [add('Milk'), wait, add('Milk')], [0, 1]],
    ['ends no key of a payment', [pay, add('Milk'), pay], [0, 1, 0]],
    ['is another one where the same request flips it back', [like('on'), like('on'), like('off')], [0, 0, 2]],
    ['is the same when only the phone tells another time', [signUp('1'), signUp('2')], [0, 0]],
    ['is another one with another password', [newPassword('a'), newPassword('a'), newPassword('b')], [0, 0, 2]],
  ])('%s', async (_case, steps, expected) => {
    const keys: unknown[] = [];
    answer = (response) => {
      keys.push(response.req.headers['idempotency-key']);
      response.destroy();
    };
    const now = jest.spyOn(Date, 'now');
    for (const step of steps) {
      if (typeof step === 'number') {
        now.mockReturnValue(Date.now() + step);
        continue;
      }
      const sent = roughApi.endpoint(step[0], nothing)({ ...step[1] });
      expect(await outcome(sent)).toBe(step === pay ? 'may be done' : 'failed');
    }
    expect(keys.map((key) => keys.indexOf(key))).toEqual(expected);
  });
});

test('the phone’s storage has nothing from which a password could be guessed', async () => {
  answer = (response) => response.destroy();
  await outcome(roughApi.endpoint('addShoppingList', nothing)({ name: 'Party' }));
  await outcome(roughApi.endpoint('changePassword', nothing)({ password: 'sunshine7' }));
  const stored = Object.values<{ endpoint: string }>(JSON.parse(deviceStore.get('api/unsettled')!));
  expect(stored.map(({ endpoint }) => endpoint)).toEqual(['addShoppingList']);
});

describe('another attempt', () => {
  test('follows a lost connection or a failing server, for GET only', async () => {
    sandbox.steer.disturb({ drop: true, times: 1 });
    sandbox.steer.disturb({ status: 503, times: 1 });
    expect(await api.endpoint('getProfile', itemOrNothing())()).toMatchObject({ status: 200 });

    sandbox.steer.disturb({ drop: true, times: 2 });
    await expect(api.endpoint('acceptTerms', itemOrNothing())()).rejects.toThrow('Request has been terminated');
    expect(sandbox.state.disturbances).toMatchObject([{ times: 1 }]);
  });

  test('waits after a failing server, on each phone for a time of its own', async () => {
    const chance = jest.spyOn(jitter, 'jitter').mockReturnValue(50);
    sandbox.steer.disturb({ status: 503, times: 2 });
    const begin = performance.now();
    expect(await api.endpoint('getProfile', itemOrNothing())()).toMatchObject({ status: 200 });
    expect(performance.now() - begin).toBeGreaterThan(95);
    chance.mockRestore();
  });

  test('never follows a refusal', async () => {
    sandbox.steer.disturb({ status: 400, errorCode: 'too_many_codes', times: 2 });
    const refusal = { status: 400, response: { body: { success: false, error_code: 'too_many_codes' } } };
    await expect(api.endpoint('getProfile', itemOrNothing())()).rejects.toMatchObject(refusal);
    expect(sandbox.state.disturbances).toMatchObject([{ times: 1 }]);
  });
});

test('a renewed token replaces the one that it was asked with, and no later one', async () => {
  const renewToken = api.endpoint('renewToken', itemOrNothing());
  const first = api.getHeader('authorization');
  const { header } = await renewToken();
  expect(header.authorization).not.toBe(first);
  expect(api.getHeader('authorization')).toBe(header.authorization);

  const late = renewToken();
  const friend = await signIn('friend@example.com', 'recycle2');
  api.setHeader('authorization', friend);
  await late;
  expect(api.getHeader('authorization')).toBe(friend);
});
