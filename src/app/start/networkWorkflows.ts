import { buffers, eventChannel } from 'redux-saga';
import { call, delay, fork, put, race, select, take } from 'typed-redux-saga';
import { grpcGamificationStreamClient } from '#/api/grpc/clients';
import { DEFAULT_TIMEOUT } from '#/api/rest/endpointTable';
import { refreshTokenIfNeeded } from '#/api/token/tokenWorkflows';
import { waitForToken } from '#/api/token/waitForToken';
import {
  isBackground,
  selectIsAuthSuccess,
  selectIsOnline,
  selectLastReturn,
  selectShowCheckNetworkPopup,
} from '#/core/app/appSelectors';
import { AppActions, appState } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectLastOpenTime } from '#/core/appSettings/appSettingsSelectors';
import { AppConfig } from '#/core/config/AppConfig';
import { betweenDates } from '#/core/dates/betweenDates';
import { startOfDay, subscribeToDays, today } from '#/core/dates/useToday';
import { REFRESH_HOURS, selectHoursSinceOpening } from '#/core/store/selectIsRefreshDue';
import { serviceTime } from '#/core/time/serviceClock';
import { jitter } from '#/core/time/jitter';
import { isLoggedIn } from '#/core/user/userSelectors';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { setRefreshAhead } from '#/features/levels/levelsWorkflows';
import { network, type NetworkState } from '#/platform/network';
import { waitForForeground } from '#/platform/shared/waitForForeground';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { MixpanelService } from '#/services/analytics/MixpanelService';
import { toggleScreenTracking } from '#/services/screenTracking/screenTrackingWorkflows';
import { fetchUserData } from './fetchUserData';
import { replayOfflineQueue } from './offlineQueueWorkflows';

const STREAM_PAUSE = 5000;

export function* handleNetworkState(report: NetworkState) {
  yield* put(AppActions.setNetworkStatus(report));
  const { isInternetReachable, networkType } = report;
  if (Boolean(isInternetReachable) === (yield* select(selectIsOnline()))) return;
  if (isInternetReachable) yield* put(AppActions.setIsOnline({ networkType }));
  else if (isInternetReachable === false) yield* put(AppActions.setIsOffline());
  MixpanelService.setEventParams({ networkType });
}

export function* watchNetworkState() {
  network.start(AppConfig.API_URL, DEFAULT_TIMEOUT);
  yield* call(waitForForeground);
  const latestReport = buffers.sliding<NetworkState>(1);
  const reports = yield* call(() => eventChannel<NetworkState>((tell) => network.subscribe(tell), latestReport));
  while (true) yield* call(handleNetworkState, yield* take(reports));
}

export function* handleInternetIsOffline() {
  if (yield* select(selectShowCheckNetworkPopup())) return;
  yield* put(AppActions.setStatusCheckNetworkPopup(true));
}

/** On this phone's clock. */
let lastRefresh = 0;

/** What can be had, and what is over, often depends on the day. */
const hasDayChanged = () => startOfDay(lastRefresh) !== today();

/** What the user sees has to be true: what is shown is asked for again, and so is what most screens live on. */
function* refreshData() {
  lastRefresh = Date.now();
  setRefreshAhead(false);
  yield* put(AppActions.dataHaveAged());
  if (yield* select(selectIsAuthSuccess())) yield* call(fetchUserData);
}

/** What has failed is due again with a network, and what most screens live on is also shown by who doesn't ask for it. */
function* fetchFailedData() {
  yield* call(() => Promise.resolve()); // who does ask goes first, and in their own way
  if (yield* select(selectIsAuthSuccess())) yield* call(fetchUserData, { isSilent: true });
}

/** The longest wait for the service's word on the user's rights. */
const TIMEOUT = 5000;

/** All phones of a country have midnight in the same second. */
const MIDNIGHT_SPREAD = 30_000;

/** After so long, a return to the app has refreshed the data by itself. */
const REFRESH_TIME = 10_000;

/** For who sees the day begin. */
export function* refreshAtMidnight() {
  yield* call(waitForForeground);
  lastRefresh = Date.now();
  const changes = yield* call(() => eventChannel<true>((tell) => subscribeToDays(() => tell(true))));
  while (true) {
    yield* take(changes);
    if (!hasDayChanged()) continue;
    const hasSeenIt = serviceTime() - today() < MIDNIGHT_SPREAD;
    yield* delay(hasSeenIt ? jitter(MIDNIGHT_SPREAD) : REFRESH_TIME);
    if (hasDayChanged() && !(yield* select(isBackground()))) yield* call(refreshData);
  }
}

/** The app information that is on its way tells what the user has a right to. */
export function* refreshDataAfterAppInfo() {
  yield* race({ answer: take(AppInfoActions.setAppInfo.type), late: delay(TIMEOUT) });
  yield* call(refreshData);
}

/** The user may have been away for long: the app information and the data could be out of date. */
function* refreshAfterBackground() {
  if (AnalyticsService.getIsIdentified()) yield* call(toggleScreenTracking, true);

  const lastOpenTime = new Date(yield* select(selectLastOpenTime()));
  const wasAway = betweenDates('hour', lastOpenTime, yield* select(selectLastReturn())) >= REFRESH_HOURS;
  const hours = yield* select(selectHoursSinceOpening());
  if (hours < REFRESH_HOURS) {
    yield* call(hasDayChanged() ? refreshData : fetchFailedData);
    return;
  }
  yield* put(AppActions.getAppInfo({ forceUpdate: true }));
  setRefreshAhead(true);
  try {
    yield* call(refreshDataAfterAppInfo);
  } finally {
    setRefreshAhead(false);
  }
  if (!wasAway) return; // only the network was
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.APP_OPEN_APP_AFTER_X_TIME, {
    timeBetweenLastOpenAndNow: hours,
    momentLastOpenTime: lastOpenTime,
    isLogin: yield* select(selectIsAuthSuccess()),
    period: 'hour',
    periodTime: REFRESH_HOURS,
  });
}

/** Also when there is a stream, unless it is newer than `earlier`: one whose connection has died says nothing of it. */
function* reopenUpdateStream(earlier: AbortController | undefined) {
  const loggedIn = yield* select(isLoggedIn());
  if (!loggedIn) return;
  yield* call(waitForToken);
  if (grpcGamificationStreamClient.hasStream() && grpcGamificationStreamClient.abortStream !== earlier) return;
  yield* put(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.GAMIFICATION_SERVICE_CALL, {
    appState: appState.ACTIVE,
    loggedIn,
    isAutoLoginSuccess: yield* select(selectIsAuthSuccess()),
  });
}

export function* handleInternetIsOnline() {
  const { abortStream } = grpcGamificationStreamClient;
  yield* put(AppActions.setStatusCheckNetworkPopup(false));
  yield* call(replayOfflineQueue);
  if (!(yield* select(selectIsOnline()))) return;
  // The user's return leads here again.
  if (yield* select(isBackground())) return;
  // The state before tells nothing: an iPhone's user turns the network on behind the system's switches.
  if ((yield* select(selectLastReturn())) !== null) {
    // On the side, for who comes back may drop their packages off at once.
    if (yield* select(isLoggedIn())) yield* fork(refreshTokenIfNeeded);
    // Once it is open, nothing happens unheard between it and the renewal.
    yield* fork(reopenUpdateStream, abortStream);
    yield* call(refreshAfterBackground);
  } else {
    yield* fork(fetchFailedData);
    yield* delay(STREAM_PAUSE);
    yield* call(reopenUpdateStream, abortStream);
  }
}
