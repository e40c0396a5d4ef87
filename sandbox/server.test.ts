import { get, type IncomingMessage } from 'node:http';
import { startSandbox, type RunningSandbox } from './server';
import { testClient } from './testClient';

let sandbox: RunningSandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
beforeEach(() => sandbox.steer.reset());
afterAll(() => sandbox.stop());

const steer = (name: string, argument?: unknown) =>
  fetch(`${sandbox.url}/sandbox/${name}`, {
    method: 'POST',
    headers: argument === undefined ? {} : { 'content-type': 'application/json' },
    body: JSON.stringify(argument),
  });

test('an unchanged answer is a 304 without a body', async () => {
  const { get } = testClient(sandbox);
  const etag = (await get('/guides')).headers.get('etag')!;
  expect(await get('/guides', { 'if-none-match': etag })).toMatchObject({ status: 304, body: '' });
  sandbox.state.guides.pop();
  expect(await get('/guides', { 'if-none-match': etag })).toMatchObject({ status: 200, body: { success: true } });
});

test.each([
  ['an unknown route', 'GET', '/nothing/here', undefined, 404, 'route_not_found'],
  ['a body that is not JSON', 'POST', '/users/login', '{"username"', 400, 'invalid_request'],
  ['a missing field', 'POST', '/users/login', { username: 'demo@example.com' }, 400, 'invalid_request'],
  ['a body of megabytes', 'POST', '/users/login', { username: 'a'.repeat(2e6) }, 413, 'payload_too_large'],
  ['no access token', 'GET', '/users/profile', undefined, 401, 'token_expired'],
])('%s is refused in the error form', async (_case, method, path, content, status, error_code) => {
  const answer = await testClient(sandbox).send(method, path, content);
  expect(answer).toMatchObject({ status, body: { success: false, error: expect.any(String), error_code } });
});

test.each([
  ['its own page', 200, {}],
  ['the app from another port', 200, { origin: 'http://localhost:3001' }],
  ['a browser at another name of the machine', 200, { host: '[::1]:3000', origin: 'http://127.0.0.1:3000' }],
  ['another site', 403, { origin: 'https://evil.example' }],
  ['a page that hides its origin', 403, { origin: 'null' }],
  ['a site whose name leads to this machine', 403, { host: 'evil.example' }],
])('to %s the service answers %d', async (_caller, status, headers) => {
  const answer = await new Promise<IncomingMessage>((resolve) =>
    get(`${sandbox.url}/sandbox/overview`, { headers }, resolve),
  );
  answer.resume();
  expect(answer.statusCode).toBe(status);
});

test('a service that is not quiet names the fields that it drops, but for those that it has no use for', async () => {
  const log = jest.spyOn(console, 'log').mockImplementation();
  const speaking = await startSandbox({ quiet: false });
  for (const service of [speaking, sandbox]) {
    const { signIn, send } = testClient(service);
    await signIn();
    const answers = [
      await send('PATCH', '/users', { first_name: 'Green', city: 'Oslo', zip: null }),
      await send('PATCH', '/users/acceptTermOfUse', { version: 2 }),
      await send('POST', '/group', { name: 'Family', color: '#112233', type: 'HOUSEHOLD', deviceUID: '1' }),
      await send('POST', '/nothing/here', { first_name: 'Green' }),
    ];
    expect(answers.map(({ status }) => status)).toEqual([200, 200, 200, 404]);
  }
  await speaking.stop();
  expect(log.mock.calls).toEqual([
    ['PATCH /api/users drops city, zip'],
    ['PATCH /api/users/acceptTermOfUse drops version'],
  ]);
  log.mockRestore();
});

test('an uploaded picture can be read back byte by byte', async () => {
  const { signIn, send } = testClient(sandbox);
  await signIn();
  const bytes = Buffer.from([0xff, 0xd8, 0, 13, 10, 45, 45, 0xff, 0xd9]);
  const form = new FormData();
  form.append('img', new Blob([bytes], { type: 'image/jpeg' }), 'me.jpg');
  const { body } = await send('PATCH', '/users/profile/picture', form);
  const picture = await fetch(body.result.img.source);
  expect(picture.headers.get('content-type')).toBe('image/jpeg');
  expect(Buffer.from(await picture.arrayBuffer())).toEqual(bytes);

  const empty = new FormData();
  empty.append('name', 'me');
  expect((await send('PATCH', '/users/profile/picture', empty)).body).toMatchObject({ error_code: 'invalid_upload' });
});

test.each([
  ['Oslo', 59.92, 10.75, 'NO'],
  ['New York', 40.71, -74.01, ''],
])('a position in %s has a country only near a seed town', async (_place, latitude, longitude, countryCode) => {
  const answer = await fetch(`${sandbox.url}/data/reverse-geocode-client?latitude=${latitude}&longitude=${longitude}`);
  expect(await answer.json()).toMatchObject({ countryCode });
});

describe('steering', () => {
  test('opens stations once around a visitor who hardly moves', async () => {
    const seeded = sandbox.state.stations.length;
    await steer('openStations', { lat: 40.71, lng: -74.01 });
    await steer('openStations', { lat: 40.7105, lng: -74.01 });
    expect(sandbox.state.stations).toHaveLength(seeded + 9);
  });

  test('strikes one route as often as it is told, and no other', async () => {
    const { get } = testClient(sandbox);
    await steer('disturb', { on: 'GET /guides', status: 503, times: 2 });
    expect((await get('/brands')).status).toBe(200);
    expect([(await get('/guides')).status, (await get('/guides')).status, (await get('/guides')).status]).toEqual([
      503, 503, 200,
    ]);
  });

  test('answers late, or not at all, until the disturbance is ended', async () => {
    const { get } = testClient(sandbox);
    await steer('disturb', { delay: 80 });
    const start = performance.now();
    await get('/guides');
    expect(performance.now() - start).toBeGreaterThan(75);
    await steer('disturb', { drop: true });
    await expect(get('/guides')).rejects.toThrow('fetch failed');
    await steer('endDisturbances');
    expect((await get('/guides')).status).toBe(200);
  });
});
