import { call, delay, put, race, select, take } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { getApplicationInfo } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { isBackground, selectIsAppServerDisabled } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import type { AppInfoRecord } from '#/core/appInfo/AppInfoRecord';
import { selectRoot as selectAppInfoRoot } from '#/core/appInfo/appInfoSelectors';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigate, popIfOnTop } from '#/core/navigation/navigationService';
import { MAINTENANCE } from '#/core/routes';
import { serviceTime } from '#/core/time/serviceClock';
import { isLoggedIn } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { crashReporter } from '#/platform/crashReporter';
import { IntercomService } from '#/services/chat/IntercomService';
import { checkIsAppSoftUpdateNeeded, checkIsAppUpdateNeeded, isAndroid } from '#/services/deviceInfo';

/** Offers an update, or insists on one. */
function* checkVersion(version: NonNullable<AppInfoRecord['version']>) {
  const { softVersion } = yield* select(selectAppInfoRoot());
  const [minimum, recommended, dismissed] = isAndroid()
    ? [version.android, version.soft_android, softVersion.android]
    : [version.ios, version.soft_ios, softVersion.ios];
  if (checkIsAppUpdateNeeded(minimum)) {
    yield* put(AppActions.setStatusUpdatePopup(true));
  } else if (
    checkIsAppUpdateNeeded(recommended) &&
    (!dismissed || checkIsAppSoftUpdateNeeded(recommended, dismissed))
  ) {
    yield* put(AppActions.setShowSoftUpdatePopup(true));
  }
}

/** A step whose failure is reported, and must not keep the user from being signed in. */
function* runAndReportFailure(step: () => unknown) {
  try {
    yield* call(step);
  } catch (failure) {
    crashReporter.notify(failure);
  }
}

/** The market is on again: the user finds the app as it was, with fresh data. */
function* endMaintenance() {
  yield* put(AppActions.setIsAppServerDisabled(false));
  popIfOnTop(MAINTENANCE);
  yield* put(AppActions.dataHaveAged());
  if (yield* select(isLoggedIn())) yield* put(ScannerActions2.initScannerPage());
}

/** While a market is off, its users wait for the answer that ends this. */
const MAINTENANCE_PAUSE = 20_000;

/** Asks again while somebody looks at the maintenance screen, and as soon as they come back to it. */
export function* pollDuringMaintenance({ value: isOff }: ReturnType<typeof AppActions.setIsAppServerDisabled>) {
  while (isOff) {
    const { stateIsActive, setIsOnline } = AppActions;
    yield* race({ paused: delay(MAINTENANCE_PAUSE), back: take([stateIsActive.type, setIsOnline.type]) });
    if (yield* select(isBackground())) yield* take(stateIsActive.type);
    yield* put(AppActions.getAppInfo({ forceUpdate: true }));
  }
}

/** Fetches the server's word on versions, markets and switches, then lets the stored sign-in go on. */
export function* getAppInfoSaga() {
  const wasOff = yield* select(selectIsAppServerDisabled());
  if (!(yield* call(checkOnline))) {
    if (wasOff) return;
    getOfflineQueue().push(AppInfoActions.getApplicationInfo);
    yield* put(UserActions.autoLogin());
    return;
  }
  try {
    yield* put(AppInfoActions.setAppInfoInProgress(true));
    const { body, header } = yield* call(async () => getApplicationInfo());
    const appInfo = body.result;
    const market = yield* select(selectCountryCode());
    const { intercom_articles: articles, disable_server: isOff } = appInfo?.paramsByCountry?.[market] ?? {};
    if (appInfo) {
      yield* put(AppInfoActions.setAppInfo(appInfo, header.etag ?? null));
      // Who only sees the maintenance screen hasn't seen what is new.
      if (!isOff) yield* put(AppSettingsActions.setLastOpenTime(serviceTime()));
      yield* call(runAndReportFailure, () => checkVersion(appInfo.version ?? {}));
    } else {
      yield* put(AppInfoActions.getApplicationInfoError());
    }
    yield* put(AppInfoActions.setAppInfoInProgress(false));

    yield* call(runAndReportFailure, () => IntercomService.setArticles(articles ?? []));
    if (isOff) {
      yield* put(AppActions.setIsAppServerDisabled(true));
      navigate(MAINTENANCE);
    } else if (appInfo || !wasOff) {
      if (wasOff) yield* call(endMaintenance);
      yield* put(UserActions.autoLogin());
    }
  } catch (err) {
    if (wasOff) {
      // The screen says already what a popup would say.
      yield* put(AppInfoActions.getApplicationInfoError(err));
      return;
    }
    yield* call(handleError, {
      err,
      failAction: AppInfoActions.getApplicationInfoFail,
      errorAction: AppInfoActions.getApplicationInfoError,
      extraInfo: { module: 'getAppInfoSaga' },
    });
  }
}
