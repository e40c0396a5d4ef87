import { put, select } from 'typed-redux-saga';
import { getRecyclingBag } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { selectRequestStatus } from '#/core/store/phases';
import { every, inTurn, latest, leading } from '#/core/workflow/watch';
import { confirmScanSaga, refreshAfterDropOff } from './confirmScanSaga';
import { deleteScanSaga } from './deleteScanSaga';
import { confirmDemoScanSaga, demoScanSaga } from './demoScanWorkflows';
import { followDropOff } from './followDropOff';
import { settleLostScans } from './lostScans';
import { scanSaga } from './scanSaga';
import { selectRecyclingBagEtag } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';
import { sendRecycleEventsSaga } from './sendRecycleEventsSaga';
import { uploadImageGrpc } from './uploadImageGrpc';

export const getRecyclingBagSaga = requestSaga(ScannerActions2, 'getRecyclingBag', getRecyclingBag, {
  isReloaded: true,
  etagSelector: selectRecyclingBagEtag,
});

/**
 * An answer on its way when the bag changes would bring the old bag back. And after a fetch that has failed, the first
 * new package would pass for the whole bag.
 */
export function* renewBagFetch() {
  const last = yield* select(selectRequestStatus(ScannerActions2.getRecyclingBag));
  if (last === 'failed' || last === 'asked') yield* put(ScannerActions2.refreshRecyclingBag());
}

export const scannerWatchers = () => [
  every(ScannerActions2.scan, scanSaga),
  inTurn(ScannerActions2.deleteScan, deleteScanSaga),
  leading(ScannerActions2.confirmScan, confirmScanSaga),
  latest(ScannerActions2.confirmScanSuccess, refreshAfterDropOff),
  latest(ScannerActions2.followDropOff, followDropOff),
  latest([ScannerActions2.getRecyclingBag, ScannerActions2.refreshRecyclingBag], getRecyclingBagSaga),
  every(ScannerActions2.getRecyclingBagSuccess, settleLostScans),
  latest(ScannerActions2.uploadImageGrpc, uploadImageGrpc),
  latest(ScannerActions2.demoScan, demoScanSaga),
  leading(ScannerActions2.confirmDemoScan, confirmDemoScanSaga),
  every([ScannerActions2.scanSuccess, ScannerActions2.confirmScanSuccess], renewBagFetch),
];

export const recycleEventWatchers = () => [every(ScannerActions2.sendRecycleEvents, sendRecycleEventsSaga)];
