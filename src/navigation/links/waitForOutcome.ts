import type { Action } from '@reduxjs/toolkit';
import { all, delay, race, take } from 'typed-redux-saga';
import type { Workflow } from '#/core/workflow/watch';
import { createStillHereWorkflow } from './createStillHereWorkflow';
import { LINK_TIMEOUT } from './waitForAppRoute';

export type Outcomes = Record<'success' | 'fail' | 'error', { type: string }>;

/**
 * Waits until each of these requests has ended, well or badly, and gives the actions that told so: none of them when that
 * takes too long, for the screens load what they miss by themselves. Gives nothing when the user has gone elsewhere.
 */
export function* waitForOutcome(...requests: Outcomes[]): Workflow<Action[] | undefined> {
  const isUserStillThere = createStillHereWorkflow();
  const ends = requests.map((outcomes) => take(Object.values(outcomes).map(({ type }) => type)));
  const { outcomes = [] } = yield* race({
    outcomes: all(ends),
    late: delay(LINK_TIMEOUT),
  });
  return (yield* isUserStillThere()) ? outcomes : undefined;
}
