import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { Station } from '#/api/records/station';
import { readRefusal } from '#/api/rest/readRefusal';
import { offlineRefusal } from '#/api/rest/Refusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import { selectId } from '#/core/user/userSelectors';
import { selectTargetPackagesListForRecycle } from '#/features/household/householdSelectors';
import { selectConfirmScanInProgress } from '#/features/scanner/scannerSelectors';
import messages, { useText } from '#/i18n/messages';
import type { MapPoint } from '#/platform/map/types';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';
import { useRequest } from '#/ui/useRequest';
import { dropOffReach } from '../../dropOffReach';
import { explainNoPosition } from '../../noPositionTexts';
import { selectStationById, selectStationsForScan } from '../../stationsSelectors';
import { StationsActions, type NearestStationResult } from '../../stationsSlice';
import { evaluateStation, SEARCH_STATES, type Outcome } from './evaluateStation';

const { check, form } = messages.app;

/** What a search has come to. */
type Finding = {
  outcome: Outcome;
  userPlace?: MapPoint;
  /** The one that the search was for, if the user had chosen one. */
  chosenStation?: Station;
};

type Search = {
  isSearching: boolean;
  /** Of the last search. */
  finding?: Finding;
  /** The finding waits for the user. */
  isOpen: boolean;
};

const IDLE: Search = { isSearching: false, isOpen: false };

const placeOf = ({ userCoordinates: { latitude, longitude } }: NearestStationResult): MapPoint | undefined =>
  latitude && longitude ? { latitude, longitude } : undefined;

/** The station to judge: the chosen one if the user is in its reach, and without a choice the nearest that was found. */
function stationToJudge(state: RootState, result: NearestStationResult, chosen?: Station) {
  if (chosen) {
    // The map may have known it for long.
    const station = selectStationById(chosen.id)(state) ?? chosen;
    const user = result.outcome === 'roughPosition' ? undefined : placeOf(result);
    return user && geodesicDistance(user, station) <= dropOffReach(station) ? station : null;
  }
  const isBagFilled = selectTargetPackagesListForRecycle()(state).length > 0;
  /** The user stands there, but it takes nothing of the bag. */
  const useless = result.outcome === 'noneFound' && isBagFilled ? selectStationsForScan()(state)[0] : undefined;
  return result.foundStation ?? useless ?? null;
}

/** Looks for a station that the chosen packages can be dropped off at, and holds the finding until the user has answered. */
export function useStationSearch() {
  const { dispatch, getState } = useStore<RootState>();
  const text = useText();
  const [{ isSearching, finding, isOpen }, setSearch] = useState(IDLE);
  const { send } = useRequest(StationsActions.getNearestStation);
  const lastTurn = useRef(0);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);

  /** The finding stays to be seen while its sheet closes. */
  const close = () => setSearch((current) => ({ ...current, ...IDLE }));

  function giveUp(reason: unknown) {
    close();
    if (!isGone.current) tellRefusal(dispatch)(reason);
  }

  function fail(failure: unknown) {
    const { isCancelled, message } = readRefusal(failure);
    if (isCancelled) return close();
    const title = failure instanceof Error ? failure.message : String(failure);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.ERROR, { type: 'station_searching_error', title });
    giveUp(message || text(form.error.unknown));
  }

  /** What has kept a search from knowing whether there is a station. */
  function explainEnd(end: NearestStationResult['outcome']) {
    if (end === 'noPosition' || end === 'roughPosition') return explainNoPosition(text, end === 'roughPosition');
    if (end !== 'noAnswer') return;
    const isOnline = selectIsOnline()(getState());
    return isOnline ? text(form.error.unknown) : offlineRefusal(check.internetConnection.stations).answer;
  }

  /** Aims at the station that is given. */
  async function search(chosen?: Station) {
    // Whoever asks again while the packages are on their way sees their drop-off again.
    if (selectConfirmScanInProgress()(getState()))
      return setSearch((current) => ({ ...current, isOpen: Boolean(current.finding) }));

    setSearch({ ...IDLE, isSearching: true });
    const turn = ++lastTurn.current;
    const answer = await send(undefined, (failure) => {
      if (turn === lastTurn.current) fail(failure); // else a newer search has taken over
      return true;
    });
    if (!answer) return;

    const { result } = answer;
    const station = stationToJudge(getState(), result, chosen);
    const packages = selectTargetPackagesListForRecycle()(getState());
    const outcome = evaluateStation(station, packages, selectId()(getState()));
    const obstacle = !station && explainEnd(result.outcome);
    if (obstacle) giveUp(obstacle);
    // The map tells that the bag is empty.
    else if (!packages.length) close();
    else
      setSearch({
        isSearching: false,
        finding: { outcome, userPlace: placeOf(result), chosenStation: chosen },
        isOpen: true,
      });
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.SCANS_SEARCH_STATION, {
      state: SEARCH_STATES[outcome.state],
      ...station,
      nearestStation: result.nearestStations,
      userCoordinates: result.userCoordinates,
    });
  }

  return { isSearching, finding, isOpen, search, close };
}
