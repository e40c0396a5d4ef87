import type { Action } from '@reduxjs/toolkit';
import { call, delay, put, race, select, take } from 'typed-redux-saga';
import Api from '#/api/rest/Api';
import { getAppCountries, getApplicationInfo } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { handleErrorSaga } from '#/api/rest/handleError';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { request } from '#/api/rest/request';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { isBackground, selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import {
  selectAppCountry,
  selectLocale,
  selectRoot as selectAppSettings,
} from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { MOMENT_MAP_LANGUAGES } from '#/core/config/locales';
import { DOMAINS, getEndpointUrlByPlatformAndCountry } from '#/core/config/markets';
import { dayjs } from '#/core/dates/dayjs';
import { sendSystemLocaleReports } from '#/core/locale/getSystemLocale';
import { interactiveSignIns, UserActions } from '#/core/user/userSlice';
import { every, latest, onceAtStart, outlivingLogout } from '#/core/workflow/watch';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { attribution } from '#/platform/attribution';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { watchAppState } from './appStateWorkflows';
import { pollDuringMaintenance } from './getAppInfoSaga';
import { giftCodeWatchers } from './giftCodeWorkflows';
import { handleInternetIsOffline } from './networkWorkflows';
import { watchOutsideEvents } from './outsideEvents';
import { removeUnusedPhotos } from './photoWorkflows';
import { requestAppInfoAndCountries, waitForAppInfo } from './waitForAppInfo';

/** A phone needs a moment to find its network. After that the user is told what the start waits for. */
const NETWORK_TIMEOUT = 2000;

function* sendMarketHeaders() {
  updateAPIHeaders({
    'Accept-Language': yield* select(selectLocale()),
    'Accept-Country': yield* select(selectAppCountry()),
  });
}

function* waitForNetwork() {
  if (yield* select(selectIsOnline())) return;
  const { online } = yield* race({ online: take(AppActions.setIsOnline.type), late: delay(NETWORK_TIMEOUT) });
  if (online) return;
  yield* call(handleInternetIsOffline);
  yield* take(AppActions.setIsOnline.type);
}

/** A push can start the app while nobody looks at it, and the system soon ends it again. */
function* waitForUser() {
  if (yield* select(isBackground())) yield* take(AppActions.stateIsActive.type);
}

/** Who has chosen a country that is no market any more is in the worldwide one. */
function* leaveLostMarket() {
  const { firstRun, selectedCountry } = yield* select(selectAppSettings());
  if (firstRun || DOMAINS.some(({ countryCode }) => countryCode === selectedCountry)) return;
  yield* put(AppSettingsActions.setCountry(DOMAINS[0]!.countryCode));
}

/** Begins once the saved state is back. */
export function* handleAppStart() {
  yield* call(waitForUser);
  yield* call(leaveLostMarket);
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.APP_START);
  sendSystemLocaleReports(
    (report) => void AnalyticsService.sendEvent(ANALYTICS_EVENTS.DEVICE_SETTINGS_COUNTRY_LANGUAGE, report),
  );
  yield* call(waitForNetwork);
  yield* call(sendMarketHeaders);
  yield* call(requestAppInfoAndCountries);
}

/** Chooses the market's host when the app information is there, and lets the first screen appear. */
export function* runAfterFetchAppInfoAndCountry() {
  yield* call(waitForAppInfo);
  const { selectedCountry, locale } = yield* select(selectAppSettings());
  if (selectedCountry) {
    const market = DOMAINS.find(({ countryCode }) => countryCode === selectedCountry) ?? DOMAINS[0]!;
    Api.setUrl(getEndpointUrlByPlatformAndCountry(market));
    yield* call(sendMarketHeaders);
    dayjs.locale(MOMENT_MAP_LANGUAGES[locale]);
  }
  yield* put(AppActions.setAppReady());
}

/** After an automatic sign-in the update stream opens with the network. */
export function* afterSuccessLogin({ type }: Action) {
  if (type !== UserActions.autoLoginSuccess.type) {
    yield* put(LevelsActions.getGamificationUpdateStream({ initTimeStamp: Date.now() }));
  }
  attribution.setConsent(true, false);
}

const applicationInfoSaga = requestSaga(AppInfoActions, 'getApplicationInfo', getApplicationInfo, { isReloaded: true });

/** Who chooses among them sees that they are missing. Nobody else needs them, or a popup about them. */
function* appCountriesSaga() {
  if (!(yield* select(selectIsOnline()))) getOfflineQueue().push(AppInfoActions.getAppCountries);
  try {
    const { result } = yield* request(getAppCountries);
    yield* put(AppInfoActions.getAppCountriesSuccess({ data: result }));
  } catch (failure) {
    yield* put(AppInfoActions.getAppCountriesError(failure));
  }
}

export const appStartWatchers = () => [
  outlivingLogout(every(AppActions.setAppStateLoaded, handleAppStart)),
  onceAtStart(watchAppState),
  onceAtStart(runAfterFetchAppInfoAndCountry),
  onceAtStart(watchOutsideEvents),
  onceAtStart(removeUnusedPhotos),
  latest([...interactiveSignIns, UserActions.autoLoginSuccess], afterSuccessLogin),
  every(AppActions.requestHandleError, handleErrorSaga),
  outlivingLogout(latest(AppActions.setIsAppServerDisabled, pollDuringMaintenance)),
  outlivingLogout(latest(AppInfoActions.getApplicationInfo, applicationInfoSaga)),
  outlivingLogout(latest(AppInfoActions.getAppCountries, appCountriesSaga)),
  ...giftCodeWatchers(),
];
