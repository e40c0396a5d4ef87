import { call } from 'typed-redux-saga';
import { createStillHereCheck } from '#/core/navigation/navigationService';
import type { Workflow } from '#/core/workflow/watch';
import { waitForAppRoute } from './waitForAppRoute';

/** The number of the last link that leads to another screen. */
let lastMoving = 0;

/** Takes the lead for such a link. False when a later one has it: then this one moves nobody. */
export function takeLead(link: number) {
  lastMoving = Math.max(lastMoving, link);
  return link === lastMoving;
}

/** Notes where the user is. The answer tells later whether they are still there, once they have read any new terms. */
export function createStillHereWorkflow() {
  const isScreenInFront = createStillHereCheck();
  const noted = lastMoving;
  return function* isUserStillThere(): Workflow<boolean> {
    return (yield* call(waitForAppRoute)) && noted === lastMoving && isScreenInFront();
  };
}
