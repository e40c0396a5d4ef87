import { select, take } from 'typed-redux-saga';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { TokenActions } from '#/core/token/tokenSlice';

/** For work that the start sets off: waits until the service has accepted the user's token, however long it takes. */
export function* waitForToken() {
  if (!(yield* select(selectIsAuthSuccess()))) yield* take(TokenActions.setAuthTokenSuccess.type);
}
