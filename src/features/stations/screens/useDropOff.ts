import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { readRefusal } from '#/api/rest/readRefusal';
import { offlineRefusal } from '#/api/rest/Refusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import type { Coordinates } from '#/core/device/deviceSlice';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { SCANNER, SCANNER_RECEIPT, STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { selectId } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import type { MapPoint } from '#/platform/map/types';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';
import { useRefusal } from '#/ui/useRefusal';
import { useRequest } from '#/ui/useRequest';
import { selectTargetPackagesListForRecycle } from '../../household/householdSelectors';
import {
  selectConfirmScanInProgress,
  selectRecycleStationInfo,
  selectRecyclingBag,
  selectSupportedMaterialScans,
} from '../../scanner/scannerSelectors';
import { useDropOffRequest } from '../../scanner/useDropOffRequest';
import { evaluateStation, SEARCH_STATES, type Outcome } from '../components/search/evaluateStation';
import { dropOffReach } from '../dropOffReach';
import { explainNoPosition } from '../noPositionTexts';
import { selectStationById, selectStationsForScan } from '../stationsSelectors';
import { StationsActions, type NearestStationResult } from '../stationsSlice';

const { check, form } = messages.app;

/** Who has gone farther since a search is elsewhere, in metres. */
const LONGEST_STEP = 100;

const placeOf = ({ latitude, longitude }: Coordinates): MapPoint | undefined =>
  latitude && longitude ? { latitude, longitude } : undefined;

/** Where a search has found the user, and the station that it is for. */
type Search = { user?: MapPoint; chosen?: Station };

type Road = {
  isSearching: boolean;
  /** What the last search has come to. */
  outcome?: Outcome;
  /** The outcome waits for the user. */
  isOpen: boolean;
};

const START: Road = { isSearching: false, isOpen: false };

