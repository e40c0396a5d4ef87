import { call } from 'typed-redux-saga';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import type { Workflow } from '#/core/workflow/watch';

/** Lets a running renewal of the access token end. False when it brought none: what waited for it is then given up. */
export function* renewalSucceeded(): Workflow<boolean> {
  try {
    yield* call(waitForRenewal);
    return true;
  } catch {
    return false;
  }
}
