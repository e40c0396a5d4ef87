import { call } from 'typed-redux-saga';
import { waitForToken } from '#/api/token/waitForToken';
import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { every, latest, onceAtStart, outlivingLogout } from '#/core/workflow/watch';
import { OverlayGamificationActions } from '#/features/rewards/overlayGamificationSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { vibrate } from '#/platform/vibrate';
import { appStateBackground, appStateIsActive, appStateIsInactive } from './appStateWorkflows';
import { fetchUserData } from './fetchUserData';
import { getAppInfoSaga } from './getAppInfoSaga';
import {
  handleInternetIsOffline,
  handleInternetIsOnline,
  refreshAtMidnight,
  watchNetworkState,
} from './networkWorkflows';
import { syncQueue } from './offlineQueueWorkflows';
import { refetchWatchers } from './refetch';

const REWARD_VIBRATION = 100;

/** What most screens live on is fetched after each sign-in, whichever screen comes first. */
export function* initScannerPage() {
  yield* call(waitForToken);
  yield* call(fetchUserData);
}

/** Follows the network and the app's way between front and background. */
export const lifecycleWatchers = () => [
  onceAtStart(watchNetworkState),
  onceAtStart(syncQueue),
  outlivingLogout(every(AppActions.stateIsBackground, appStateBackground)),
  outlivingLogout(every(AppActions.stateIsActive, appStateIsActive)),
  every(AppActions.stateIsInactive, appStateIsInactive),
  every(AppActions.setIsOnline, handleInternetIsOnline),
  latest(AppActions.setIsOffline, handleInternetIsOffline),
  outlivingLogout(latest(AppActions.getAppInfo, getAppInfoSaga)),
  latest([ScannerActions2.initScannerPage, TokenActions.setAuthTokenSuccess], initScannerPage),
  ...refetchWatchers(),
  onceAtStart(refreshAtMidnight),
  latest(OverlayGamificationActions.addItem, () => vibrate(REWARD_VIBRATION)),
];
