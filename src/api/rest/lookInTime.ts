import { call, delay, race } from 'typed-redux-saga';
import type { Workflow } from '#/core/workflow/watch';
import { LONGEST_LOOK } from './unsettled';

/** What a look at the service shows of a request without an answer. Gives nothing when nobody can tell in time. */
export function* lookInTime<Sight>(look: () => Workflow<Sight>): Workflow<Sight | undefined> {
  try {
    return (yield* race({ sight: call(look), late: delay(LONGEST_LOOK) })).sight as Sight | undefined;
  } catch {
    return undefined;
  }
}
