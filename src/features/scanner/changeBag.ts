import { call, delay, join, put, race, select, spawn } from 'typed-redux-saga';
import type { ScanRecord } from '#/api/records/scan';
import type { EndpointHandler, RequestData } from '#/api/rest/Api';
import { LONGEST_LOOK } from '#/api/rest/doOnce';
import { getRecyclingBag } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import type { RequestFailure } from '#/api/rest/RequestFailure';
import { selectId } from '#/core/user/userSelectors';
import type { Workflow } from '#/core/workflow/watch';
import { ScannerActions2 } from './scannerSlice';

type Outcome<Body> = { body: Body } | { failure: unknown };

function* fetchBag() {
  // First the caller deals with the failure, and may need to know what the bag held.
  yield* delay(0);
  if (yield* select(selectId())) yield* put(ScannerActions2.getRecyclingBag());
}

/**
 * Sends a request that changes the bag. The service may have done it even when no good answer comes, or nobody waits
 * for the answer any more: then the bag is fetched.
 */
export function* changeBag<Body>(endpoint: EndpointHandler<Body>, data: RequestData): Workflow<Body> {
  let isLeft = false;

  function* send(): Workflow<Outcome<Body>> {
    let outcome: Outcome<Body>;
    try {
      outcome = { body: yield* request(endpoint, data) };
    } catch (failure) {
      outcome = { failure };
    }
    if ('failure' in outcome || isLeft) yield* spawn(fetchBag);
    return outcome;
  }

  const sending = yield* spawn(send);
  try {
    const outcome = (yield* join(sending)) as unknown as Outcome<Body>;
    if ('failure' in outcome) throw outcome.failure;
    return outcome.body;
  } finally {
    // Without a `yield`, after which a caller's `yield*` would go on as if nothing had been cancelled.
    isLeft = true;
  }
}

/** The bag tells that the service has not done it after all: the request may simply be tried again. */
export function denyDone(failure: unknown) {
  (failure as RequestFailure).isUnconfirmed = false;
}

/** The service may have done it, or do it yet, whatever the bag has told since. */
export const isUndecided = (failure: unknown) => (failure as RequestFailure).isUnconfirmed !== undefined;

function* look() {
  return (yield* request(getRecyclingBag)).result;
}

/** What is in the bag after such a request has failed, unless the service refused it or nobody can tell. */
export function* bagAfterFailure(failure: unknown): Workflow<ScanRecord[] | undefined> {
  if (!(failure as RequestFailure).isUnconfirmed) return undefined;
  try {
    return (yield* race({ bag: call(look), late: delay(LONGEST_LOOK) })).bag;
  } catch {
    return undefined;
  }
}
