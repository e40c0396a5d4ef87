import { call, put } from 'typed-redux-saga';
import { deleteScan } from '#/api/rest/endpoints';
import { handleError } from '#/api/rest/handleError';
import { AppActions } from '#/core/app/appSlice';
import { changeBag } from './changeBag';
import { ScannerActions2 } from './scannerSlice';

/** Takes a package out of the bag. */
export function* deleteScanSaga({
  data,
  resolve,
  reject,
}: Pick<ReturnType<typeof ScannerActions2.deleteScan>, 'data' | 'resolve' | 'reject'>) {
  try {
    yield* changeBag(deleteScan, data);
  } catch (err) {
    yield* call(handleError, {
      err,
      failAction: ScannerActions2.deleteScanFail,
      errorAction: ScannerActions2.deleteScanError,
      reject,
      extraInfo: { module: 'deleteScanSaga' },
    });
    return;
  }
  if (data.points !== 0) yield* put(AppActions.setScansLimitReached(false));
  yield* put(ScannerActions2.deleteScanSuccess(data));
  resolve?.(data);
}
