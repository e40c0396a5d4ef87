import type { Action } from '@reduxjs/toolkit';

/** A background workflow: a generator that the store's workflow middleware runs. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a workflow yields effects and receives their results
export type Workflow<Result = void> = Generator<any, Result, any>;

type AnyCreator = ((...args: never[]) => Action) & { type: string };

/** Action creators, or the type strings of actions that libraries dispatch. */
export type Pattern = AnyCreator | string;

type ActionOf<Trigger> = Trigger extends AnyCreator ? ReturnType<Trigger> : Action;

export type Worker<Served = never> = (action: Served) => Workflow<unknown> | void;

/** One member of a feature's watcher list. The workflow root starts it once and keeps it running. */
export type Watcher =
  | { kind: 'every' | 'latest'; patterns: string[]; worker: Worker }
  | { kind: 'started'; worker: () => Workflow<unknown> };

const typesOf = (patterns: Pattern | readonly Pattern[]) =>
  [patterns].flat().map((pattern) => (typeof pattern === 'string' ? pattern : pattern.type));

/** Each matching action starts a worker of its own; they run side by side. */
export const every = <Trigger extends Pattern>(
  patterns: Trigger | readonly Trigger[],
  worker: Worker<ActionOf<Trigger>>,
): Watcher => ({ kind: 'every', patterns: typesOf(patterns), worker });

/** A matching action first cancels the worker that the one before it started. */
export const latest = <Trigger extends Pattern>(
  patterns: Trigger | readonly Trigger[],
  worker: Worker<ActionOf<Trigger>>,
): Watcher => ({ kind: 'latest', patterns: typesOf(patterns), worker });

/** Runs once from the start, usually as a loop that lasts as long as the app. */
export const started = (worker: () => Workflow<unknown>): Watcher => ({ kind: 'started', worker });

/** The pattern that every action matches. */
export const ANY_ACTION = '*';
