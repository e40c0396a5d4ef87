import { call, delay, put, race, select, take } from 'typed-redux-saga';
import type { Failure } from '#/api/Failure';
import { requestAndLook } from '#/api/lostAnswers/outcome/look';
import type { RecycledScan } from '#/api/records/recycledScan';
import { checkOnline } from '#/api/rest/checkOnline';
import { recycleBag } from '#/api/rest/endpoints';
import { offlineRefusal, Refusal } from '#/api/rest/Refusal';
import { request } from '#/api/rest/request';
import { serving } from '#/api/rest/serving';
import { selectShouldShowDonationCampaign } from '#/core/appInfo/accessLevels';
import type { Workflow } from '#/core/workflow/watch';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { ensureUpdateStream } from '#/features/levels/levelsWorkflows';
import { StationActions } from '#/features/stations/stationSlice';
import messages, { formatMessage, type TextDescriptor } from '#/i18n/messages';
import { deviceInfo } from '#/services/deviceInfo';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';
import { getUserGeoInfoByCoords } from '#/services/geolocation/userGeoInfo';
import type { DropOffRequest } from './dropOff';
import { getLocation } from './getLocation';
import { getRecyclingBagDataSaga } from './getRecyclingBagDataSaga';
import { holdsAny, lookIntoBag } from './lookIntoBag';
import {
  checkCodeExistence,
  checkCodeMaterial,
  createScanError,
  getNearestStation,
  sortRecyclingBagItemsByMaterial,
} from './packageChecks';
import { ScannerActions2 } from './scannerSlice';

const FIRST_PROGRESS = 20;
/** How long the app asks for the receipt's id of a drop-off that is known to be done, in milliseconds. */
const REPEAT = 3000;

const { CODE_NOT_EXISTS, NOT_SUPPORTED_MATERIAL } = messages.app.confirmScan.errors;

const codeRefusal = ({ title, description }: { title: TextDescriptor; description: TextDescriptor }) =>
  new Refusal(createScanError(title, description));

const refusal = (title: TextDescriptor, text: TextDescriptor) =>
  new Refusal(createScanError(formatMessage(title), formatMessage(text)));

function* checkCode(code = '') {
  if (!(yield* call(checkCodeExistence, code))) throw codeRefusal(CODE_NOT_EXISTS);
  if (!(yield* call(checkCodeMaterial, code))) throw codeRefusal(NOT_SUPPORTED_MATERIAL);
}

/** The same again brings the answer that got lost, with the receipt's id. Without it the drop-off is done all the same. */
function* repeat(dropOff: { scanIds: string[] }): Workflow<{ result: RecycledScan[] }> {
  const again = () => request(recycleBag, dropOff);
  try {
    const { answer } = yield* race({ answer: call(again), late: delay(REPEAT) });
    if (answer) return answer;
  } catch {
    // Nobody needs to hear of it.
  }
  return { result: [] };
}

/** Connections are poor where the bins are: a drop-off without an answer has succeeded when the bag says so. */
export function* requestDropOff(dropOff: { scanIds: string[] }): Workflow<RecycledScan | undefined> {
  const { result } = yield* requestAndLook(recycleBag, dropOff, function* () {
    const bag = yield* call(lookIntoBag);
    return bag && !holdsAny(bag, dropOff.scanIds) && (yield* call(repeat, dropOff));
  });
  return result[0];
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
  const order = {
    scanIds: supported.map(({ id }) => id),
    stationId: stationId ?? station.id,
    location: finalLocation,
    deviceUID: deviceInfo.deviceUID,
    geoInfo,
    ...rest,
  };
  const report = {
    supportedMaterialScans: supported,
    finalLocation,
    distance: geodesicDistance(station, { latitude: lat, longitude: lng }),
    station,
    recycleStationExtraInfo: {},
  };
  const result = { supportedMaterialScans: supported, notSupportedMaterialScans: notSupported, receiptId: {} };
  try {
    const recycled = yield* call(requestDropOff, order);
    const recycleStationExtraInfo = recycled?.station ?? {};
    yield* put(ScannerActions2.setRecycleAnalyticsInfo({ ...report, recycleStationExtraInfo }));
    return { ...result, receiptId: recycled?.receiptId ?? {} };
  } catch (failure) {
    const { key } = failure as Failure; // of one without an answer, which may still arrive
    yield* put(key ? ScannerActions2.followDropOff({ key, report, result }) : ScannerActions2.refreshRecyclingBag());
    throw failure;
  }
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
export function* refreshAfterDropOff() {
  const { receipt } = yield* race({
    receipt: call(getRecyclingBagDataSaga),
    next: take(ScannerActions2.confirmScan.type),
  });
  yield* put(BalanceActions.setIsNeedUpdate(true));
  // Unanswered, it would pass for asked once the market has a campaign.
  if (yield* select(selectShouldShowDonationCampaign())) yield* put(CharitiesActions.getCharityButtonDetails());
  yield* put(ChallengeActions.getChallenges());
  if (!receipt) return;
  if (receipt.treasuresData?.length) yield* put(StationActions.setUnControlAvailabilityTreasure(true));
  else if (receipt.challengesData?.length) yield* put(StationActions.setUnControlAvailabilityChallenges(true));
  yield* put(StationActions.setReceiptDataLoading(0));
}
