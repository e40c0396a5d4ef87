import type { Action } from '@reduxjs/toolkit';
import { Queue } from './Queue';

/**
 * Makes a complete action from no arguments, so that a request can be repeated when the network is back; none if nobody
 * needs it any more.
 */
export type ReloadAction = () => Action | undefined;

const offlineQueue = new Queue<ReloadAction>();

/** What failed for lack of network, in order. It lives as long as the run. */
export const getOfflineQueue = () => offlineQueue;

let replayedJob: ReloadAction | undefined;

export const setReplayedJob = (job: ReloadAction | undefined) => {
  replayedJob = job;
};

/** Asked by a workflow as it starts: does it serve this job of the queue? */
export const isReplayed = (job: ReloadAction | undefined) => job !== undefined && job === replayedJob;

/** Gives a job whose replay got no answer one more try, with the next network. */
export const keepJob = (job: ReloadAction) => {
  // As another function it isn't taken for the replayed job again, so there is no third try.
  offlineQueue.push(() => job());
};
