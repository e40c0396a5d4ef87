import { grpcGamificationStreamClient } from '#/api/grpc/clients';
import { GrpcCode, GrpcFailure } from '#/api/grpc/GrpcFailure';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { sleep } from '#/core/time/sleep';
import { UserActions } from '#/core/user/userSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { LevelsActions } from './levelsSlice';
import { ensureUpdateStream, levelWatchers, openUpdateStream } from './levelsWorkflows';

jest.useFakeTimers();
jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise(() => undefined));

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;

/** How long each stream serves from now on; none opens without a time. */
let life: number | undefined;
/** How long each takes to open. */
let opening = 0;
let app: ReturnType<typeof makeStore>;
let { record, timesOf } = recordActions();

const pass = (time: number) => jest.advanceTimersByTimeAsync(time);
const opened = () => timesOf(LevelsActions.getGamificationUpdateStreamSuccess);
const requestStream = () => app.dispatch(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));
/** How often it was fetched what streams have missed. */
const catchUps = () => timesOf(AppActions.refetch);

async function* serve() {
  await sleep(opening);
  if (life === undefined) throw new GrpcFailure(GrpcCode.INTERNAL, 'Nobody is there');
  yield { type: 'weather', action: '', payload: { oneofKind: undefined } };
  await sleep(life);
}

beforeEach(async () => {
  jest
    .spyOn(grpcGamificationStreamClient.client, 'gamificationUpdatesStream')
    .mockImplementation(() => ({ responses: serve(), status: Promise.resolve({ code: '0', detail: 'OK' }) }) as never);
  ({ record, timesOf } = recordActions());
  accessToken.value = 'token';
  app = makeStore({ watchers: levelWatchers(), middleware: record });
  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  life = 10 * MINUTE;
  opening = 0;
  requestStream();
  await pass(9 * MINUTE);
});
afterEach(() => {
  app.dispatch(UserActions.logout());
  accessToken.value = '';
});

test('streams that end as soon as they have opened cost a fetch now and then, and the next that serves another', async () => {
  life = 0;
  await pass(HOUR);
  expect(opened()).toBeGreaterThan(60);
  const before = catchUps();
  expect(before).toBeGreaterThan(8);
  expect(before).toBeLessThan(13);

  life = 2 * HOUR;
  await pass(MINUTE);
  expect(catchUps()).toBe(before + 1);
  await pass(HOUR);
  expect(catchUps()).toBe(before + 1);
});

test('what happened while nobody answered is fetched at once, and once', async () => {
  life = undefined;
  await pass(10 * MINUTE);
  life = HOUR;
  while (opened() === 1) await pass(SECOND);
  expect(catchUps()).toBe(1);
  await pass(30 * MINUTE);
  expect(catchUps()).toBe(1);
});

test('who has just scanned has the news after each stream', async () => {
  life = 0;
  await pass(HOUR);
  const before = catchUps();
  await app.run(openUpdateStream).toPromise();
  await pass(0);
  expect(catchUps()).toBe(before + 1);
  await pass(10 * SECOND);
  expect(catchUps()).toBeGreaterThan(before + 2);
  await pass(2 * MINUTE);
  const told = catchUps();
  await pass(HOUR);
  expect(catchUps()).toBeLessThan(told + 13);
});

test('who drops off while a stream opens waits for that one', async () => {
  opening = 4 * SECOND;
  requestStream();
  await pass(2 * SECOND);
  const isReady = app.run(ensureUpdateStream).toPromise();
  await pass(2 * SECOND);
  await isReady;
  expect(opened()).toBe(2);
});

test('who drops off while a stream hangs has another one at once', async () => {
  opening = HOUR;
  requestStream();
  await pass(20 * SECOND);
  opening = 0;
  app.run(ensureUpdateStream);
  await pass(SECOND);
  expect(opened()).toBe(2);
});
