import type { Action } from '@reduxjs/toolkit';
import { all, delay, race, take } from 'typed-redux-saga';
import type { Workflow } from '#/core/workflow/watch';

/** So long a link waits for anything. Later the user is doing something else, and would be torn away from it. */
export const PATIENCE = 10000;

type Ends<Name extends string> = Record<`${Name}${'Success' | 'Fail' | 'Error'}`, { type: string }>;

export type Outcomes = { types: string[] };

/** The three ways in which a request of an action set ends. A name that lacks one of them fails the type check. */
export const outcomesOf = <const Name extends string>(actions: Ends<NoInfer<Name>>, name: Name): Outcomes => ({
  types: (['Success', 'Fail', 'Error'] as const).map((end) => actions[`${name}${end}`].type),
});

/**
 * Waits until each of these requests has ended, well or badly, and gives the actions that told so. Gives nothing when
 * that takes too long.
 */
export function* waitForOutcome(...requests: Outcomes[]): Workflow<Action[] | undefined> {
  const ends = requests.map(({ types }) => take(types));
  const { outcomes } = yield* race({
    outcomes: all(ends),
    late: delay(PATIENCE),
  });
  return outcomes;
}
