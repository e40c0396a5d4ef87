import { call, select, take } from 'typed-redux-saga';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { TokenActions } from '#/core/token/tokenSlice';
import { selectIsRenewTokenInProgress } from '#/core/token/tokenSelectors';
import { UserActions } from '#/core/user/userSlice';
import type { Workflow } from '#/core/workflow/watch';

const { renewTokenSuccess, renewTokenFail, renewTokenError } = TokenActions;

/** The renewal has told the user of its failure already. With its status, this counts as no program error. */
export class NotRenewed extends Error {
  override name = 'NotRenewed';
  readonly status = 401;

  constructor() {
    super('The access token was not renewed');
  }
}

/** Lets a running renewal end. False when it brings no token: it has failed, or the user has logged out. */
export function* renewalSucceeded(): Workflow<boolean> {
  if (!(yield* select(selectIsRenewTokenInProgress()))) return true;
  const ends = [renewTokenSuccess, renewTokenFail, renewTokenError, UserActions.logout].map(({ type }) => type);
  return (yield* take(ends)).type === renewTokenSuccess.type;
}

/** The step before every call to the service. What it throws is for `handleError`. */
export function* waitForRenewal() {
  if (!(yield* call(renewalSucceeded))) throw new NotRenewed();
}

/** For work that the start sets off: waits until the service has accepted the user's token, however long it takes. */
export function* waitForToken() {
  if (!(yield* select(selectIsAuthSuccess()))) yield* take(TokenActions.setAuthTokenSuccess.type);
}
