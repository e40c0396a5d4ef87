import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { startSandbox, type RunningSandbox } from '#sandbox/server';
import { AppConfig } from '#/core/config/AppConfig';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { normalizeBrands } from '../records/brand';
import { Api } from './Api';
import type { RequestFailure } from './ApiRequest';
import { updateReceiptImageMLApi } from './imageServices';

let sandbox: RunningSandbox;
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
  sandbox = await startSandbox();
  await new Promise<void>((resolve) => rough.listen(0, 'localhost', resolve));
  roughApi = new Api(`http://localhost:${(rough.address() as AddressInfo).port}`, { authorization: 'any' });
});
afterAll(async () => {
  rough.closeAllConnections();
  rough.close();
  await sandbox.stop();
});

async function signIn(username = 'demo@example.com', password = 'recycle1') {
  const { header } = await api.endpoint('login')({ username, password });
  return header.authorization!;
}

beforeEach(async () => {
  sandbox.steer.reset();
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
  const getBrands = api.endpoint('getBrands', { normalize: normalizeBrands });
  const { header } = await getBrands();
  const data = { etag: header.etag };
  expect(await getBrands(data, 'loses')).toMatchObject({ status: 304, statusCode: 304, body: {} });
  expect(data).toEqual({});
  sandbox.state.brands.pop();
  expect(await getBrands({}, header.etag)).toMatchObject({ status: 200, body: { success: true } });
});

test('a request leaves when somebody waits for it, with the headers it was built with', async () => {
  sandbox.steer.disturb({ on: 'GET /users/profile', status: 418, times: 1 });
  const getProfile = api.endpoint('getProfile');
  const request = getProfile();
  expect(request.url).toBe(`${sandbox.apiUrl}/users/profile`);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(sandbox.state.disturbances).toHaveLength(1);
  expect(sendEvent).not.toHaveBeenCalled();

  sandbox.steer.calm();
  api.setHeader('authorization', '');
  expect(() => getProfile()).toThrow('The endpoint "getProfile" requires Authorization header.');
  expect(await request).toMatchObject({ body: { result: { email: 'demo@example.com' } } });
});

test('the report of an answer names everything but the token', async () => {
  await api.endpoint('checkStationStatus')({ type: 'private' });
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

test('further data follows the query of the path itself', async () => {
  answer = (response) => response.end('{}');
  await roughApi.endpoint('getProductInfo')({ code: 'a b&c', codeType: 'qr', tags: [1, 2], none: undefined });
  expect(asked).toEqual(['GET /scans/info?code=a%20b%26c&code_type=qr&tags=1&tags=2']);
});

test.each(['.', '..', '', undefined])('the path value %j never leaves its place', (invite_code) => {
  expect(() => api.endpoint('getInviteDetails')({ invite_code })).toThrow(
    'The path value "invite_code" is not allowed.',
  );
});

test('a receipt id cannot change the address of its photo either', () => {
  const base = `${AppConfig.API_URL_ANALYTICS}/vouchers/receipts/redeem`;
  expect(updateReceiptImageMLApi('a/b?c')).toBe(`${base}/a%2Fb%3Fc/upload`);
  expect(() => updateReceiptImageMLApi('..')).toThrow('not allowed');
});

test('a server that is slow to answer, or never ends, meets its time limit', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  const { REQUEST_RESPONSE_TIMEOUT, REQUEST_DEADLINE_TIMEOUT } = AppConfig;
  const getGuidesData = roughApi.endpoint('getGuidesData');
  answer = () => jest.advanceTimersByTime(REQUEST_RESPONSE_TIMEOUT);
  await expect(getGuidesData()).rejects.toMatchObject({ timeout: REQUEST_RESPONSE_TIMEOUT });

  answer = (response) => void response.write('{');
  // The answer has begun as soon as it is reported.
  sendEvent.mockImplementation(async () => jest.advanceTimersByTime(REQUEST_DEADLINE_TIMEOUT));
  await expect(getGuidesData()).rejects.toMatchObject({ timeout: REQUEST_DEADLINE_TIMEOUT });
  expect(asked).toHaveLength(2);
});

test('an answer that is no JSON is a failure, and an error page has no body', async () => {
  const getGuidesData = roughApi.endpoint('getGuidesData');
  answer = (response) => response.end('<html>');
  await expect(getGuidesData()).rejects.toMatchObject({
    status: 200,
    message: expect.stringContaining('Unreadable answer'),
  });
  expect(asked).toHaveLength(1);
  answer = (response) => response.writeHead(502).end('<html>');
  await expect(getGuidesData()).rejects.toMatchObject({ status: 502, response: { status: 502, body: undefined } });
});

test('a failure carries no token, though its answer may bring one', async () => {
  answer = (response) => response.writeHead(400, { authorization: 'renewed', etag: 'a' }).end('{}');
  const client = new Api(roughApi.getUrl(), { authorization: 'any' });
  const failure = await Promise.resolve(client.endpoint('getProfile')()).catch((error: RequestFailure) => error);
  expect(failure).toMatchObject({ status: 400, response: { header: { etag: 'a' } } });
  expect(JSON.stringify(failure)).not.toContain('renewed');
  expect(client.getHeader('authorization')).toBe('renewed');
});

describe('another attempt', () => {
  test('follows a lost connection or a failing server, for GET only', async () => {
    sandbox.steer.disturb({ drop: true, times: 1 });
    sandbox.steer.disturb({ status: 503, times: 1 });
    expect(await api.endpoint('getProfile')()).toMatchObject({ status: 200 });

    sandbox.steer.disturb({ drop: true, times: 2 });
    await expect(api.endpoint('acceptTerms')()).rejects.toThrow('Request has been terminated');
    expect(sandbox.state.disturbances).toMatchObject([{ times: 1 }]);
  });

  test('never follows a refusal', async () => {
    sandbox.steer.disturb({ status: 400, errorCode: 'too_many_codes', times: 2 });
    const refusal = { status: 400, response: { body: { success: false, error_code: 'too_many_codes' } } };
    await expect(api.endpoint('getProfile')()).rejects.toMatchObject(refusal);
    expect(sandbox.state.disturbances).toMatchObject([{ times: 1 }]);
  });
});

test('a renewed token replaces the one that it was asked with, and no later one', async () => {
  const renewToken = api.endpoint('renewToken');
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