/** The road from the chosen packages to their receipt: finds a station, and drops them off when the user agrees. */
export function useDropOff() {
  const store = useStore<RootState>();
  const { dispatch } = store;
  const text = useText();
  const read = <Value>(selector: () => (state: RootState) => Value) => selector()(store.getState());
  const [road, setRoad] = useState(START);
  const isSending = useSelect(selectConfirmScanInProgress);
  const last = useRef<Search>({});
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  const { isSearching, isOpen, outcome } = road;
  const isAsking = useRef(false);
  useEffect(() => void (isAsking.current = isOpen), [isOpen]);

  const isMapCovered = isSearching || (isOpen && outcome?.state !== 'NOT_FOUND');
  useEffect(() => {
    if (!isMapCovered) return;
    dispatch(StationsActions.setNotActiveMarkers(true));
    return () => void dispatch(StationsActions.setNotActiveMarkers(false));
  }, [dispatch, isMapCovered]);

  const isFound = isOpen && outcome?.state === 'FOUND';
  useEffect(() => {
    if (!isFound) return;
    dispatch(StationsActions.setRecyclingModalVisible(true));
    return () => void dispatch(StationsActions.setRecyclingModalVisible(false));
  }, [dispatch, isFound]);

  const nearest = useRequest(StationsActions.getNearestStation);
  const { run: send } = useDropOffRequest();

  const { refusal, isInDoubt, refuse, forget } = useRefusal();

  /** The outcome stays to be seen while its sheet closes. */
  function reset() {
    forget();
    setRoad((current) => ({ ...START, outcome: current.outcome }));
  }

  const explain = ({ message }: { message?: string } = {}) => message || text(form.error.unknown);
  const notify = tellRefusal(dispatch);

  function giveUp(reason: unknown) {
    reset();
    if (!isGone.current) notify(reason);
  }

  const targets = useSelect(selectTargetPackagesListForRecycle);
  const isTarget = ({ id }: { id: string }) => targets.some((target) => target.id === id);
  function showReceipt(station: Station, scans: ScanRecord[]) {
    reset();
    navigateAnotherStackWithParams(SCANNER, SCANNER_RECEIPT, { station, scans });
  }

  const arrived = useSelect(selectSupportedMaterialScans);
  const isDone = Boolean(arrived?.some(isTarget));
  // The bag has told that they have arrived without an answer. Who has left the map hears of it by a notice.
  useAfter(isOpen && !isSending && isDone, 0, () => {
    if (selectActiveRouteName()() === STATIONS) showReceipt(read(selectRecycleStationInfo)!, arrived!);
    else reset();
  });

  // Somebody else has dropped them off: the bag that is fetched after a refusal holds none of them.
  const isBagGone = !useSelect(selectRecyclingBag).some(isTarget);
  const isRefused = isOpen && refusal !== undefined && !isInDoubt;
  useAfter(isRefused && !isDone && isBagGone, 0, () => giveUp(text(messages.app.stationSearch.droppedOff)));

  /** What has kept a search from knowing whether there is a station. */
  function explainEnd(end: NearestStationResult['outcome']) {
    if (end === 'noPosition' || end === 'roughPosition') return explainNoPosition(text, end === 'roughPosition');
    if (end === 'noAnswer')
      return read(selectIsOnline) ? explain() : offlineRefusal(check.internetConnection.stations).answer;
  }

  /** Judges the station that is given if the user is in its reach, and without one the nearest that is found. */
  async function search(chosen?: Station) {
    // Whoever asks again while the packages are on their way sees their drop-off again.
    if (read(selectConfirmScanInProgress))
      return setRoad((current) => ({ ...current, isOpen: Boolean(current.outcome) }));

    setRoad({ ...START, isSearching: true });
    const own: Search = { chosen };
    last.current = own;

    function fail(failure: unknown) {
      if (last.current !== own) return true; // a newer search has taken over
      if (readRefusal(failure).isCancelled) reset();
      else {
        const title = failure instanceof Error ? failure.message : String(failure);
        void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ERROR, { type: 'station_searching_error', title });
        giveUp(explain(readRefusal(failure)));
      }
      return true;
    }
    const answer = await nearest.send(undefined, fail);
    if (!answer) return;

    const { outcome: end, foundStation, nearestStations, userCoordinates } = answer.result;
    const user = placeOf(userCoordinates);
    own.user = user;
    const place = end === 'roughPosition' ? undefined : user;
    // The map may have known it for long.
    const aim = chosen && (read(() => selectStationById(chosen.id)) ?? chosen);
    const isFar = aim && !(place && geodesicDistance(place, aim) <= dropOffReach(aim));
    const packages = read(selectTargetPackagesListForRecycle);
    /** The user stands there, but it takes nothing of the bag. */
    const useless = end === 'noneFound' && packages.length ? read(selectStationsForScan)[0] : undefined;
    const station = isFar ? null : (aim ?? foundStation ?? useless ?? null);

    const judged = evaluateStation(station, packages, read(selectId));
    const obstacle = !station && explainEnd(end);
    if (obstacle) giveUp(obstacle);
    // The map tells that the bag is empty.
    else if (!packages.length) reset();
    else setRoad({ ...START, outcome: judged, isOpen: true });
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANS_SEARCH_STATION, {
      state: SEARCH_STATES[judged.state],
      ...station,
      nearestStation: nearestStations,
      userCoordinates,
    });
  }

  return {
    ...road,
    /** Why the packages didn't arrive. */
    error: refusal && explain(refusal),
    isSending,
    /** They are on their way since an earlier visit, and there is no question to show again. */
    isDroppingOff: isSending && !outcome,
    isMapCovered,
    reset,
    search,

    /** Leaves at the station what it takes. Whoever has closed the question meanwhile still learns how it ends. */
    async dropOff(station: Station) {
      if (read(selectConfirmScanInProgress)) return;
      forget();
      const { user, chosen } = last.current;
      const now = placeOf(read(selectCoordinates));
      if (user && now && geodesicDistance(user, now) > LONGEST_STEP) return search(chosen);

      try {
        const location = user ? { coords: { lat: user.latitude, lng: user.longitude } } : null;
        const request = { noCodeNeeded: true, location, stationToRecycle: station };
        const { supportedMaterialScans: scans } = await send(request);
        showReceipt(station, scans);
      } catch (failure) {
        const reading = readRefusal(failure);
        if (reading.isCancelled) return reset();
        if (isAsking.current) refuse(failure);
        else notify(explain(reading));
      }
    },
  };
}
