import { ApiError } from './ApiError';
import type { Failure } from './handleError';

/** Of a request that has left: neither silence nor a failing server tells whether the service has done it. */
export function isUndecided(failure: Failure) {
  const { status = 0, response } = failure;
  return status >= 500 || !(response || failure instanceof ApiError);
}
