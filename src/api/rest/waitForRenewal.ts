import { select, take } from 'typed-redux-saga';
import { TokenActions } from '#/core/token/tokenSlice';
import { selectIsRenewTokenInProgress } from '#/core/token/tokenSelectors';
import { UserActions } from '#/core/user/userSlice';

const { renewTokenSuccess, renewTokenFail, renewTokenError } = TokenActions;

/**
 * Waits while the access token is being renewed. Fails when there will be no new token: the renewal failed or
 * the user logged out.
 */
export function* waitForRenewal() {
  if (!(yield* select(selectIsRenewTokenInProgress()))) return;
  const ends = [renewTokenSuccess, renewTokenFail, renewTokenError, UserActions.logout].map(({ type }) => type);
  const { type } = yield* take(ends);
  if (type !== renewTokenSuccess.type) throw new Error('The access token was not renewed');
}
