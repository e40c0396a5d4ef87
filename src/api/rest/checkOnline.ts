import { put, select } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { selectIsOnline, selectShowCheckNetworkPopup } from '#/core/app/appSelectors';

/** Tells whether the phone is online. A network popup that is out of date, or not wanted, is hidden. */
export function* checkOnline(showPopup = false) {
  const isOnline = yield* select(selectIsOnline());
  const isShown = yield* select(selectShowCheckNetworkPopup());
  if (isShown !== (!isOnline && showPopup)) yield* put(AppActions.setStatusCheckNetworkPopup(false));
  return isOnline;
}
