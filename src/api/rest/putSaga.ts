import type { Action } from '@reduxjs/toolkit';
import { put, take } from 'typed-redux-saga';
import { every, onceAtStart, type Pattern, type Watcher } from '#/core/workflow/watch';

export function* putSaga(creator: () => Action) {
  yield* put(creator());
}

/** Answers every matching action with the one that `creator` makes. */
export const takeEveryAndPut = (pattern: Pattern | Pattern[], creator: () => Action): Watcher =>
  every(pattern, () => putSaga(creator));

/** Answers the first matching action only. */
export const takeAndPut = (pattern: Exclude<Pattern, RegExp>, creator: () => Action): Watcher =>
  onceAtStart(function* () {
    yield* take(typeof pattern === 'string' ? pattern : pattern.type);
    yield* putSaga(creator);
  });
