import type { Action } from '@reduxjs/toolkit';
import { all, delay, race, take } from 'typed-redux-saga';
import { UserActions } from '#/core/user/userSlice';
import type { Workflow } from '#/core/workflow/watch';

/** So long a link waits for anything. Later the user is doing something else, and would be torn away from it. */
export const PATIENCE = 10000;

/**
 * Waits until every request of these types has ended, well or badly, and gives the actions that told so. Gives
 * nothing when that takes too long or the user has logged out.
 */
export function* waitForOutcome(...requests: string[]): Workflow<Action[] | undefined> {
  const ends = requests.map((type) => take([`${type}_SUCCESS`, `${type}_FAIL`, `${type}_ERROR`]));
  const { outcomes } = yield* race({
    outcomes: all(ends),
    loggedOut: take(UserActions.logout.type),
    late: delay(PATIENCE),
  });
  return outcomes;
}
