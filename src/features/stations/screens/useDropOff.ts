import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { Station } from '#/api/records/station';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, SCANNER_RECEIPT } from '#/core/routes';
import { promisifyAction } from '#/core/store/promisifyAction';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { selectTargetPackagesListForRecycle } from '../../household/householdSelectors';
import type { ConfirmScanResult, DropOffRequest } from '../../scanner/dropOff';
import { selectConfirmScanInProgress } from '../../scanner/scannerSelectors';
import { ScannerActions2 } from '../../scanner/scannerSlice';
import { evaluateStation, SEARCH_STATES, type Outcome } from '../components/search/evaluateStation';
import { StationsActions, type NearestStationResult } from '../stationsSlice';
import { NO_POSITION } from '../noPositionTexts';

const { check, form } = messages.app;

type Road = {
  isSearching: boolean;
  /** What the last search has come to. */
  outcome?: Outcome;
  /** The outcome waits for the user. */
  isOpen: boolean;
  /** Why the packages didn't arrive. */
  error?: string;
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
  const location = useRef<DropOffRequest['location']>(null);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  const { isSearching, isOpen, outcome } = road;
  const isAsking = useRef(false);
  useEffect(() => {
    isAsking.current = isOpen;
    return () => {
      isAsking.current = false;
    };
  }, [isOpen]);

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

  const findNearest = promisifyAction<null, NearestStationResult>((...request) =>
    dispatch(StationsActions.getNearestStation(...request)),
  );
  const send = promisifyAction<DropOffRequest, ConfirmScanResult>((...request) =>
    dispatch(ScannerActions2.confirmScan(...request)),
  );

  /** The outcome stays to be seen while its sheet closes. */
  const reset = () => setRoad((current) => ({ ...START, outcome: current.outcome }));

  const explain = (rejection?: unknown) => readRefusal(rejection).message || text(form.error.unknown);
  const notify = tellRefusal(dispatch);

  function giveUp(message: string) {
    reset();
    if (!isGone.current) notify(message);
  }

  return {
    ...road,
    isSending,
    isMapCovered,
    reset,

    /** Judges the station that is given, or else the one that is found. */
    async search(chosen?: Station) {
      // Whoever asks again while the packages are on their way sees their drop-off again.
      if (read(selectConfirmScanInProgress))
        return setRoad((current) => ({ ...current, isOpen: Boolean(current.outcome) }));

      setRoad({ ...START, isSearching: true });
      try {
        const { outcome: end, foundStation, nearestStations, userCoordinates } = await findNearest(null);
        const station = chosen ?? foundStation;
        if (!station && end === 'noPosition') return giveUp(NO_POSITION.map((part) => text(part)).join(' '));
        if (!station && end === 'noAnswer') {
          return giveUp(read(selectIsOnline) ? explain() : text(check.internetConnection.stations));
        }

        const { latitude: lat, longitude: lng } = userCoordinates;
        location.current = lat && lng ? { coords: { lat, lng } } : null;
        const judged = evaluateStation(station, read(selectTargetPackagesListForRecycle));
        setRoad({ ...START, outcome: judged, isOpen: true });
        void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANS_SEARCH_STATION, {
          state: SEARCH_STATES[judged.state],
          ...station,
          nearestStation: nearestStations,
          userCoordinates,
        });
      } catch (failure) {
        if (readRefusal(failure).isCancelled) return reset();
        const title = failure instanceof Error ? failure.message : String(failure);
        void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ERROR, { type: 'station_searching_error', title });
        giveUp(explain(failure));
      }
    },

    /** Leaves at the station what it takes. Whoever has closed the question meanwhile still learns how it ends. */
    async dropOff(station: Station) {
      if (read(selectConfirmScanInProgress)) return;
      setRoad((current) => ({ ...current, error: undefined }));
      try {
        const request = { noCodeNeeded: true, location: location.current, stationToRecycle: station };
        const { supportedMaterialScans: scans } = await send(request);
        reset();
        navigateAnotherStackWithParams(SCANNER, SCANNER_RECEIPT, { station, scans });
      } catch (failure) {
        if (readRefusal(failure).isCancelled) return reset();
        const error = explain(failure);
        if (isAsking.current) setRoad((current) => ({ ...current, error }));
        else notify(error);
      }
    },
  };
}
