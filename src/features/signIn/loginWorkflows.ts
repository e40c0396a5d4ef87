import { call, put } from 'typed-redux-saga';
import type { ApiEnvelope, EndpointHandler, RequestData } from '#/api/rest/Api';
import type { ApiResponse } from '#/api/rest/ApiRequest';
import { login } from '#/api/rest/endpoints';
import { handleError, type FailureAction } from '#/api/rest/handleError';
import { ageHeader, setAuthToken } from '#/api/token/tokenWorkflows';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import type { Reject, Resolve } from '#/core/store/fetchState';
import type { SignedInUser } from '#/core/user/accountRequests';
import { loginType } from '#/core/user/loginType';
import type { User } from '#/core/user/User';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { onUserSignIn } from './onUserSignIn';
import { pushTokenField } from './pushTokenField';

type SignInAnswer = ApiResponse<ApiEnvelope<User>>;

/** The user and the access token that came with them. Without a token nobody is signed in. */
export function signedInUser(response: SignInAnswer): SignedInUser {
  const accessToken = response.header.authorization;
  if (accessToken) return { ...response.body.result, accessToken };
  // The error handler has no text for this code, so the user gets the general one.
  const body = { error_code: 'no_access_token' };
  throw Object.assign(new Error('The sign-in brought no access token'), { response: { ...response, body } });
}

type SignInAction = { data: object; resolve?: Resolve<SignedInUser>; reject?: Reject };

/** Signs in with one request: the endpoint decides what proves the user's identity. */
export function* loginProcessSaga(
  endpoint: EndpointHandler<ApiEnvelope<User>>,
  { data, resolve, reject }: SignInAction,
  failAction: FailureAction,
  errorAction: FailureAction,
) {
  const pushToken = yield* call(pushTokenField);
  try {
    const response = yield* call(async () => endpoint({ ...data, ...pushToken } as RequestData));
    const userData = signedInUser(response);
    yield* call(setAuthToken, { userData });
    yield* call(onUserSignIn, { results: userData });
    yield* put(UserActions.loginSuccess(userData));
    // The token's headers were made before the user was known.
    updateAPIHeaders({ 'Accept-Age': ageHeader(userData.dateOfBirth) });
    resolve?.(response.body.result!);
  } catch (err) {
    yield* call(handleError, { err, failAction, errorAction, reject, extraInfo: { module: 'loginProcessSaga' } });
  }
}

export const loginSaga = (action: ReturnType<typeof UserActions.login>) =>
  loginProcessSaga(login, action, UserActions.loginFail, UserActions.loginError);

/** Lets the next sign-in on this phone begin where the last one left off. */
export function* persistUserDataPasswordLogin({ data }: { data?: SignedInUser }) {
  const { email, fullname, img } = data ?? {};
  yield* put(AppSettingsActions.setSavedUserData({ email, fullname, img, lastLoginMethod: loginType.PASSWORD }));
}

export const loginWatchers = () => [
  every(UserActions.login, loginSaga),
  every([UserActions.loginSuccess, UserActions.registerSuccess], persistUserDataPasswordLogin),
];
