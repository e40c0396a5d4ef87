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
