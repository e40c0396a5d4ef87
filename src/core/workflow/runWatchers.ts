import type { Action } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { call, cancel, delay, fork, race, take } from 'redux-saga/effects';
import { UserActions } from '../user/userSlice';
import { Cancelled } from './Cancelled';
import type { ActionWatcher, Watcher, Worker, Workflow } from './watch';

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
    try {
      yield call(worker, action);
    } finally {
      isBusy = false;
    }
  };
}

/** Photos and forms are compared by what they hold. */
const contentOf = (action: Served) => JSON.stringify((action as { data?: unknown }).data);

function oneAfterTheOther(worker: Worker): Worker {
  const underWay = new Set<string | undefined>();
  let last: Promise<void> | undefined;
  return function* servedInTurn(action: Served): Workflow {
    const content = contentOf(action);
    if (underWay.has(content)) return action.reject?.(new Cancelled());
    const before = underWay.size ? last : undefined;
    let end = () => {};
    last = new Promise((resolve) => (end = resolve));
    underWay.add(content);
    try {
      if (before) yield before;
      yield call(worker, action as never);
    } finally {
      underWay.delete(content);
      end();
    }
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

const matches = (type: string) => (pattern: string | RegExp) =>
  typeof pattern === 'string' ? pattern === type : pattern.test(type);

/** Starts the worker for an action, as the watcher's kind has it. */
function createStarter(watcher: ActionWatcher, report: Report) {
  const isInTurn = watcher.kind === 'inTurn';
  const serveOne = guarded(isInTurn ? { ...watcher, worker: oneAfterTheOther(watcher.worker) } : watcher, report);
  const worker = watcher.kind === 'leading' ? oneAtATime(serveOne) : serveOne;
  let last: Task | undefined;
  return function* serve(action: Served): Workflow {
    if (last) yield cancel(last);
    const task: Task = yield fork(worker, action);
    if (watcher.kind === 'latest') last = task;
  };
}

/** One listener for all watchers, which looks their workers up by type: most actions start none. */
function* route(watchers: ActionWatcher[], report: Report): Workflow {
  const starters = watchers.map((watcher) => ({ ...watcher, serve: createStarter(watcher, report) }));
  const byType = new Map<string, typeof starters>();
  function startersOf(action: Action) {
    const { type } = action;
    const ofType = byType.get(type) ?? starters.filter(({ patterns }) => patterns.some(matches(type)));
    byType.set(type, ofType);
    return ofType.filter(({ isFor }) => isFor?.(action as never) ?? true);
  }
  const isServed = (action: Action) => startersOf(action).length > 0;
  for (;;) {
    const action: Action = yield take(isServed);
    for (const { serve } of startersOf(action)) yield* serve(action);
  }
}

/** Keeps all members running. The workers of an action start in list order. */
export function* runWatchers(watchers: Watcher[], report: Report): Workflow {
  const ofActions = watchers.filter((watcher) => watcher.kind !== 'started');
  yield fork(route, ofActions, report);
  for (const { kind, worker } of watchers) if (kind === 'started') yield fork(keepRunning, worker, report);
}
