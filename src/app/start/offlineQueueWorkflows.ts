import { actionChannel, delay, put, select, take } from 'typed-redux-saga';
import { getOfflineQueue, type ReloadAction } from '#/api/rest/offlineQueue';
import { selectIsOnline } from '#/core/app/appSelectors';

const JOB_PAUSE = 1300;

const queueJob = (payload: ReloadAction) => ({ type: 'QUEUE_JOB', payload }) as const;
const queueJobEnd = () => ({ type: 'QUEUE_JOB_END' }) as const;

/** Repeats what failed for lack of network, one job at a time, for as long as there is a network. */
export function* replayOfflineQueue() {
  const queue = getOfflineQueue();
  while (!queue.isEmpty() && (yield* select(selectIsOnline()))) {
    const [job] = queue.dequeue();
    yield* put(queueJob(job!));
    yield* take(queueJobEnd().type);
  }
}

/** The one worker that jobs of several replays share: they leave in order, and not too fast. */
export function* syncQueue() {
  const jobs = yield* actionChannel<ReturnType<typeof queueJob>>('QUEUE_JOB');
  while (true) {
    const { payload } = yield* take(jobs);
    yield* put(payload());
    yield* delay(JOB_PAUSE);
    yield* put(queueJobEnd());
  }
}
