import { call, delay, put, race, select } from 'typed-redux-saga';
import type { Station } from '#/api/records/station';
import { getCloseStations, getMyStations } from '#/api/rest/endpoints';
import { endpointSagaCreator, type ServedAction } from '#/api/rest/endpointSagaCreator';
import { offlineRefusal } from '#/api/rest/Refusal';
import { selectIsAuthSuccess, selectIsOnline } from '#/core/app/appSelectors';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import { DeviceActions } from '#/core/device/deviceSlice';
import { STATION_STATUSES } from '#/core/constants';
import { STATION_DISTANCE_FOR_SCAN } from '#/core/limits';
import { selectTargetPackagesListForRecycle } from '#/features/household/householdSelectors';
import { HouseholdActions } from '#/features/household/householdSlice';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import type { LocationError, Position } from '#/platform/location/types';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { getUserLocation, getUserLocationHighAccuracy } from '#/services/geolocation/getUserLocation';
import { isRough } from '#/services/geolocation/isRough';
import { latest, type Workflow } from '#/core/workflow/watch';
import { selectBestFix } from './selectBestFix';
import { getRecyclingBagRecyclingAllowedStation } from './sortRecyclingBagItemsByMaterial';
import { selectStationsForScan, selectStationsForScanReport, selectStationTypesIds } from './stationsSelectors';
import { StationsActions, type SearchObstacle } from './stationsSlice';

const closeStationsSaga = endpointSagaCreator({
  endpoint: getCloseStations,
  extractResult: ({ body }) => body.result.filter(({ pointType }) => pointType === 'STATION'),
});

function* fetchStations(request: ServedAction<Station[] | undefined>) {
  yield* put(StationsActions.setLoadingStations(true));
  try {
    yield* call(closeStationsSaga, request);
  } finally {
    yield* put(StationsActions.setLoadingStations(false));
  }
}

export function* getStationsInAreaSaga({
  data,
  resolve,
  reject,
}: ReturnType<typeof StationsActions.getStationsInArea>) {
  const stationTypes = yield* select(selectStationTypesIds());
  yield* call(fetchStations, { data: stationTypes?.length ? { ...data, stationTypes } : data, resolve, reject });
}

/** So long the user stands before open bins that the app knows already. */
const TIMEOUT = 10_000;

/** Fetches the stations around a position, and tells whether they have come. If not, the list stays as it is. */
export function* findNearestStations({ coords }: Position) {
  if (!(yield* select(selectIsAuthSuccess())) || !(yield* select(selectIsOnline()))) return false;
  const data = { lat: coords.latitude, lng: coords.longitude, radius: STATION_DISTANCE_FOR_SCAN / 1000 };
  let stations: Station[] | undefined;
  const isKnown = (yield* select(selectStationsForScan())).length > 0;
  yield* race({
    fetched: call(fetchStations, { data, resolve: (answer?: Station[]) => void (stations = answer) }),
    ...(isKnown && { late: delay(TIMEOUT) }),
  });
  if (stations) yield* put(StationsActions.setStationsNear(stations, coords));
  return Boolean(stations);
}

type LocationUpdate = { forceUpdate?: boolean; highAccuracy?: boolean };

/** Asks the phone where the user is. */
function* takeFix(highAccuracy = false): Workflow<Position | undefined> {
  try {
    if ((yield* call(LocationPermissionsService.check)) === PermissionStatus.GRANTED) {
      const fix = yield* call(() =>
        highAccuracy ? getUserLocationHighAccuracy({ showLocationDialog: true }) : getUserLocation(),
      );
      if ((yield* select(selectBestFix(fix))) === fix) {
        yield* put(DeviceActions.updateLocationSuccess(fix));
        return fix;
      }
    }
    yield* put(DeviceActions.updateLocationError());
  } catch (error) {
    const isOfPhone = !(error instanceof Error) && (error as LocationError | undefined)?.code;
    yield* put(
      isOfPhone ? DeviceActions.updateLocationFail(error as LocationError) : DeviceActions.updateLocationError(error),
    );
  }
  return undefined;
}

/** Never fails: it tells what was in the way, and whoever needs the position goes on with the last one if that is new. */
export function* updateLocationSaga({
  forceUpdate,
  highAccuracy,
}: LocationUpdate): Workflow<SearchObstacle | undefined> {
  const position = (yield* call(takeFix, highAccuracy)) ?? (yield* select(selectBestFix()));
  if (!position) {
    yield* put(DeviceActions.setLocation({ latitude: null, longitude: null }));
    return 'noPosition';
  }
  // Without permission no stations are fetched: those that are known have to do.
  if (!LocationPermissionsService.isGranted()) return isRough(position) ? 'roughPosition' : 'noPosition';
  const isAnswered = !forceUpdate || (yield* call(findNearestStations, position));
  if (isRough(position)) return 'roughPosition';
  return isAnswered ? undefined : 'noAnswer';
}

const precisely = { forceUpdate: true, highAccuracy: true };

/** A drop-off empties a whole bag, also of what somebody else has scanned into it during the search, or taken out. */
function* updateChosenPackages() {
  const [first] = yield* select(selectTargetPackagesListForRecycle());
  const bag = (yield* select(selectRecyclingBag())).filter(({ group_id }) => group_id === first?.group_id);
  if (first) yield* put(HouseholdActions.setTargetPackagesListForRecycle(bag));
  return yield* select(selectTargetPackagesListForRecycle());
}

/** Finds the nearest station that takes a package of the drop-off; one that is closed only without another. */
export function* getNearestStationSaga({
  resolve = () => {},
  reject = () => {},
}: Partial<ReturnType<typeof StationsActions.getNearestStation>>) {
  try {
    const obstacle = yield* call(updateLocationSaga, precisely);
    const recyclingBag = yield* call(updateChosenPackages);
    const stations = yield* select(selectStationsForScan());
    const near = yield* select(selectStationsForScanReport());
    const takers = getRecyclingBagRecyclingAllowedStation({ recyclingBag, stations });
    const isOpen = ({ status }: Station) => status !== STATION_STATUSES.PENDING_CUSTOMER;
    const foundStation = obstacle === 'roughPosition' ? null : (takers.find(isOpen) ?? takers[0] ?? null);
    resolve({
      outcome: foundStation ? 'found' : (obstacle ?? 'noneFound'),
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

/** Finds the public stations, already where the user wants to register one, that take packages. Rejects when nobody knows. */
export function* getNearestStationForCreateStationSaga({
  resolve = () => {},
  reject = () => {},
}: Partial<ReturnType<typeof StationsActions.getNearestStationForCreateStation>>) {
  try {
    const obstacle = yield* call(updateLocationSaga, precisely);
    const stations = yield* select(selectStationsForScan());
    if (obstacle === 'noAnswer' && !stations.length) throw offlineRefusal().answer;
    resolve(stations.filter(({ isPublic, status }) => isPublic && status !== STATION_STATUSES.PENDING_CUSTOMER));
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

export const locationWatchers = () => [latest(DeviceActions.updateLocation, updateLocationSaga)];

export const stationsWatchers = () => [
  latest(StationsActions.getStationsInArea, getStationsInAreaSaga),
  latest(StationsActions.getNearestStation, getNearestStationSaga),
  latest(StationsActions.getNearestStationForCreateStation, getNearestStationForCreateStationSaga),
  latest(StationsActions.getMyStations, getMyStationsSaga),
];
