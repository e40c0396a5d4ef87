import type { Action } from '@reduxjs/toolkit';
import { all, call, delay, fork, race, take, takeEvery, takeLatest } from 'redux-saga/effects';
import { UserActions } from '../user/userSlice';
import { Cancelled } from './Cancelled';
import { ANY_ACTION, type ActionWatcher, type Watcher, type Workflow } from './watch';

const RESTART_PAUSE = 1000;

type Report = (failure: unknown) => void;
type Callback = (...answer: unknown[]) => void;
type Served = Action & { resolve?: Callback; reject?: Callback };

/** The action for the worker, and the way to tell its caller that no answer will come, unless one has. */
function followCaller(action: Served) {
  const { resolve, reject } = action;
  if (!reject) return { action, dismiss: () => {} };
  let isAnswered = false;
  const noting =
    (callback?: Callback): Callback =>
    (...answer) => {
      isAnswered = true;
      callback?.(...answer);
    };
  return {
    action: { ...action, resolve: noting(resolve), reject: noting(reject) },
    dismiss: () => void (isAnswered || reject(new Cancelled())),
  };
}

/** A failure of the worker or of its forks is reported and ends with it, so that every other workflow goes on. */
const guarded = ({ worker, outlivesLogout }: ActionWatcher, report: Report) =>
  function* guardedWorker(served: Served): Workflow {
    const { action, dismiss } = followCaller(served);
    let isDone = false;
    try {
      const done = call(worker, action as never);
      const end = yield outlivesLogout ? race({ done }) : race({ loggedOut: take(UserActions.logout.type), done });
      isDone = 'done' in end;
    } catch (failure) {
      report(failure);
    } finally {
      try {
        if (!isDone) dismiss();
      } catch (failure) {
        report(failure);
      }
    }
  };

function oneAtATime(worker: (action: Served) => Workflow) {
  let isBusy = false;
  return function* leadingWorker(action: Served): Workflow {
    if (isBusy) return action.reject?.(new Cancelled());
    isBusy = true;
    yield call(worker, action);
    isBusy = false;
  };
}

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
  const worker = guarded(watcher, report);
  if (watcher.kind === 'latest') return takeLatest(pattern, worker);
  return takeEvery(pattern, watcher.kind === 'leading' ? oneAtATime(worker) : worker);
}

/** Starts all members together, in list order, and keeps them running. */
export function* runWatchers(watchers: Watcher[], report: Report): Workflow {
  yield all(watchers.map((watcher) => start(watcher, report)));
}
