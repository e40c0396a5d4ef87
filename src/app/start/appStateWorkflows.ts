import { buffers, eventChannel } from 'redux-saga';
import { call, delay, put, select, take } from 'typed-redux-saga';
import { selectPrevAppState } from '#/core/app/appSelectors';
import { AppActions, appState } from '#/core/app/appSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { appState as platformState, type AppStateName } from '#/platform/appState';
import { network } from '#/platform/network';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { toggleScreenTracking } from '#/services/screenTracking/screenTrackingWorkflows';

const RECHECK_DELAY = 2000;

const signals = {
  [appState.ACTIVE]: AppActions.stateIsActive,
  [appState.INACTIVE]: AppActions.stateIsInactive,
  [appState.BACKGROUND]: AppActions.stateIsBackground,
};

export function* handleAppState(state: AppStateName) {
  yield* put(AppActions.setAppState(state));
  yield* put(signals[state]());
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.APP_STATE_CHANGED, { state });
}

export function* watchAppState() {
  const everyChange = buffers.expanding<AppStateName>();
  const changes = yield* call(() => eventChannel<AppStateName>(platformState.subscribe, everyChange));
  while (true) yield* call(handleAppState, yield* take(changes));
}

export function* appStateBackground() {
  if (AnalyticsService.getIsIdentified()) yield* call(toggleScreenTracking, false);
  MixpanelService.flush();
  yield* put(ScannerActions2.setScanDetails(null));
  yield* put(AppActions.setStatusCheckNetworkPopup(false));
}

export function* appStateIsInactive() {
  yield* put(AppActions.setStatusCheckNetworkPopup(false));
}

/** Back in front: the network may have changed unnoticed. */
export function* appStateIsActive() {
  if ((yield* select(selectPrevAppState())) !== appState.BACKGROUND) return;
  let { isInternetReachable, networkType } = yield* call(network.ask);
  if (isInternetReachable === null) return;
  if (!isInternetReachable) {
    yield* delay(RECHECK_DELAY);
    ({ isInternetReachable, networkType } = yield* call(network.ask));
  }
  yield* put(isInternetReachable ? AppActions.setIsOnline({ networkType }) : AppActions.setIsOffline());
}
