import { call, put, race, select, take } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { getProfile, updatePreferences } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import { getAccessToken, getToken } from '#/api/token/tokenStore';
import { ageHeader, refreshTokenIfNeeded } from '#/api/token/tokenWorkflows';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { selectLocale } from '#/core/appSettings/appSettingsSelectors';
import type { User, UserPreferences } from '#/core/user/User';
import { isLoggedIn, selectPreferences } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { cleanJSONFromSpecialSymbols } from '#/core/text/cleanJSONFromSpecialSymbols';
import { every, latest, type Workflow } from '#/core/workflow/watch';
import { checkAvailabilityOfSelectedLocale } from './checkAvailabilityOfSelectedLocale';
import { interactiveSignIns } from './interactiveSignIns';
import { onUserSignIn } from './onUserSignIn';

export const NO_TOKEN_FAIL = 'No accessToken in the keychain';

const module = 'autoLogin';

/** What was switched in the profile elsewhere is confirmed from this phone. */
function* confirmPreferences(now: UserPreferences, before: UserPreferences | undefined) {
  const { enabledPushNotifications: enable_push, enabledEmailNotifications: enable_email } = now;
  if (enable_push === before?.enabledPushNotifications && enable_email === before?.enabledEmailNotifications) return;
  yield* call(async () => updatePreferences({ enable_push, enable_email }));
}

/** The user is signed in by now, whatever becomes of these steps. */
function* afterAutoLogin(profile: User, preferences: UserPreferences | undefined) {
  try {
    yield* call(onUserSignIn, { results: profile, method: 'autologin' as const });
    yield* call(confirmPreferences, profile.preferences, preferences);
  } catch (err) {
    yield* call(handleError, { err, extraInfo: { module } });
  }
}

/** Answers why there is nothing to sign in with. */
function* signInWithStoredToken({
  resolve,
}: Pick<ReturnType<typeof UserActions.autoLogin>, 'resolve'>): Workflow<string | undefined> {
  if (!cleanJSONFromSpecialSymbols(yield* call(getToken))) return '';
  yield* call(checkAvailabilityOfSelectedLocale);
  const authorization = yield* call(getAccessToken);
  if (!authorization) return NO_TOKEN_FAIL;

  updateAPIHeaders({ 'Accept-Language': yield* select(selectLocale()), authorization });
  const preferences = yield* select(selectPreferences());
  if (!(yield* call(checkOnline))) {
    getOfflineQueue().unshift(UserActions.autoLogin);
    yield* put(UserActions.autoLoginSuccess({}));
    return undefined;
  }

  yield* call(refreshTokenIfNeeded);
  yield* call(waitForRenewal);
  const { body } = yield* call(async () => getProfile());
  const profile = body.result!;
  updateAPIHeaders({ 'Accept-Age': ageHeader(profile.dateOfBirth) });
  yield* put(UserActions.autoLoginSuccess(profile));
  yield* call(afterAutoLogin, profile, preferences);
  resolve?.(profile);
  return undefined;
}

/** Signs the last user in again. Whoever signs in or out by hand meanwhile has the last word. */
export function* autoLogin({ resolve, reject }: ReturnType<typeof UserActions.autoLogin>) {
  const byHand = [UserActions.logout, ...interactiveSignIns].map(({ type }) => type);
  try {
    const { missing } = yield* race({ missing: call(signInWithStoredToken, { resolve }), overtaken: take(byHand) });
    if (missing === undefined) return;
    yield* put(UserActions.autoLoginFail(missing));
    reject?.();
  } catch (err) {
    const { autoLoginFail: failAction, autoLoginError: errorAction } = UserActions;
    yield* call(handleError, { err, failAction, errorAction, reject, extraInfo: { module } });
  }
}

/** Without a token the signed-in screens are of no use: every request of theirs would fail. */
export function* logoutWithoutToken() {
  if (yield* select(isLoggedIn())) yield* put(UserActions.logout());
}

/** Features that wait for a user listen to the automatic sign-in alone. */
export function* putAutoLogin() {
  yield* put(UserActions.autoLoginSuccess());
}

export const autoLoginWatchers = () => [
  latest(UserActions.autoLogin, autoLogin),
  every(UserActions.autoLoginFail, logoutWithoutToken),
  latest(interactiveSignIns, putAutoLogin),
];
