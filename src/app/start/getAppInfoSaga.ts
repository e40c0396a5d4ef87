import { call, put, select } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { getApplicationInfo } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { AppActions } from '#/core/app/appSlice';
import type { AppInfoRecord } from '#/core/appInfo/AppInfoRecord';
import { selectRoot as selectAppInfoRoot } from '#/core/appInfo/appInfoSelectors';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigate } from '#/core/navigation/navigationService';
import { MAINTENANCE } from '#/core/routes';
import { UserActions } from '#/core/user/userSlice';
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
function* onTheSide(step: () => unknown) {
  try {
    yield* call(step);
  } catch (failure) {
    crashReporter.notify(failure);
  }
}

/** Fetches the server's word on versions, markets and switches, then lets the stored sign-in go on. */
export function* getAppInfoSaga() {
  if (!(yield* call(checkOnline))) {
    getOfflineQueue().push(AppInfoActions.getApplicationInfo);
    yield* put(UserActions.autoLogin());
    return;
  }
  try {
    yield* put(AppInfoActions.setAppInfoInProgress(true));
    const { body, header } = yield* call(async () => getApplicationInfo());
    const appInfo = body.result;
    if (appInfo) {
      yield* put(AppInfoActions.setAppInfo(appInfo, header.etag ?? null));
      yield* put(AppSettingsActions.setLastOpenTime(Date.now()));
      yield* call(onTheSide, () => checkVersion(appInfo.version ?? {}));
    } else {
      yield* put(AppInfoActions.getApplicationInfoError());
    }
    yield* put(AppInfoActions.setAppInfoInProgress(false));

    const market = yield* select(selectCountryCode());
    const { intercom_articles: articles, disable_server: isDisabled } = appInfo?.paramsByCountry?.[market] ?? {};
    yield* call(onTheSide, () => IntercomService.setArticles(articles ?? []));
    if (isDisabled) {
      yield* put(AppActions.setIsAppServerDisabled(isDisabled));
      navigate(MAINTENANCE);
    } else {
      yield* put(UserActions.autoLogin());
    }
  } catch (err) {
    yield* call(handleError, {
      err,
      failAction: AppInfoActions.getApplicationInfoFail,
      errorAction: AppInfoActions.getApplicationInfoError,
      extraInfo: { module: 'getAppInfoSaga' },
    });
  }
}
