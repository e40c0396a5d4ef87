import type { Action } from '@reduxjs/toolkit';
import { actionChannel, call, delay, put, select, take } from 'typed-redux-saga';
import { getOfflineQueue, type ReloadAction } from '#/api/rest/offlineQueue';
import { selectIsOnline } from '#/core/app/appSelectors';
import { selectRequestStatus } from '#/core/store/phases';

const JOB_PAUSE = 1300;

const queueJob = (payload: ReloadAction) => ({ type: 'QUEUE_JOB', payload }) as const;
const queueJobEnd = () => ({ type: 'QUEUE_JOB_END' }) as const;

type Request = Action & { key?: string };

/** Whoever shows it may have asked for it already. */
function* isAnswered(action: Request) {
  return (yield* select(selectRequestStatus(action, action.key))) === 'answered';
}

/** Repeats what failed for lack of network, one job at a time, for as long as there is a network. */
export function* replayOfflineQueue() {
  const queue = getOfflineQueue();
  // A job that comes back to the queue meanwhile waits for the next replay.
  for (let left = queue.size(); left && !queue.isEmpty() && (yield* select(selectIsOnline())); left--) {
    const [job] = queue.dequeue();
    const action = job!();
    if (!action || (yield* call(isAnswered, action))) continue;
    yield* put(queueJob(job!));
    yield* take(queueJobEnd().type);
  }
}

/** The one worker that jobs of several replays share: they leave in order, and not too fast. */
export function* syncQueue() {
  const jobs = yield* actionChannel<ReturnType<typeof queueJob>>('QUEUE_JOB');
  while (true) {
    const { payload } = yield* take(jobs);
    const action = payload();
    if (action) yield* put(action);
    yield* delay(JOB_PAUSE);
    yield* put(queueJobEnd());
  }
}
