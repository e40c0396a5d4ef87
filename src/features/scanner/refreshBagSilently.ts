import { put } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { ScannerActions2 } from './scannerSlice';

/** For news that somebody else, or the user's other phone, may have changed the bag. */
export function* refreshBagSilently() {
  yield* put(AppActions.silenceNextFailure(ScannerActions2.getRecyclingBag.type));
  yield* put(ScannerActions2.refreshRecyclingBag());
}
