import { call, put, select, spawn } from 'typed-redux-saga';
import type { ScanRecord } from '#/api/records/scan';
import type { RequestFailure } from '#/api/rest/ApiRequest';
import { getRecyclingBag } from '#/api/rest/endpoints';
import { selectId } from '#/core/user/userSelectors';
import { ScannerActions2 } from './scannerSlice';

function* fetchBagAfter(answer: Promise<unknown>) {
  yield* call(() => answer.catch(() => undefined));
  if (yield* select(selectId())) yield* put(ScannerActions2.getRecyclingBag());
}

function* sendChange<Answer>(send: () => PromiseLike<Answer>) {
  const answer = Promise.resolve(send());
  let isDone = false;
  try {
    const response = yield* call(() => answer);
    isDone = true;
    return response;
  } finally {
    if (!isDone) yield* spawn(fetchBagAfter, answer);
  }
}

/**
 * Sends a request that changes the bag. The service may have done it even when no good answer comes, or nobody waits
 * for the answer any more: then the bag is fetched.
 */
export const changeBag = <Answer>(send: () => PromiseLike<Answer>) => call(() => sendChange(send));

/** What is in the bag after such a request has failed, unless the service refused it or nobody can tell. */
export async function bagAfterFailure(failure: unknown): Promise<ScanRecord[] | undefined> {
  const { status = 500 } = failure as RequestFailure;
  if (status < 500) return undefined;
  return getRecyclingBag().then(
    ({ body }) => body.result,
    () => undefined,
  );
}
