import { call, put } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { getProductInfo, getRecyclingBag, preScan } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { deviceInfo } from '#/services/deviceInfo';
import { offlineRefusal } from '#/api/rest/Refusal';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { requestDropOff } from './confirmScanSaga';
import { ScannerActions2 } from './scannerSlice';

/** A package and a station that the service keeps for those who try the app out. */
export const DEMO_CODE = 'xxekoy_jywl_bbsv';
export const DEMO_CODE_TYPE = 'mixed';
const DEMO_STATION = '654a309a654aca742edce8a0';
const DEMO_LOCATION = { coords: { lat: '59.34131566285244', lng: '18.064057119190693' } };

export const demoScanSaga = requestSaga(ScannerActions2, 'demoScan', getProductInfo);

/** A try that failed half-way has left the package in the bag, where a second one would stay behind. */
function* scanOnce(item: { code: string; code_type: string; deviceUID: string }) {
  const { result: bag } = yield* request(getRecyclingBag);
  return bag.find(({ code }) => code === item.code) ?? (yield* request(preScan, item)).result;
}

/** Scans the demo package and drops it off at once; the user's bag stays out of it. */
export const confirmDemoScanSaga = serving(ScannerActions2, 'confirmDemoScan', function* (data) {
  const { code = DEMO_CODE, code_type = DEMO_CODE_TYPE } = data ?? {};
  if (!(yield* call(checkOnline))) throw offlineRefusal();
  const { deviceUID } = deviceInfo;
  const scanned = yield* call(scanOnce, { code, code_type, deviceUID });
  const drop = { scanIds: [scanned.id], stationId: DEMO_STATION, deviceUID, location: DEMO_LOCATION };
  const recycled = yield* call(requestDropOff, drop);
  yield* put(ScannerActions2.confirmDemoScanSuccess());
  return recycled;
});
