import type { Action } from '@reduxjs/toolkit';
import { put } from 'typed-redux-saga';
import { isUnanswered, type Failure } from './handleError';
import { Queue } from './Queue';

/** Makes a complete action from no arguments, so that a request can be repeated when the network is back. */
export type ReloadAction = () => Action;

const offlineQueue = new Queue<ReloadAction>();

/** What failed for lack of network, in order. It lives as long as the run. */
export const getOfflineQueue = () => offlineQueue;

let replayedJob: ReloadAction | undefined;

export const setReplayedJob = (job: ReloadAction | undefined) => {
  replayedJob = job;
};

/** Asked by a workflow as it starts: does it serve this job of the queue? */
export const isReplayed = (job: ReloadAction | undefined) => job !== undefined && job === replayedJob;

export const jobWaitsForToken = Object.assign(() => ({ type: 'QUEUE_JOB_WAITS' }), { type: 'QUEUE_JOB_WAITS' });

export const deservesAnotherTry = (failure: Failure) => failure.status === 401 || isUnanswered(failure);

/** Gives a job whose replay has failed one more try: after the renewal that it set off, else with the next network. */
export function* keepJob(job: ReloadAction, { response }: Failure) {
  // As another function it isn't taken for the replayed job again, so there is no third try.
  offlineQueue.push(() => job());
  if (response) yield* put(jobWaitsForToken());
}
