import type { Action } from '@reduxjs/toolkit';
import { call, select, take } from 'typed-redux-saga';
import { selectRoot as selectApp } from '#/core/app/appSelectors';
import { selectLocale, selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { TokenActions } from '#/core/token/tokenSlice';
import { selectId } from '#/core/user/userSelectors';
import { every, latest, outlivingLogout } from '#/core/workflow/watch';
import { crashlytics } from '#/platform/crashlytics';
import { crashReporter } from '#/platform/crashReporter';
import { getDevicePermissionsInfo } from '../permissions/getDevicePermissionsInfo';
import { withoutPrivateData } from '../withoutSecrets';
import { OutsideFailure } from './OutsideFailure';

/** Later reports name the user. A first sign-in stores its token before the user is known. */
export function* setUserSaga() {
  let id = yield* select(selectId());
  while (!id) {
    yield* take('*');
    id = yield* select(selectId());
  }
  crashReporter.setUser({ id: String(id) });
  yield* call(crashlytics.setUserId, String(id));
}

/** Apple's sheet was closed. */
const GIVEN_UP = 'ERR_REQUEST_CANCELED';

/** Failed answers of the server carry their status. */
const isProgramError = (error: unknown): error is Error =>
  error instanceof Error &&
  !('status' in error) &&
  (error as { code?: unknown }).code !== GIVEN_UP &&
  !(error instanceof OutsideFailure);

/** A gRPC call's workflow tells of what went wrong within a record. */
const failureOf = (told: unknown) => (told instanceof Error ? told : (Object(told) as { error?: unknown }).error);

/** Reports the program errors that slices are told of. */
export function* notifyErrorSaga({ type, error: told, ...payload }: Action<string> & { error?: unknown }) {
  const error = failureOf(told);
  if (!isProgramError(error)) return;
  try {
    const { isOnline, networkType } = yield* select(selectApp());
    if (!isOnline) return;
    const { country, countryCode, endpoint } = yield* select(selectSelectedCountry());
    const context = {
      country,
      countryCode,
      endpoint,
      lang: yield* select(selectLocale()),
      networkType,
      permissions: yield* call(getDevicePermissionsInfo),
      activeRoute: yield* select(selectActiveRouteName()),
    };
    crashReporter.notify(error, { action: { type, ...withoutPrivateData(payload), ...context } });
    crashlytics.recordError(error);
  } catch {
    // Reporting an error must not become one.
  }
}

export const crashReportWatchers = () => [
  latest(TokenActions.setAuthTokenSuccess, setUserSaga),
  outlivingLogout(every(/ERROR$/, notifyErrorSaga)),
];
