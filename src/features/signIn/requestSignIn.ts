import { call, cancel } from 'typed-redux-saga';
import type { Failure } from '#/api/Failure';
import type { Answer, EndpointHandler } from '#/api/rest/Api';
import { login } from '#/api/rest/endpoints';
import { failureBody } from '#/api/rest/failureBody';
import { wordsOf } from '#/api/rest/handleError';
import { requestResponse } from '#/api/rest/request';
import { ageHeader, setAuthToken } from '#/api/token/tokenWorkflows';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import type { User } from '#/core/user/User';
import { apiErrors } from '#/i18n/messages';
import { requestPushTokenSilent } from '#/services/permissions/pushAccess';
import { extractResult } from './extractResult';

let lastAttempt = {};

/** The request of every sign-in. Answers the user, whose token and headers are in place by then. */
export function* requestSignIn(endpoint: EndpointHandler<Answer<User>>, body: object) {
  const attempt = (lastAttempt = {});
  const { token } = yield* requestPushTokenSilent();
  const pushToken = token && { push_notification_token: token };
  let response;
  try {
    response = yield* requestResponse(endpoint, { ...body, ...pushToken });
  } catch (error) {
    const failure = error as Failure;
    // Not about a token, for none was sent: its words are for the user. Some services write none, or a program's, such as
    // "Unauthorized".
    if (failure.status === 401 && failure.response && !failure.isProxyPage) {
      failure.status = 400;
      const body = failureBody(failure);
      const words = wordsOf(body);
      const isBare = !body?.error_code && !(words in apiErrors) && /^[\w.-]*$/.test(words);
      if (isBare) failure.response.body = endpoint === login ? { error_code: 'auth_login_error' } : {};
    }
    throw failure;
  } finally {
    // Who has gone on to sign in another way must not become somebody else by a late answer.
    if (attempt !== lastAttempt) yield* cancel();
  }
  const userData = extractResult(response);
  yield* call(setAuthToken, { userData });
  // The token's headers go by the store, which doesn't know the user yet.
  updateAPIHeaders({ 'Accept-Age': ageHeader(userData.dateOfBirth) });
  return userData;
}
