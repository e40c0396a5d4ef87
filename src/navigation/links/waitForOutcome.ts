import type { Action } from '@reduxjs/toolkit';
import { all, delay, race, take } from 'typed-redux-saga';
import { noteScreen } from '#/core/navigation/navigationService';
import type { Workflow } from '#/core/workflow/watch';

/** So long a link waits for anything. Later the user is doing something else, and would be torn away from it. */
export const PATIENCE = 10000;

export type Outcomes = Record<'success' | 'fail' | 'error', { type: string }>;

/**
 * Waits until each of these requests has ended, well or badly, and gives the actions that told so. Gives nothing when
 * that takes too long, or when the user has gone elsewhere meanwhile.
 */
export function* waitForOutcome(...requests: Outcomes[]): Workflow<Action[] | undefined> {
  const isUserStillThere = noteScreen();
  const ends = requests.map((outcomes) => take(Object.values(outcomes).map(({ type }) => type)));
  const { outcomes } = yield* race({
    outcomes: all(ends),
    late: delay(PATIENCE),
  });
  return isUserStillThere() ? outcomes : undefined;
}
