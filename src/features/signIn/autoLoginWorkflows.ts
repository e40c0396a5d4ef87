import { call, delay, fork, put, race, select, take } from 'typed-redux-saga';
import type { Failure } from '#/api/Failure';
import { checkOnline } from '#/api/rest/checkOnline';
import { getProfile, updatePreferences } from '#/api/rest/endpoints';
import { handleError, isBlocked } from '#/api/rest/handleError';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { request } from '#/api/rest/request';
import { ageHeader, markTokenAccepted, refreshTokenIfNeeded, restoreAuthToken } from '#/api/token/tokenWorkflows';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { selectIsAuthSuccess, selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectLocale } from '#/core/appSettings/appSettingsSelectors';
import { isFinalStatus } from '#/core/data/isFinalStatus';
import type { User, UserPreferences } from '#/core/user/User';
import { isLoggedIn, selectPreferences } from '#/core/user/userSelectors';
import { interactiveSignIns, UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { retryPauses } from '#/core/workflow/retryPauses';
import { every, latest } from '#/core/workflow/watch';
import { checkAvailabilityOfSelectedLocale } from './checkAvailabilityOfSelectedLocale';
import { onUserSignIn } from './onUserSignIn';

export { NO_TOKEN_FAIL } from '#/api/token/tokenWorkflows';

const module = 'autoLogin';

/** What was switched in the profile elsewhere is confirmed from this phone. */
function* confirmPreferences(now: UserPreferences, before: UserPreferences | undefined) {
  const { enabledPushNotifications: enable_push, enabledEmailNotifications: enable_email } = now;
  if (enable_push === before?.enabledPushNotifications && enable_email === before?.enabledEmailNotifications) return;
  yield* request(updatePreferences, { enable_push, enable_email });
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

type AutoLogin = ReturnType<typeof UserActions.autoLogin>;

/** The service itself has said no, and would say so again. */
const isRefusedForGood = ({ status = 0, response }: Failure) =>
  status >= 400 && isFinalStatus(status) && Boolean(response?.body);

function* waitForNextTry(pause: number) {
  yield* race({ online: take(AppActions.setIsOnline.type), paused: delay(pause) });
  if (!(yield* select(selectIsOnline()))) yield* take(AppActions.setIsOnline.type);
}

/**
 * Asks until the profile comes. The user is told of the first failure, not of every further one. When the service won't
 * give it, the stored one serves until the next start; only a blocked user is signed out.
 */
function* insistOnProfile(reject: AutoLogin['reject']) {
  let hasFailed = false;
  for (const pause of retryPauses()) {
    try {
      const { result: profile } = yield* request(getProfile);
      // Of an earlier try, or of the token's renewal.
      yield* put(AppActions.setStatusCheckNetworkPopup(false));
      yield* put(AppActions.setStatusMaintenancePopup(false));
      return profile;
    } catch (err) {
      const isFinal = isRefusedForGood(err as Failure);
      const isOut = isBlocked(err as Failure);
      if (!hasFailed || isFinal) {
        const { autoLoginFail, autoLoginError: errorAction } = UserActions;
        const failAction = isOut ? autoLoginFail : undefined;
        yield* call(handleError, { err, failAction, errorAction, reject, extraInfo: { module } });
      }
      if (isFinal) return isOut ? undefined : null;
      hasFailed = true;
    }
    yield* call(waitForNextTry, pause);
  }
}

function* signInWithStoredToken({ resolve, reject }: AutoLogin) {
  const missing = yield* call(restoreAuthToken);
  if (missing !== '') yield* call(checkAvailabilityOfSelectedLocale);
  if (missing !== undefined) {
    reject?.();
    yield* put(UserActions.autoLoginFail(missing));
    return;
  }

  updateAPIHeaders({ 'Accept-Language': yield* select(selectLocale()) });
  const preferences = yield* select(selectPreferences());
  if (!(yield* call(checkOnline))) {
    getOfflineQueue().unshift(UserActions.autoLogin);
    yield* put(UserActions.autoLoginSuccess({}));
    // Nobody has answered: the queue would leave out what somebody has.
    yield* put(AppActions.dataHaveAged([UserActions.autoLogin.type]));
    return;
  }

  // Side by side: should the token be refused after all, the request waits for another one by itself.
  yield* fork(refreshTokenIfNeeded);
  const profile = yield* call(insistOnProfile, reject);
  if (profile === undefined) return;
  if (!(yield* select(selectIsAuthSuccess()))) yield* call(markTokenAccepted);
  if (!profile) {
    yield* put(UserActions.autoLoginSuccess({}));
    return;
  }
  updateAPIHeaders({ 'Accept-Age': ageHeader(profile.dateOfBirth) });
  yield* put(UserActions.autoLoginSuccess(profile));
  yield* call(afterAutoLogin, profile, preferences);
  resolve?.(profile);
}

/** Signs the last user in again. Whoever signs in by hand meanwhile has the last word. */
export function* autoLogin(action: AutoLogin) {
  const byHand = interactiveSignIns.map(({ type }) => type);
  const { overtaken } = yield* race({ ended: call(signInWithStoredToken, action), overtaken: take(byHand) });
  if (overtaken) action.reject?.(new Cancelled());
}

/** Without a token the signed-in screens are of no use: every request of theirs would fail. */
export function* logoutWhenTokenIsLost() {
  if (yield* select(isLoggedIn())) yield* put(UserActions.logout());
}

/** Features that wait for a user listen to the automatic sign-in alone. */
export function* putAutoLogin() {
  yield* put(UserActions.autoLoginSuccess());
}

export const autoLoginWatchers = () => [
  latest(UserActions.autoLogin, autoLogin),
  every(UserActions.autoLoginFail, logoutWhenTokenIsLost),
  latest(interactiveSignIns, putAutoLogin),
];
