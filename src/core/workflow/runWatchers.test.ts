import { configureStore, Tuple } from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import { delay } from 'redux-saga/effects';
import { runWatchers } from './runWatchers';
import { ANY_ACTION, every, latest, started, type Watcher } from './watch';

function run(...watchers: Watcher[]) {
  const workflows = createSagaMiddleware();
  const store = configureStore({ reducer: () => null, middleware: () => new Tuple(workflows) });
  const failures: unknown[] = [];
  workflows.run(() => runWatchers(watchers, (failure) => failures.push(failure)));
  return { dispatch: (type: string) => store.dispatch({ type }), failures };
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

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
    every(ANY_ACTION, ({ type }) => void seen.push(type)),
  );
  dispatch('GO');
  dispatch('FAIL');
  await pause(20);
  dispatch('GO');
  expect(failures).toEqual([new Error('broken')]);
  expect(seen).toEqual(['GO', 'FAIL', 'slow worker', 'GO']);
});

test('a started workflow begins anew after a failure', async () => {
  jest.useFakeTimers();
  let starts = 0;
  const { failures } = run(
    started(function* () {
      if (++starts === 1) throw new Error('broken');
      yield delay(1e9);
    }),
  );
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  expect(failures).toHaveLength(1);
  expect(starts).toBe(2);
});
