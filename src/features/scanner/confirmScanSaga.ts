import { call, put, race, take } from 'typed-redux-saga';
import { checkOnline } from '#/api/rest/checkOnline';
import { recycleBag } from '#/api/rest/endpoints';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import messages, { formatMessage, type TextDescriptor } from '#/i18n/messages';
import { deviceInfo } from '#/services/deviceInfo';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';
import { getUserGeoInfoByCoords } from '#/services/geolocation/userGeoInfo';
import { BalanceActions } from '../balance/balanceSlice';
import { ChallengeActions } from '../challenges/challengesSlice';
import { LevelsActions } from '../levels/levelsSlice';
import { ensureUpdateStream } from '../levels/levelsWorkflows';
import { StationActions } from '../stations/stationSlice';
import { bagAfterFailure, changeBag, denyDone } from './changeBag';
import type { DropOffRequest } from './dropOff';
import { getLocation } from './getLocation';
import { getRecyclingBagDataSaga } from './getRecyclingBagDataSaga';
import {
  checkCodeExistence,
  checkCodeMaterial,
  createScanError,
  getNearestStation,
  sortRecyclingBagItemsByMaterial,
} from './packageChecks';
import { serving } from '#/api/rest/serving';
import { offlineRefusal, Refusal } from '#/api/rest/Refusal';
import { ScannerActions2 } from './scannerSlice';

const FIRST_PROGRESS = 20;

const { CODE_NOT_EXISTS, NOT_SUPPORTED_MATERIAL } = messages.app.confirmScan.errors;

const codeRefusal = ({ title, description }: { title: TextDescriptor; description: TextDescriptor }) =>
  new Refusal(createScanError(title, description));

const refusal = (title: TextDescriptor, text: TextDescriptor) =>
  new Refusal(createScanError(formatMessage(title), formatMessage(text)));

function* checkCode(code = '') {
  if (!(yield* call(checkCodeExistence, code))) throw codeRefusal(CODE_NOT_EXISTS);
  if (!(yield* call(checkCodeMaterial, code))) throw codeRefusal(NOT_SUPPORTED_MATERIAL);
}

/** Connections are poor where the bins are: a drop-off whose answer got lost has succeeded when the bag says so. */
export function* sendPackages(request: { scanIds: string[] }) {
  try {
    return (yield* changeBag(recycleBag, request)).result[0];
  } catch (err) {
    const left = yield* call(bagAfterFailure, err);
    if (left && !left.some(({ id }) => request.scanIds.includes(id))) return undefined;
    if (left) denyDone(err);
    throw err;
  }
}

/** Everything that can go wrong comes before the request: what the service has taken can't fail any more. */
function* recycle({ code, noCodeNeeded, location: given, stationToRecycle, stationId, ...rest }: DropOffRequest) {
  if (!(yield* call(checkOnline))) throw offlineRefusal();
  if (!noCodeNeeded) yield* call(checkCode, code);

  const finalLocation = given ?? (yield* call(getLocation));
  const { geolocation } = messages.app.permissions.blocked;
  if (!finalLocation) throw refusal(geolocation.title, geolocation.description);
  const { lat, lng } = finalLocation.coords;
  const geoInfo = yield* call(getUserGeoInfoByCoords, lat, lng);

  const station = stationToRecycle ?? (yield* call(getNearestStation));
  const { stationSearch, stations } = messages.app;
  if (!station) throw refusal(stationSearch.NOT_FOUND.title, stations.noStationFound.desc);
  const { supported, notSupported } = yield* call(sortRecyclingBagItemsByMaterial, station);

  yield* call(ensureUpdateStream);
  const request = {
    scanIds: supported.map(({ id }) => id),
    stationId: stationId ?? station.id,
    location: finalLocation,
    deviceUID: deviceInfo.deviceUID,
    geoInfo,
    ...rest,
  };
  const recycled = yield* call(sendPackages, request);
  yield* put(
    ScannerActions2.setRecycleAnalyticsInfo({
      supportedMaterialScans: supported,
      finalLocation,
      distance: geodesicDistance(station, { latitude: lat, longitude: lng }),
      station,
      recycleStationExtraInfo: recycled?.station ?? {},
    }),
  );
  return {
    supportedMaterialScans: supported,
    notSupportedMaterialScans: notSupported,
    receiptId: recycled?.receiptId ?? {},
  };
}

const sendDropOff = serving(ScannerActions2, 'confirmScan', recycle);

type DropOff = Pick<ReturnType<typeof ScannerActions2.confirmScan>, 'data' | 'resolve' | 'reject'>;

/** Drops the chosen packages off at a station. */
export function* confirmScanSaga({ data, resolve, reject }: DropOff) {
  yield* put(StationActions.setReceiptDataLoading(FIRST_PROGRESS));
  yield* put(StationActions.resetAllUnControlAvailability(false));
  yield* put(ScannerActions2.setTutorialConfirmScanGuiSeen(true));
  yield* put(LevelsActions.resetRecyclingBagData());
  const result = yield* sendDropOff({ data, reject });
  if (result) {
    // At once: a second drop-off must not find these packages in the bag.
    yield* put(ScannerActions2.confirmScanSuccess(result));
    return resolve?.(result);
  }
  // No receipt opens, whose end would let these overlays show again.
  yield* put(StationActions.resetAllUnControlAvailability(true));
  yield* put(StationActions.setReceiptDataLoading(0));
}

/** Follows a drop-off while its caller shows the receipt. The next one need not wait, and takes the receipt over. */
export function* collectRewards() {
  const { receipt } = yield* race({
    receipt: call(getRecyclingBagDataSaga),
    next: take(ScannerActions2.confirmScan.type),
  });
  yield* put(BalanceActions.setIsNeedUpdate(true));
  yield* put(CharitiesActions.getCharityButtonDetails());
  yield* put(ChallengeActions.getChallenges());
  if (!receipt) return;
  if (receipt.treasuresData?.length) yield* put(StationActions.setUnControlAvailabilityTreasure(true));
  else if (receipt.challengesData?.length) yield* put(StationActions.setUnControlAvailabilityChallenges(true));
  yield* put(StationActions.setReceiptDataLoading(0));
}
