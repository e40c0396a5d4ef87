import { call, put } from 'typed-redux-saga';
import type { Answer, EndpointHandler } from '#/api/rest/Api';
import { login } from '#/api/rest/endpoints';
import type { FailureAction } from '#/api/rest/handleError';
import { serve } from '#/api/rest/serving';
import type { Reject, Resolve } from '#/core/store/fetchState';
import type { SignedInUser } from '#/core/user/accountRequests';
import { loginType } from '#/core/user/loginType';
import type { User } from '#/core/user/User';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { onUserSignIn } from './onUserSignIn';
import { createRememberUserSaga } from './rememberUser';
import { requestSignIn } from './requestSignIn';

type SignInAction = { data: object; resolve?: Resolve<SignedInUser>; reject?: Reject };

/** Signs in with one request: the endpoint decides what proves the user's identity. */
export const loginProcessSaga = (
  endpoint: EndpointHandler<Answer<User>>,
  action: SignInAction,
  fail: FailureAction,
  error: FailureAction,
) =>
  serve(
    action,
    function* () {
      const userData = yield* call(requestSignIn, endpoint, action.data);
      yield* call(onUserSignIn, { results: userData });
      yield* put(UserActions.loginSuccess(userData));
      const { accessToken: _secret, ...user } = userData;
      return user;
    },
    { fail, error, extraInfo: { module: 'loginProcessSaga' } },
  );

export const loginSaga = (action: ReturnType<typeof UserActions.login>) =>
  loginProcessSaga(login, action, UserActions.loginFail, UserActions.loginError);

export const persistUserDataPasswordLogin = createRememberUserSaga(loginType.PASSWORD);

export const loginWatchers = () => [
  every(UserActions.login, loginSaga),
  every([UserActions.loginSuccess, UserActions.registerSuccess], persistUserDataPasswordLogin),
];
