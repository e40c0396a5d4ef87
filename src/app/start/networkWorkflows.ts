import type { Action } from '@reduxjs/toolkit';
import { actionChannel, call, delay, put, select, take } from 'typed-redux-saga';
import { eventChannel } from 'redux-saga';
import { getOfflineQueue, type ReloadAction } from '#/api/rest/offlineQueue';
import { selectIsOnline, selectPrevAppState, selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { every, latest, started } from '#/core/workflow/watch';
import { network, type NetworkState } from '#/platform/network';
import { splash } from '#/platform/splash';
import { getAppInfoSaga } from './getAppInfoSaga';

const JOB_PAUSE = 1300;
const SECOND_LOOK = 2000;

export const queueJob = (payload: ReloadAction) => ({ type: 'QUEUE_JOB', payload }) as const;
export const queueJobEnd = () => ({ type: 'QUEUE_JOB_END' }) as const;

export function* handleNetworkState(report: NetworkState) {
  yield* put(AppActions.setNetworkStatus(report));
  const { isInternetReachable, networkType } = report;
  if (Boolean(isInternetReachable) === (yield* select(selectIsOnline()))) return;
  if (isInternetReachable) yield* put(AppActions.setIsOnline({ networkType }));
  else if (isInternetReachable === false) yield* put(AppActions.setIsOffline());
}

export function* watchNetworkState() {
  const reports = yield* call(() => eventChannel<NetworkState>((tell) => network.subscribe(tell)));
  while (true) yield* call(handleNetworkState, yield* take(reports));
}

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
    yield* put(payload() as Action);
    yield* delay(JOB_PAUSE);
    yield* put(queueJobEnd());
  }
}

export function* handleInternetIsOffline() {
  if (yield* select(selectShowCheckNetworkPopup())) return;
  yield* put(AppActions.setStatusCheckNetworkPopup(true));
  splash.hide();
}

export function* handleInternetIsOnline() {
  yield* put(AppActions.setStatusCheckNetworkPopup(false));
  yield* call(replayOfflineQueue);
}

/** Back in front: the network may have changed unnoticed. */
export function* appStateIsActive() {
  if ((yield* select(selectPrevAppState())) !== 'background') return;
  let { isInternetReachable, networkType } = yield* call(network.ask);
  if (isInternetReachable === null) return;
  if (!isInternetReachable) {
    yield* delay(SECOND_LOOK);
    ({ isInternetReachable, networkType } = yield* call(network.ask));
  }
  yield* put(isInternetReachable ? AppActions.setIsOnline({ networkType }) : AppActions.setIsOffline());
}

export const lifecycleWatchers = () => [
  started(watchNetworkState),
  started(syncQueue),
  every(AppActions.stateIsActive, appStateIsActive),
  every(AppActions.setIsOnline, handleInternetIsOnline),
  latest(AppActions.setIsOffline, handleInternetIsOffline),
  latest(AppActions.getAppInfo, getAppInfoSaga),
];
