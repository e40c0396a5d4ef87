import { call, select, take } from 'typed-redux-saga';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { every, latest, started } from '#/core/workflow/watch';
import { OverlayGamificationActions } from '#/features/rewards/overlayGamificationSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { vibrate } from '#/platform/vibrate';
import { appStateBackground, appStateIsActive, appStateIsInactive } from './appStateWorkflows';
import { fetchUserData } from './fetchUserData';
import { getAppInfoSaga } from './getAppInfoSaga';
import { handleInternetIsOffline, handleInternetIsOnline, watchNetworkState } from './networkWorkflows';
import { syncQueue } from './offlineQueueWorkflows';
import { renewalSucceeded } from './renewalSucceeded';

const REWARD_VIBRATION = 100;

/** The scanner is the first screen of the app: what it and the others show is fetched with it. */
export function* initScannerPage() {
  if (!(yield* select(selectIsAuthSuccess()))) yield* take(TokenActions.setAuthTokenSuccess.type);
  if (yield* call(renewalSucceeded)) yield* call(fetchUserData);
}

/** Follows the network and the app's way between front and background. */
export const lifecycleWatchers = () => [
  started(watchNetworkState),
  started(syncQueue),
  every(AppActions.stateIsBackground, appStateBackground),
  every(AppActions.stateIsActive, appStateIsActive),
  every(AppActions.stateIsInactive, appStateIsInactive),
  every(AppActions.setIsOnline, handleInternetIsOnline),
  latest(AppActions.setIsOffline, handleInternetIsOffline),
  latest(AppActions.getAppInfo, getAppInfoSaga),
  latest(ScannerActions2.initScannerPage, initScannerPage),
  latest(OverlayGamificationActions.addItem, () => vibrate(REWARD_VIBRATION)),
];
