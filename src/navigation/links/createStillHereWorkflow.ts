import { call } from 'typed-redux-saga';
import { createStillHereCheck } from '#/core/navigation/navigationService';
import type { Workflow } from '#/core/workflow/watch';
import { waitForAppRoute } from './waitForAppRoute';

let movingLinks = 0;

/** Told of each link that leads to another screen: an earlier one whose answer is yet to come then moves nobody. */
export const noteMovingLink = () => void movingLinks++;

/** Notes where the user is. The answer tells later whether they are still there, once they have read any new terms. */
export function createStillHereWorkflow() {
  const isScreenInFront = createStillHereCheck();
  const noted = movingLinks;
  return function* isUserStillThere(): Workflow<boolean> {
    return (yield* call(waitForAppRoute)) && noted === movingLinks && isScreenInFront();
  };
}
