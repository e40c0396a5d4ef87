import { call, put, select } from 'typed-redux-saga';
import { getCloseStations, getMyStations } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { waitForRenewal } from '#/api/rest/waitForRenewal';
import { selectIsAuthSuccess, selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import { DeviceActions } from '#/core/device/deviceSlice';
import { STATION_DISTANCE_FOR_SCAN } from '#/core/limits';
import type { LocationError, Position } from '#/platform/location/types';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { selectTargetPackagesListForRecycle } from '../household/householdSelectors';
import { getUserLocation, getUserLocationHighAccuracy } from '#/services/geolocation/getUserLocation';
import { latestInSession } from '#/core/workflow/latestInSession';
import { getRecyclingBagRecyclingAllowedStation } from './sortRecyclingBagItemsByMaterial';
import { selectStationsForScan, selectStationsForScanReport } from './stationsSelectors';
import { StationsActions } from './stationsSlice';

/** Fetches the stations around a position. The list stays as it is when that fails. */
export function* findNearestStations({ coords }: Position) {
  if (!(yield* select(selectIsAuthSuccess())) || !(yield* select(selectIsOnline()))) return;
  yield* put(StationsActions.setLoadingStations(true));
  try {
    yield* call(waitForRenewal);
    const around = { lat: coords.latitude, lng: coords.longitude, radius: STATION_DISTANCE_FOR_SCAN / 1000 };
    const { body } = yield* call(async () => getCloseStations(around));
    const stations = body.success && body.result?.filter(({ pointType }) => pointType === 'STATION');
    if (stations) yield* put(StationsActions.setStationsNear(stations, coords));
  } catch (err) {
    yield* put(AppActions.requestHandleError({ err }));
  } finally {
    yield* put(StationsActions.setLoadingStations(false));
  }
}

type LocationUpdate = { forceUpdate?: boolean; highAccuracy?: boolean };

/** Never fails: whoever needs the position goes on with the last one that is known. */
export function* updateLocationSaga({ forceUpdate, highAccuracy }: LocationUpdate) {
  try {
    if ((yield* call(LocationPermissionsService.check)) !== PermissionStatus.GRANTED) {
      yield* put(DeviceActions.updateLocationError());
      return;
    }
    const fix = yield* call(() => (highAccuracy ? getUserLocationHighAccuracy() : getUserLocation()));
    yield* put(DeviceActions.updateLocationSuccess(fix));
    if (forceUpdate) yield* call(findNearestStations, fix);
  } catch (error) {
    const isOfPhone = !(error instanceof Error) && (error as LocationError | undefined)?.code;
    yield* put(
      isOfPhone ? DeviceActions.updateLocationFail(error as LocationError) : DeviceActions.updateLocationError(error),
    );
  }
}

const precisely = { forceUpdate: true, highAccuracy: true };

/** Finds the nearest station that takes a package of the drop-off. */
export function* getNearestStationSaga({
  resolve = () => {},
  reject = () => {},
}: Partial<ReturnType<typeof StationsActions.getNearestStation>>) {
  try {
    yield* call(updateLocationSaga, precisely);
    const recyclingBag = yield* select(selectTargetPackagesListForRecycle());
    const stations = yield* select(selectStationsForScan());
    const near = yield* select(selectStationsForScanReport());
    const [foundStation = null] = getRecyclingBagRecyclingAllowedStation({ recyclingBag, stations });
    resolve({
      foundStation,
      nearestStations: near.map(({ id, owner, distance, latitude, longitude, isPublic }) => ({
        id,
        owner,
        distance,
        stationCoordinates: `${latitude},${longitude}`,
        isPublic,
      })),
      userCoordinates: yield* select(selectCoordinates()),
    });
  } catch (failure) {
    reject(failure);
  }
}

/** Finds the public stations that are already where the user wants to register one. */
export function* getNearestStationForCreateStationSaga({
  resolve = () => {},
  reject = () => {},
}: Partial<ReturnType<typeof StationsActions.getNearestStationForCreateStation>>) {
  try {
    yield* call(updateLocationSaga, precisely);
    const stations = yield* select(selectStationsForScan());
    resolve(stations.filter(({ isPublic }) => isPublic));
  } catch (failure) {
    reject(failure);
  }
}

export const getMyStationsSaga = endpointSagaCreator({
  endpoint: getMyStations,
  success: StationsActions.getMyStationsSuccess,
  fail: StationsActions.getMyStationsError,
  error: StationsActions.getMyStationsError,
  reloadAction: StationsActions.getMyStations,
});

export const locationWatchers = () => [latestInSession(DeviceActions.updateLocation, updateLocationSaga)];

export const stationsWatchers = () => [
  latestInSession(StationsActions.getNearestStation, getNearestStationSaga),
  latestInSession(StationsActions.getNearestStationForCreateStation, getNearestStationForCreateStationSaga),
  latestInSession(StationsActions.getMyStations, getMyStationsSaga),
];
