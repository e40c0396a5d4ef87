import { call, put, select, spawn } from 'typed-redux-saga';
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
