import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { Station } from '#/api/records/station';
import { SERVER_NOT_AVAILABLE } from '#/api/rest/handleError';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, SCANNER_RECEIPT } from '#/core/routes';
import { promisifyAction } from '#/core/store/promisifyAction';
import messages, { formatMessage } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { selectTargetPackagesListForRecycle } from '../../household/householdSelectors';
import type { ConfirmScanResult, DropOffRequest } from '../../scanner/dropOff';
import { ScannerActions2 } from '../../scanner/scannerSlice';
import { evaluateStation, SEARCH_STATES, type Outcome } from '../components/search/evaluateStation';
import { selectStationsNearUser } from '../stationsSelectors';
import { StationsActions, type NearestStationResult } from '../stationsSlice';

const { internetConnection } = messages.app.check;

function explain(failure: unknown): string {
  const told = (failure as { errors?: { _error?: string } } | undefined)?.errors?._error;
  return told && told !== SERVER_NOT_AVAILABLE ? told : formatMessage(messages.app.form.error.unknown);
}

type Road = {
  isSearching: boolean;
  /** What the last search has come to. */
  outcome?: Outcome;
  /** The outcome waits for the user. */
  isOpen: boolean;
  /** The packages are on their way to the service. */
  isSending: boolean;
  /** Why they didn't arrive. */
  error?: string;
};

const START: Road = { isSearching: false, isOpen: false, isSending: false };

/** The road from the chosen packages to their receipt: finds a station, and drops them off when the user agrees. */
export function useDropOff() {
  const store = useStore<RootState>();
  const { dispatch } = store;
  const read = <Value>(selector: () => (state: RootState) => Value) => selector()(store.getState());
  const [road, setRoad] = useState(START);
  const location = useRef<DropOffRequest['location']>(null);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  const { isSearching, isOpen, outcome } = road;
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

  return {
    ...road,
    isMapCovered,
    reset,

    /** Judges the station that is given, or else the one that is found. */
    async search(chosen?: Station) {
      setRoad({ ...START, isSearching: true });
      const surroundings = read(selectStationsNearUser);
      try {
        const { foundStation, nearestStations, userCoordinates } = await findNearest(null);
        const station = chosen ?? foundStation;
        // Nobody can tell that there is none before the service has answered.
        if (!station && surroundings === read(selectStationsNearUser)) throw new Error('No answer');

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
        reset();
        const title = failure instanceof Error ? failure.message : String(failure);
        void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ERROR, { type: 'station_searching_error', title });
        if (isGone.current) return;
        const message = read(selectIsOnline) ? explain(failure) : formatMessage(internetConnection.stations);
        dispatch(AppNotificationActions.addNotification({ message, icon: 'info', numberOfLines: 3 }));
      }
    },

    /** Leaves at the station what it takes. Whoever has closed the question meanwhile still gets the receipt. */
    async dropOff(station: Station) {
      const isStillAsked = (current: Road) => current.isOpen && current.outcome === outcome;
      setRoad((current) => ({ ...current, isSending: true, error: undefined }));
      try {
        const request = { noCodeNeeded: true, location: location.current, stationToRecycle: station };
        const { supportedMaterialScans: scans } = await send(request);
        reset();
        navigateAnotherStackWithParams(SCANNER, SCANNER_RECEIPT, { station, scans });
      } catch (failure) {
        setRoad((current) =>
          isStillAsked(current) ? { ...current, isSending: false, error: explain(failure) } : current,
        );
      }
    },
  };
}
