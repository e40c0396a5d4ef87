import { produce } from 'immer';
import { issueToken } from '#sandbox/auth';
import { updateStreams } from '#sandbox/grpc/updateStreams';
import { demoUser } from '#sandbox/seed/users';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import * as gamification from '../proto/tobrin/gamification/v1/service';
import { GamificationServiceClient } from '../proto/tobrin/gamification/v1/service.client';
import { GrpcTobrinClient } from './GrpcTobrinClient';

const sandbox = serveSandbox();
let streams: ReturnType<typeof updateStreams>;
let headers: { authorization: string };
let client: GrpcTobrinClient<GamificationServiceClient>;

beforeAll(() => {
  streams = updateStreams(sandbox);
  headers = { authorization: issueToken(sandbox.state, demoUser) };
  client = new GrpcTobrinClient(new URL(sandbox.url).host, headers, () => ({
    ServiceClient: GamificationServiceClient,
    messages: gamification,
  }));
});
afterEach(() => {
  jest.useRealTimers();
  client.disconnectStream();
  streams.until = Promise.resolve();
});

const getLevels = (metadata = {}) => client.unaryCall('getLevels', 'LevelsRequest', { currentLevel: 1 }, metadata);
const open = () => client.streamCall('gamificationUpdatesStream', 'GamificationStreamRequest', {})!;
const reader = ({ result }: ReturnType<typeof open>) => {
  const messages = result[Symbol.asyncIterator]();
  return async () => (await messages.next()).value?.type as string | undefined;
};
/** Lets the app's time pass at once, while the network takes the time that it takes. */
const passes = (time: number) => jest.advanceTimersByTime(time);
const fakeTime = () => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });

test('a reply can be changed in a draft of the store', async () => {
  const { response, status } = await getLevels();
  expect(Number(status.code)).toBe(0);
  const changed = produce(response, ({ results }) => {
    results[1]!.goal = 7;
  });
  expect([changed.results[1]!.goal, response.results[1]!.goal]).toEqual([7, 40]);
});

test('metadata of one call win in that call only', async () => {
  await expect(getLevels({ authorization: 'stolen' })).rejects.toMatchObject({ code: 16 });
  expect(client.getHeaders()).toMatchObject({ ...headers, language: 'en', country: 'SE' });
  await getLevels();
});

test('a failure brings its code as a number and its text as written', async () => {
  sandbox.steer.disturb({ on: 'GetLevels', times: 1, status: 503, error: 'Stängt: 100 %' });
  await expect(getLevels()).rejects.toMatchObject({ code: 14, detail: 'Stängt: 100 %', error: 'Stängt: 100 %' });
});

test('a call without an answer ends after ten seconds', async () => {
  fakeTime();
  sandbox.steer.disturb({ on: 'GetLevels', delay: 500 });
  const call = getLevels().then(null, ({ code }) => code);
  passes(9999);
  expect(await Promise.race([call, 'waits'])).toBe('waits');
  passes(1);
  expect(await call).toBe(4);
});

describe('the update stream', () => {
  test('brings the messages in their order, also after hours', async () => {
    fakeTime();
    const next = reader(open());
    expect(await next()).toBe('level');
    passes(3 * 60 * 60 * 1000);
    streams.push(demoUser, ...['a', 'b', 'c'].map((type) => ({ type })));
    expect([await next(), await next(), await next()]).toEqual(['a', 'b', 'c']);
  });

  test('has ten seconds to open, and the next one twice as long, unless it takes the place of one', async () => {
    fakeTime();
    streams.until = new Promise(() => {});
    for (const limit of [10_000, 20_000, 10_000]) {
      if (limit < 20_000) open();
      client.disconnectStream(); // as its reader does
      const end = reader(open())().then(null, ({ code }) => code);
      passes(limit - 1);
      const waits = new Promise((resolve) => setImmediate(resolve, 'waits'));
      expect(await Promise.race([end, waits])).toBe('waits');
      passes(1);
      expect(await end).toBe(4);
      client.disconnectStream();
    }
  });

  test('ends well, or with the connection', async () => {
    const ended = open();
    const next = reader(ended);
    await next();
    streams.end();
    expect(await next()).toBeUndefined();
    expect(await ended.status).toEqual({ code: '0', detail: 'OK' });

    const lost = reader(open());
    await lost();
    streams.drop();
    await expect(lost()).rejects.toMatchObject({ code: 14 });
  });

  test('takes the place of the client’s earlier one', async () => {
    const earlier = reader(open());
    await earlier();
    const next = reader(open());
    await next();
    await expect(earlier()).rejects.toMatchObject({ code: 1 });
    await until(() => streams.countOf(demoUser) <= 1);
    client.disconnectStream();
    await expect(next()).rejects.toMatchObject({ code: 1 });
  });

  test('does not open on a method of another kind or with an unknown request', () => {
    expect(client.streamCall('getLevels' as 'gamificationUpdatesStream', 'LevelsRequest', {})).toBeNull();
    expect(client.streamCall('gamificationUpdatesStream', 'Unknown', {})).toBeNull();
  });
});
