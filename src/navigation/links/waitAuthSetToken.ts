import { call, delay, race, select, take } from 'typed-redux-saga';
import { accessToken } from '#/api/token/accessToken';
import { selectIsAppReady } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import type { Workflow } from '#/core/workflow/watch';
import { LINK_TIMEOUT } from './waitForAppRoute';

export function* waitForAppReady() {
  if (!(yield* select(selectIsAppReady()))) yield* take(AppActions.setAppReady.type);
}

function* timeout() {
  yield* call(waitForAppReady);
  yield* delay(LINK_TIMEOUT);
}

/** Whether the user is signed in. While the app starts, the automatic sign-in is waited for. */
export function* waitAuthSetToken(): Workflow<boolean> {
  const token = accessToken.value;
  if (token !== undefined) return Boolean(token);
  const { set } = yield* race({
    set: take(TokenActions.setAuthTokenSuccess.type),
    removed: take(TokenActions.removeAuthTokenSuccess.type),
    late: call(timeout),
  });
  // The stored token is there long before a slow service has accepted it.
  return Boolean(set || accessToken.value);
}
