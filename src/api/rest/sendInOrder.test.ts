import type { UnknownAction } from '@reduxjs/toolkit';
import { runSaga } from 'redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { sendInOrder } from './sendInOrder';

jest.useFakeTimers();

const actions: UnknownAction[] = [];
const store = { dispatch: (action: UnknownAction) => actions.push(action), onError: () => {} };
const run = <Answer>(...request: Parameters<typeof sendInOrder<Answer>>) =>
  runSaga(store, sendInOrder<Answer>, ...request).toPromise() as Promise<Answer>;

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** What the service holds, and how often it was asked for that. */
let held: string;
let times: number;
beforeEach(() => {
  [held, times, actions.length] = ['old', 0, 0];
});

const read = (duration: number) =>
  run('getBalance', undefined, async () => {
    times++;
    const answer = held;
    await pause(duration);
    return answer;
  });

const change = (duration: number) =>
  run('simpleTransaction', ['getBalance'], async () => {
    await pause(duration / 2);
    held = 'new';
    await pause(duration / 2);
  });

test.each([
  ['before a change', 0, 10, 'old', 1],
  ['that a change overtakes', 10, 20, 'new', 2],
  ['that outlasts a whole change', 10, 100, 'new', 2],
  ['during a change', 30, 10, 'new', 1],
  ['after a change', 70, 10, 'new', 1],
])('a read %s brings what is true', async (_case, start, duration, answer, asked) => {
  const reading = pause(start).then(() => read(duration));
  const changing = pause(20).then(() => change(40));
  await pass(1000);
  expect([await reading, times]).toEqual([answer, asked]);
  await changing;
});

test('a read waits neither for a long upload nor for changes without end', async () => {
  const upload = change(60_000);
  const early = read(10);
  await pass(3010);
  expect(await early).toBe('old');
  await pass(60_000);
  await upload;

  times = 0;
  const late = read(100);
  const changes = Array.from({ length: 20 }, (_, index) => pause(50 * index).then(() => change(10)));
  await pass(2000);
  expect([await late, times]).toEqual(['new', 3]);
  await Promise.all(changes);
});

test('a change is announced when it has ended, also badly, and a read never is', async () => {
  const changing = run('simpleTransaction', ['getBalance'], async () => {
    await pause(10);
    throw new Error('lost');
  }).catch(({ message }) => message);
  expect(actions).toEqual([]);
  await pass(10);
  expect([await changing, actions]).toEqual(['lost', [AppActions.refetch(['getBalance'])]]);
  void read(10);
  await pass(10);
  expect([times, actions.length]).toEqual([1, 1]);
});

test('who is ended during a change goes on with nothing', async () => {
  const goOn = jest.fn();
  function* caller() {
    goOn(yield* sendInOrder('simpleTransaction', ['getBalance'], () => pause(10)));
  }
  const task = runSaga(store, caller);
  task.cancel();
  const reading = read(1);
  await pass(20);
  await reading;
  expect([goOn.mock.calls, times]).toEqual([[], 1]);
});
