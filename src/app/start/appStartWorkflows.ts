import type { Action } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';
import { all, call, delay, put, race, select, take } from 'typed-redux-saga';
import Api from '#/api/rest/Api';
import { getAppCountries, getApplicationInfo } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { handleErrorSaga } from '#/api/rest/handleError';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { selectIsAuthSuccess, selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectAppCountry, selectRoot as selectAppSettings } from '#/core/appSettings/appSettingsSelectors';
import { MOMENT_MAP_LANGUAGES } from '#/core/config/locales';
import { DOMAINS, marketEndpoint } from '#/core/config/markets';
import { dayjs } from '#/core/dates/dayjs';
import { TokenActions } from '#/core/token/tokenSlice';
import { every, latest, started } from '#/core/workflow/watch';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

const TOKEN_WAIT = 10000;
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30000;

const requestAppInfo = () => AppActions.getAppInfo({ forceUpdate: true });

function* sendMarketHeaders() {
  const { locale } = yield* select(selectAppSettings());
  const country = yield* select(selectAppCountry());
  updateAPIHeaders({ 'Accept-Language': locale, 'Accept-Country': country });
}

/** Begins once the saved state is back. */
export function* handleAppStart(action: Action & { key?: string }) {
  if (action.key && action.key !== 'root') return;
  yield* put(AppActions.setAppStateLoaded());
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.APP_START);
  if (!(yield* select(selectIsOnline()))) yield* take(AppActions.setIsOnline.type);
  yield* call(sendMarketHeaders);
  yield* put(requestAppInfo());
  yield* put(AppInfoActions.getAppCountries());
}

type StartRequest = { ask: typeof requestAppInfo | typeof AppInfoActions.getAppCountries; answer: string; failures: string[] };

/** The start can't go on without the answer: after a failure it is asked for again, at the latest when online. */
function* waitForAnswer({ ask, answer, failures }: StartRequest) {
  yield* take(ask().type);
  for (let pause = FIRST_PAUSE; ; pause = Math.min(pause * 2, LONGEST_PAUSE)) {
    const first = yield* race({ answer: take(answer), failed: take(failures), online: take(AppActions.setIsOnline.type) });
    if (first.answer) return;
    if (first.failed) {
      const { answered } = yield* race({
        answered: take(answer),
        online: take(AppActions.setIsOnline.type),
        paused: delay(pause),
      });
      if (answered) return;
    }
    yield* put(ask());
  }
}

const startRequests: StartRequest[] = [
  {
    ask: requestAppInfo,
    answer: AppInfoActions.setAppInfo.type,
    failures: [AppInfoActions.getApplicationInfoFail.type, AppInfoActions.getApplicationInfoError.type],
  },
  {
    ask: AppInfoActions.getAppCountries,
    answer: AppInfoActions.getAppCountriesSuccess.type,
    failures: [AppInfoActions.getAppCountriesFail.type, AppInfoActions.getAppCountriesError.type],
  },
];

/** Chooses the market's host when both answers are there, and lets the first screen appear. */
export function* runAfterFetchAppInfoAndCountry() {
  yield* all(startRequests.map((request) => call(waitForAnswer, request)));
  const { selectedCountry, locale } = yield* select(selectAppSettings());
  if (selectedCountry) {
    const market = DOMAINS.find(({ countryCode }) => countryCode === selectedCountry) ?? DOMAINS[0]!;
    Api.setUrl(marketEndpoint(market));
    yield* call(sendMarketHeaders);
    dayjs.locale(MOMENT_MAP_LANGUAGES[locale]);
  }
  yield* put(AppActions.setAppReady());
}

/** Whether an access token is in place, or arrives soon. */
export function* waitAuthSetToken() {
  if (yield* select(selectIsAuthSuccess())) return true;
  const { set } = yield* race({
    set: take(TokenActions.setAuthTokenSuccess.type),
    removed: take(TokenActions.removeAuthTokenSuccess.type),
    late: delay(TOKEN_WAIT),
  });
  return Boolean(set);
}

const applicationInfoSaga = endpointSagaCreator({
  endpoint: getApplicationInfo,
  success: AppInfoActions.getApplicationInfoSuccess,
  fail: AppInfoActions.getApplicationInfoFail,
  error: AppInfoActions.getApplicationInfoError,
  reloadAction: AppInfoActions.getApplicationInfo,
});

const appCountriesSaga = endpointSagaCreator({
  endpoint: getAppCountries,
  success: AppInfoActions.getAppCountriesSuccess,
  fail: AppInfoActions.getAppCountriesFail,
  error: AppInfoActions.getAppCountriesError,
  reloadAction: AppInfoActions.getAppCountries,
});

export const appStartWatchers = () => [
  every(REHYDRATE, handleAppStart),
  started(runAfterFetchAppInfoAndCountry),
  every(AppActions.requestHandleError, handleErrorSaga),
  latest(AppInfoActions.getApplicationInfo, applicationInfoSaga),
  latest(AppInfoActions.getAppCountries, appCountriesSaga),
];
