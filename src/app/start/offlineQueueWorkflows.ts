import { actionChannel, delay, put, select, take } from 'typed-redux-saga';
import { getOfflineQueue, setReplayedJob, type ReloadAction } from '#/api/rest/offlineQueue';
import { selectIsOnline } from '#/core/app/appSelectors';

const JOB_PAUSE = 1300;

const queueJob = (payload: ReloadAction) => ({ type: 'QUEUE_JOB', payload }) as const;
const queueJobEnd = () => ({ type: 'QUEUE_JOB_END' }) as const;

/** Repeats what failed for lack of network, one job at a time, for as long as there is a network. */
export function* replayOfflineQueue() {
  const queue = getOfflineQueue();
  // A job that comes back to the queue meanwhile waits for the next replay.
  for (let left = queue.size(); left && !queue.isEmpty() && (yield* select(selectIsOnline())); left--) {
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
    setReplayedJob(payload);
    yield* put(payload());
    yield* delay(JOB_PAUSE);
    setReplayedJob(undefined);
    yield* put(queueJobEnd());
  }
}
