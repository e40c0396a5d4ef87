import type { Answer } from '#/api/rest/Api';
import type { ApiResponse } from '#/api/rest/ApiRequest';
import type { SignedInUser } from '#/core/user/accountRequests';
import type { User } from '#/core/user/User';

/** The user and the access token that came with them. Without a token nobody is signed in. */
export function extractResult(response: ApiResponse<Answer<User>>): SignedInUser {
  const accessToken = response.header.authorization;
  if (accessToken) return { ...response.body.result, accessToken };
  // The error handler has no text for this code, so the user gets the general one.
  const body = { error_code: 'no_access_token' };
  throw Object.assign(new Error('The sign-in brought no access token'), { response: { ...response, body } });
}
