import { all, call, delay, fork, takeEvery, takeLatest } from 'redux-saga/effects';
import { ANY_ACTION, type Watcher, type Worker, type Workflow } from './watch';

const RESTART_PAUSE = 1000;

type Report = (failure: unknown) => void;

/** A worker whose failure is reported and ends with it, so that every other workflow goes on. */
const guarded = (worker: Worker, report: Report) =>
  function* guardedWorker(action: never): Workflow {
    try {
      const run = worker(action);
      if (run) yield* run;
    } catch (failure) {
      report(failure);
    }
  };

function* keepRunning(worker: () => Workflow<unknown>, report: Report): Workflow {
  for (;;) {
    try {
      yield call(worker);
      return;
    } catch (failure) {
      report(failure);
      yield delay(RESTART_PAUSE);
    }
  }
}

function start(watcher: Watcher, report: Report) {
  if (watcher.kind === 'started') return fork(keepRunning, watcher.worker, report);
  const pattern = watcher.patterns.includes(ANY_ACTION) ? ANY_ACTION : watcher.patterns;
  const take = watcher.kind === 'every' ? takeEvery : takeLatest;
  return take(pattern, guarded(watcher.worker, report) as never);
}

/** Starts all members together, in list order, and keeps them running. */
export function* runWatchers(watchers: Watcher[], report: Report): Workflow {
  yield all(watchers.map((watcher) => start(watcher, report)));
}
