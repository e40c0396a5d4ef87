import type { Action } from '@reduxjs/toolkit';
import { call, select, take } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { removeOldPhotos, removePhoto } from '#/platform/removeDocument';
import type { RootState } from '../reducers';

/** Those of forms and reports, and the user's own picture until the service's is there. */
const heldPhotos = () =>
  select(({ receipts, station, user }: RootState) => [
    receipts.savedPhoto?.uri,
    station.reportStationImage.uri,
    station.tempStation.image?.uri,
    user.img.source,
  ]);

/** Whoever has sent a receipt deletes its photo. By now the store may hold that of the next one. */
const SENT: string[] = [ReceiptsActions.createReceiptSuccess.type, ReceiptsActions.updateReceiptImageSuccess.type];

const isOfHolder = ({ type }: Action) => /^(Receipts|Station|User)\//.test(type);

/** Photos lie in the phone's storage until they are deleted: once the store has let go of them, or when they are old. */
export function* removeUnusedPhotos() {
  yield* take(AppActions.setAppReady.type);
  let held = yield* heldPhotos();
  yield* call(removeOldPhotos, held);
  while (true) {
    const { type } = yield* take(isOfHolder);
    const last = held;
    held = yield* heldPhotos();
    if (SENT.includes(type)) continue;
    for (const photo of last) if (photo && !held.includes(photo)) removePhoto(photo);
  }
}
