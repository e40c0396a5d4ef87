import type { Task } from 'redux-saga';
import { call, cancel, delay, put, race, select, spawn, take } from 'typed-redux-saga';
import type { RecycledScan } from '#/api/records/recycledScan';
import { checkOnline } from '#/api/rest/checkOnline';
import { settleUntil } from '#/api/rest/doOnce';
import { recycleBag } from '#/api/rest/endpoints';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { AppConfig } from '#/core/config/AppConfig';
import { UserActions } from '#/core/user/userSlice';
import type { Workflow } from '#/core/workflow/watch';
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
import { bagAfterFailure, changeBag, denyDone, isUndecided } from './changeBag';
import { dropOffNotice, type ConfirmScanResult, type DropOffRequest } from './dropOff';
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
import { timedOut, type RequestFailure } from '#/api/rest/RequestFailure';
import { refreshSharedBag } from './refreshSharedBag';
import { selectConfirmScanInProgress, selectRecyclingBag } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';

const FIRST_PROGRESS = 20;

/** How long a user waits for the answer before the app looks into the bag, in milliseconds. */
const PATIENCE = 20_000;

const { CODE_NOT_EXISTS, NOT_SUPPORTED_MATERIAL } = messages.app.confirmScan.errors;

const codeRefusal = ({ title, description }: { title: TextDescriptor; description: TextDescriptor }) =>
  new Refusal(createScanError(title, description));

const refusal = (title: TextDescriptor, text: TextDescriptor) =>
  new Refusal(createScanError(formatMessage(title), formatMessage(text)));

function* checkCode(code = '') {
  if (!(yield* call(checkCodeExistence, code))) throw codeRefusal(CODE_NOT_EXISTS);
  if (!(yield* call(checkCodeMaterial, code))) throw codeRefusal(NOT_SUPPORTED_MATERIAL);
}

function* send(request: { scanIds: string[] }) {
  return (yield* changeBag(recycleBag, request)).result[0];
}

const holdsAny = (bag: { id: string }[], scanIds: string[]) => bag.some(({ id }) => scanIds.includes(id));

/**
 * Connections are poor where the bins are: a drop-off whose answer got lost, or is long in coming, has succeeded when the
 * bag says so.
 */
export function* sendPackages(request: { scanIds: string[] }): Workflow<RecycledScan | undefined> {
  try {
    const { late, answer } = yield* race({ answer: call(send, request), late: delay(PATIENCE) });
    if (!late) return answer;
    throw Object.assign(timedOut(PATIENCE), { isUnconfirmed: true });
  } catch (err) {
    const left = yield* call(bagAfterFailure, err);
    if (left && !holdsAny(left, request.scanIds)) {
      settleUntil(Date.now(), ['recycleBag']);
      return undefined;
    }
    // While the service may still be at work, packages in the bag say nothing.
    if (left && !(err as RequestFailure).timeout) denyDone(err);
    throw err;
  }
}

function* isOpen(scanIds: string[]) {
  // Another try tells by itself how it ends.
  return (yield* select(selectConfirmScanInProgress())) || holdsAny(yield* select(selectRecyclingBag()), scanIds);
}

function* untilDone(scanIds: string[]) {
  while (yield* isOpen(scanIds)) yield* take(ScannerActions2.getRecyclingBagSuccess);
}

function* tellWhenDone(scanIds: string[], conclude: () => Workflow<ConfirmScanResult>) {
  // First the caller hears of the failure.
  yield* delay(0);
  const { late } = yield* race({ done: call(untilDone, scanIds), late: delay(AppConfig.REQUEST_RESPONSE_TIMEOUT) });
  if (late) {
    // By now the service has done it, or never will. Packages that leave the bag later have gone another way.
    yield* call(refreshSharedBag);
    yield* take(ScannerActions2.getRecyclingBagSuccess);
    if (yield* isOpen(scanIds)) return;
  }
  const result = yield* conclude();
  settleUntil(Date.now(), ['recycleBag']);
  yield* put(ScannerActions2.sendRecycleEvents());
  yield* put(AppNotificationActions.addNotification(dropOffNotice()));
  yield* put(ScannerActions2.confirmScanSuccess(result));
}

/** The bag tells in the end what has become of a drop-off without an answer, unless the user has changed it since. */
function* followDropOff(...dropOff: Parameters<typeof tellWhenDone>) {
  const changes = [ScannerActions2.confirmScanSuccess, ScannerActions2.deleteScan, UserActions.logout];
  yield* race({ end: call(tellWhenDone, ...dropOff), change: take(changes) });
}

let followed: Task | undefined;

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
  const dropOff = {
    supportedMaterialScans: supported,
    finalLocation,
    distance: geodesicDistance(station, { latitude: lat, longitude: lng }),
    station,
  };
  function* conclude(recycled?: RecycledScan): Workflow<ConfirmScanResult> {
    const recycleStationExtraInfo = recycled?.station ?? {};
    yield* put(ScannerActions2.setRecycleAnalyticsInfo({ ...dropOff, recycleStationExtraInfo }));
    return {
      supportedMaterialScans: supported,
      notSupportedMaterialScans: notSupported,
      receiptId: recycled?.receiptId ?? {},
    };
  }
  try {
    return yield* conclude(yield* call(sendPackages, request));
  } catch (err) {
    if (isUndecided(err)) {
      if (followed) yield* cancel(followed);
      followed = yield* spawn(followDropOff, request.scanIds, conclude);
    }
    throw err;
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
