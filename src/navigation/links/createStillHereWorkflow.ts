import { call } from 'typed-redux-saga';
import { createStillHereCheck } from '#/core/navigation/navigationService';
import type { Workflow } from '#/core/workflow/watch';
import { waitForAppRoute } from './waitForAppRoute';

/** Notes where the user is. The answer tells later whether they are still there, once they have read any new terms. */
export function createStillHereWorkflow() {
  const isScreenInFront = createStillHereCheck();
  return function* isUserStillThere(): Workflow<boolean> {
    return (yield* call(waitForAppRoute)) && isScreenInFront();
  };
}
