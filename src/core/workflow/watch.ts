import type { Action } from '@reduxjs/toolkit';
import type { ChangeMark } from '../store/requestActions';

/** A background workflow: a generator that the store's workflow middleware runs. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a workflow yields effects and receives their results
export type Workflow<Result = void> = Generator<any, Result, any>;

type AnyCreator = ((...args: never[]) => Action) & { type: string };

/** Action creators, the type strings of actions that libraries dispatch, or what a type has to match. */
export type Pattern = AnyCreator | string | RegExp;

type ActionOf<Trigger> = Trigger extends AnyCreator ? ReturnType<Trigger> : Action;

/** The service does what a change asks for, also when nobody waits for the answer any more. */
type Fetching<Trigger> = Trigger extends (...args: never[]) => ChangeMark ? never : Trigger;

export type Worker<Served = never> = (action: Served) => Workflow<unknown> | void;

/**
 * Its workers end at logout, so that a late answer never reaches the next user. The caller of a worker that is ended
 * from outside is rejected with `Cancelled`.
 */
export type ActionWatcher = {
  kind: 'every' | 'latest' | 'leading' | 'inTurn';
  patterns: (string | RegExp)[];
  worker: Worker;
  /** Picks among frequent actions, so that the others start no worker. */
  isFor?: (action: never) => boolean;
  outlivesLogout?: boolean;
};

/** One member of a feature's watcher list. The workflow root starts it once and keeps it running. */
export type Watcher = ActionWatcher | { kind: 'started'; worker: () => Workflow<unknown> };

const typesOf = (patterns: Pattern | readonly Pattern[]) =>
  [patterns].flat().map((pattern) => (typeof pattern === 'function' ? pattern.type : pattern));

const watcher =
  (kind: ActionWatcher['kind']) =>
  <Trigger extends Pattern>(
    patterns: Trigger | readonly Trigger[],
    worker: Worker<ActionOf<Trigger>>,
    isFor?: (action: ActionOf<Trigger>) => boolean,
  ): ActionWatcher => ({
    kind,
    patterns: typesOf(patterns),
    worker,
    isFor,
  });

/** Each matching action starts a worker of its own; they run side by side. */
export const every = watcher('every');

/** A matching action first cancels the worker that the one before it started: for fetches, never for changes. */
export const latest: <Trigger extends Pattern>(
  patterns: Fetching<Trigger> | readonly Fetching<Trigger>[],
  worker: Worker<ActionOf<Trigger>>,
  isFor?: (action: ActionOf<Trigger>) => boolean,
) => ActionWatcher = watcher('latest');

/**
 * For what changes something at the service: actions are served one after the other. Only the same one, pressed again
 * before its end, is turned away.
 */
export const inTurn = watcher('inTurn');

/** A matching action starts nothing while the worker of an earlier one runs: for steps of which there is only one. */
export const leading = watcher('leading');

/** For the few workers that serve the phone or the logout itself, and fetch nothing of a user's. */
export const outlivingLogout = (member: ActionWatcher): ActionWatcher => ({ ...member, outlivesLogout: true });

/** Runs once from the start, usually as a loop that lasts as long as the app. */
export const onceAtStart = (worker: () => Workflow<unknown>): Watcher => ({ kind: 'started', worker });
