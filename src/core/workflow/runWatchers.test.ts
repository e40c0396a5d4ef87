import { configureStore, Tuple } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { cancel, delay, fork } from 'redux-saga/effects';
import { UserActions } from '../user/userSlice';
import { Cancelled } from './Cancelled';
import { runWatchers } from './runWatchers';
import { every, inTurn, latest, leading, onceAtStart, outlivingLogout, type Watcher } from './watch';

function run(...watchers: Watcher[]) {
  const workflows = createSagaMiddleware();
  const store = configureStore({ reducer: () => null, middleware: () => new Tuple(workflows) });
  const failures: unknown[] = [];
  workflows.run(() => runWatchers(watchers, (failure) => failures.push(failure)));
  return { dispatch: (type: string, fields?: object) => store.dispatch({ type, ...fields }), failures };
}

beforeEach(() => void jest.useFakeTimers());
const pause = (ms: number) => jest.advanceTimersByTimeAsync(ms);

test('"every" serves all actions, "latest" drops the answer of the one before', async () => {
  const served: string[] = [];
  const worker = (name: string) =>
    function* () {
      yield delay(10);
      served.push(name);
    };
  const { dispatch } = run(every('GO', worker('every')), latest('GO', worker('latest')));
  dispatch('GO');
  dispatch('GO');
  await pause(30);
  expect(served.sort()).toEqual(['every', 'every', 'latest']);
});

test('changes are served one after the other, and only the same one is turned away', async () => {
  const steps: unknown[] = [];
  const { dispatch } = run(
    inTurn('GO', function* (action) {
      const { data, resolve } = action as unknown as { data: string; resolve: (answer: string) => void };
      steps.push(`${data} begins`);
      yield delay(10);
      steps.push(`${data} ends`);
      resolve('done');
    }),
  );
  const press = (data: string) => {
    const tell = (answer: unknown) => steps.push(answer instanceof Error ? 'turned away' : `told ${data}`);
    dispatch('GO', { data, resolve: tell, reject: tell });
  };
  press('bun');
  press('ice');
  press('bun');
  await pause(50);
  press('bun');
  await pause(30);
  expect(steps).toEqual([
    ...['bun begins', 'turned away', 'bun ends', 'told bun', 'ice begins', 'ice ends', 'told ice'],
    ...['bun begins', 'bun ends', 'told bun'],
  ]);
});

test('a worker that gives up keeps no later one away', () => {
  let starts = 0;
  const { dispatch } = run(
    leading('GO', function* () {
      starts++;
      yield cancel();
    }),
  );
  dispatch('GO');
  dispatch('GO');
  expect(starts).toBe(2);
});

test('a failure is reported and ends its own worker only', async () => {
  const seen: string[] = [];
  const { dispatch, failures } = run(
    every('GO', function* () {
      yield delay(10);
      seen.push('slow worker');
    }),
    every('FAIL', function* () {
      yield delay(1);
      throw new Error('broken');
    }),
    every(/./, ({ type }) => void seen.push(type)),
  );
  dispatch('GO');
  dispatch('FAIL');
  await pause(20);
  dispatch('GO');
  expect(failures).toEqual([new Error('broken')]);
  expect(seen).toEqual(['GO', 'FAIL', 'slow worker', 'GO']);
});

test('a started workflow begins anew after a failure', async () => {
  let starts = 0;
  const { failures } = run(
    onceAtStart(function* () {
      if (++starts === 1) throw new Error('broken');
      yield delay(1e9);
    }),
  );
  await pause(5000);
  expect(failures).toHaveLength(1);
  expect(starts).toBe(2);
});

test('a fork that fails is reported, and all work goes on', async () => {
  let starts = 0;
  const { dispatch, failures } = run(
    every('GO', function* () {
      starts++;
      yield fork(() => Promise.reject(new Error('broken')));
    }),
  );
  dispatch('GO');
  await pause(5);
  dispatch('GO');
  expect([starts, failures]).toEqual([2, [new Error('broken')]]);
});

describe('a caller', () => {
  const LOGOUT = UserActions.logout.type;
  const cancelled = expect.any(Cancelled);

  function* answerLater(action: object) {
    yield delay(5);
    (action as { resolve: (answer: string) => void }).resolve('served');
    yield delay(1000);
  }

  test.each([
    ['every', every('GO', answerLater), [LOGOUT], [cancelled]],
    ['latest', latest('GO', answerLater), [LOGOUT], [cancelled]],
    ['outliving', outlivingLogout(every('GO', answerLater)), [LOGOUT], ['served']],
    ['latest', latest('GO', answerLater), ['GO'], [cancelled, 'served']],
    ['leading', leading('GO', answerLater), ['GO'], [cancelled, 'served']],
    ['leading', leading('GO', answerLater), [LOGOUT, 'GO'], [cancelled, 'served']],
    ['inTurn', inTurn('GO', answerLater), [LOGOUT, 'GO'], [cancelled, 'served']],
  ])('under %s is answered once (case %#)', async (_kind, watcher, following, expected) => {
    const answers: unknown[] = [];
    const tell = (answer: unknown) => answers.push(answer);
    const { dispatch } = run(watcher);
    for (const type of ['GO', ...following]) dispatch(type, type === 'GO' ? { resolve: tell, reject: tell } : {});
    await pause(30);
    dispatch(LOGOUT);
    expect(answers).toEqual(expected);
  });
});
