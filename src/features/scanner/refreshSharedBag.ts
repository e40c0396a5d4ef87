import { put, select } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { ScannerActions2 } from './scannerSlice';

/** For news that others may have changed the bag. */
export function* refreshSharedBag() {
  const { id } = yield* select(selectSelectedRecyclingBag());
  if (!id) return;
  yield* put(AppActions.askUnbidden(ScannerActions2.getRecyclingBag.type));
  yield* put(ScannerActions2.refreshRecyclingBag());
}
