import type { Action } from '@reduxjs/toolkit';
import { jwtDecode } from 'jwt-decode';
import { call, put, race, select, take } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { checkIfUserExistsApi } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { NO_INTERNET_CONNECTION, request } from '#/api/rest/request';
import { AppConfig } from '#/core/config/AppConfig';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { SIGN_UP_SERVICE } from '#/core/constants';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { AUTH_LOGIN } from '#/core/routes';
import type { UnknownSocialUser } from '#/core/user/accountRequests';
import { UserActions } from '#/core/user/userSlice';
import { leading, onceAtStart, type Workflow } from '#/core/workflow/watch';
import messages, { formatMessage, type TextDescriptor } from '#/i18n/messages';
import { appleSignIn } from '#/platform/appleSignIn';
import { facebookSignIn } from '#/platform/facebookSignIn';
import { fetchUncached } from '#/platform/fetchUncached';
import { googleSignIn, GoogleSignInErrors } from '#/platform/googleSignIn';
import { isIOSGt144 } from '#/services/deviceInfo';
import { AppTrackingPermissionsService } from '#/services/permissions/AppTrackingPermissionsService';
import { PermissionStatus } from '#/services/permissions/CorePermissionsService';
import { handleSocialFailure } from './handleSocialFailure';

const { google, facebook } = messages.app.auth.error;

const GOOGLE_FAILURES: Partial<Record<string, TextDescriptor>> = {
  [GoogleSignInErrors.IN_PROGRESS]: google.inProgress,
  [GoogleSignInErrors.PLAY_SERVICES_NOT_AVAILABLE]: google.playServiceNotAvailable,
  [GoogleSignInErrors.CANCELLED]: google.loginCancel,
};

export function* requireOnline() {
  if (!(yield* call(checkOnline))) throw new Error(NO_INTERNET_CONNECTION);
}

/** An address that can't be checked counts as unknown. */
export function* checkIfUserExists({ email }: { email: string }) {
  try {
    return (yield* request(checkIfUserExistsApi, { email: email.toLowerCase() })).result;
  } catch (error) {
    yield* put(UserActions.userExistsError(error));
    return false;
  }
}

/**
 * Who came to log in is asked before an account is made, and gets none after leaving that screen. Without an address the
 * service says what is missing.
 */
function* signInOrAsk(firstScreen: string | undefined, signIn: Action, user: UnknownSocialUser) {
  const isUnknown = Boolean(user.email) && !(yield* call(checkIfUserExists, user));
  if (!isUnknown || firstScreen !== AUTH_LOGIN) return yield* put(signIn);
  const isThere = (yield* select(selectActiveRouteName())) === AUTH_LOGIN;
  yield* put(isThere ? UserActions.userExistsSuccess(user) : UserActions.setShouldCreateAccount(false));
}

export function* googleToken() {
  const screen = yield* select(selectActiveRouteName());
  try {
    yield* call(requireOnline);
    const account = yield* call(googleSignIn.signIn);
    if (!account) return yield* put(UserActions.googleTokenFail(google.loginCancel));
    const { email, accessToken } = account;
    const token = { accessToken };
    yield* call(signInOrAsk, screen, UserActions.googleTokenSuccess(token), {
      token,
      email,
      service: SIGN_UP_SERVICE.GOOGLE,
    });
  } catch (error) {
    const code = getValueFromPath<string>(error, 'code');
    const known = GOOGLE_FAILURES[code ?? ''];
    if (known && known !== google.loginCancel) {
      yield* put(AppNotificationActions.addNotification({ message: formatMessage(known) }));
    }
    if (known) return yield* put(UserActions.googleTokenFail({ code, ...known }));
    const extraInfo = { module: 'googleToken' };
    yield* call(handleSocialFailure, { err: error, errorAction: UserActions.googleTokenError, extraInfo });
  }
}

/** The address of a Facebook account; empty when it has none, or keeps it to itself. */
export async function initUser(accessToken: string): Promise<string> {
  const query = new URLSearchParams({ fields: 'email', access_token: accessToken });
  const answer = await fetchUncached(`${facebookSignIn.graphUrl()}/v22.0/me?${query}`, {});
  if (!answer.ok) throw new Error(`Facebook answered with status ${answer.status}`);
  return (await answer.json()).email ?? '';
}

/** Without the permission, an iPhone gets a limited login only. The answer is the user's business. */
async function askForTracking() {
  const { check, request } = AppTrackingPermissionsService;
  if (isIOSGt144 && (await check()) !== PermissionStatus.GRANTED) await request();
}

export function* facebookToken() {
  const screen = yield* select(selectActiveRouteName());
  try {
    yield* call(requireOnline);
    facebookSignIn.logOut();
    yield* call(askForTracking);
    const login = yield* call(facebookSignIn.logIn, ['public_profile', 'email']);
    if (!login) return yield* put(UserActions.facebookTokenFail(facebook.loginCancel));
    const token = { accessToken: login.accessToken };
    const email = yield* call(initUser, token.accessToken);
    const service = SIGN_UP_SERVICE.FACEBOOK;
    yield* call(signInOrAsk, screen, UserActions.facebookTokenSuccess(token), { token, email, service });
  } catch (err) {
    yield* call(handleSocialFailure, {
      err,
      errorAction: UserActions.facebookTokenError,
      extraInfo: { module: 'facebookToken' },
    });
  }
}

export function* appleToken() {
  const screen = yield* select(selectActiveRouteName());
  try {
    yield* call(requireOnline);
    const response = yield* call(appleSignIn.signIn);
    if (!(yield* call(appleSignIn.isAuthorized, response.user))) return yield* put(UserActions.appleTokenFail());
    if (response.email) return yield* put(UserActions.appleTokenSuccess(response));

    const { email = '' } = jwtDecode<{ email?: string }>(response.identityToken ?? '');
    const appleAuthRequestResponse = { ...response, email };
    const user = { appleAuthRequestResponse, email, service: SIGN_UP_SERVICE.APPLE };
    yield* call(signInOrAsk, screen, UserActions.appleTokenSuccess(appleAuthRequestResponse), user);
  } catch (err) {
    yield* call(handleError, { err, errorAction: UserActions.appleTokenError, extraInfo: { module: 'appleToken' } });
  }
}

function* startFacebook() {
  yield* call(facebookSignIn.start, AppConfig.FACEBOOK_APP_ID);
}

const waysIn = (
  ['login', 'register', 'validatePasswordCode', 'googleToken', 'facebookToken', 'appleToken'] as const
).map((way) => UserActions[way].type);

/** Whoever begins to sign in another way has changed their mind. */
const untilOvertaken = (steps: () => Workflow<unknown>) =>
  function* ({ type }: Action<string>) {
    yield* race({ ended: call(steps), overtaken: take(waysIn.filter((other) => other !== type)) });
  };

export const socialTokenWatchers = () => [
  onceAtStart(startFacebook),
  leading(UserActions.googleToken, untilOvertaken(googleToken)),
  leading(UserActions.facebookToken, untilOvertaken(facebookToken)),
  leading(UserActions.appleToken, untilOvertaken(appleToken)),
];
