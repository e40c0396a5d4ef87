import { put } from 'typed-redux-saga';
import { deleteScan } from '#/api/rest/endpoints';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { AppActions } from '#/core/app/appSlice';
import { ScannerActions2 } from './scannerSlice';

/** Takes a package out of the bag. */
export const deleteScanSaga = serving(ScannerActions2, 'deleteScan', function* (data) {
  yield* request(deleteScan, data);
  if (data.points !== 0) yield* put(AppActions.setScansLimitReached(false));
  yield* put(ScannerActions2.deleteScanSuccess(data));
  return data;
});
