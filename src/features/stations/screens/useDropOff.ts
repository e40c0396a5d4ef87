import type { Action } from '@reduxjs/toolkit';
import { useEffect, useRef } from 'react';
import { useDispatch, useStore } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import type { RootState } from '#/app/reducers';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { SCANNER, SCANNER_RECEIPT, STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { selectTargetPackagesListForRecycle } from '#/features/household/householdSelectors';
import {
  selectConfirmScanInProgress,
  selectRecycleStationInfo,
  selectRecyclingBag,
  selectSupportedMaterialScans,
} from '#/features/scanner/scannerSelectors';
import { useDropOffRequest } from '#/features/scanner/useDropOffRequest';
import messages, { useText } from '#/i18n/messages';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';
import { isRough } from '#/services/geolocation/isRough';
import { useRefusal } from '#/ui/useRefusal';
import { useStationSearch } from '../components/search/useStationSearch';
import { StationsActions } from '../stationsSlice';

/** Who has gone farther since a search is elsewhere, in metres. */
const LONGEST_STEP = 100;

/** Keeps a flag of the store raised while something is the case on this screen. */
function useFlagWhile(isCase: boolean, setFlag: (value: boolean) => Action) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!isCase) return;
    dispatch(setFlag(true));
    return () => void dispatch(setFlag(false));
  }, [dispatch, isCase, setFlag]);
}

/** What has become of the packages that were chosen for the drop-off. */
function useChosenPackages() {
  const chosen = useSelect(selectTargetPackagesListForRecycle);
  const bag = useSelect(selectRecyclingBag);
  const arrived = useSelect(selectSupportedMaterialScans);
  const isChosen = ({ id }: { id: string }) => chosen.some((one) => one.id === id);
  return { haveArrived: Boolean(arrived?.some(isChosen)), areInBag: bag.some(isChosen) };
}

/** The road from the chosen packages to their receipt: finds a station, and drops them off when the user agrees. */
export function useDropOff() {
  const { dispatch, getState } = useStore<RootState>();
  const text = useText();
  const notify = tellRefusal(dispatch);

  const { isSearching, finding, isOpen, search: findStation, close } = useStationSearch();
  const { outcome, userPlace, chosenStation } = finding ?? {};
  const isMapCovered = isSearching || (isOpen && outcome?.state !== 'NOT_FOUND');
  useFlagWhile(isMapCovered, StationsActions.setNotActiveMarkers);
  useFlagWhile(isOpen && outcome?.state === 'FOUND', StationsActions.setRecyclingModalVisible);

  const { run: send } = useDropOffRequest();
  const isSending = useSelect(selectConfirmScanInProgress);
  const { refusal, isInDoubt, showRefusal, forget } = useRefusal();
  const explain = ({ message }: { message: string }) => message || text(messages.app.form.error.unknown);
  /** As `isOpen`, for an answer that comes later. */
  const isAsking = useRef(false);
  useEffect(() => void (isAsking.current = isOpen), [isOpen]);

  function reset() {
    forget();
    close();
  }

  function search(station?: Station) {
    forget();
    return findStation(station);
  }

  function hasWalkedOn() {
    const coords = selectCoordinates()(getState());
    const { latitude, longitude } = coords;
    if (!userPlace || !latitude || !longitude || isRough({ coords })) return false;
    return geodesicDistance(userPlace, { latitude, longitude }) > LONGEST_STEP;
  }

  function showReceipt(station: Station, scans: ScanRecord[]) {
    reset();
    navigateAnotherStackWithParams(SCANNER, SCANNER_RECEIPT, { station, scans });
  }

  /** Leaves at the station what it takes. Whoever has closed the question meanwhile still learns how it ends. */
  async function dropOff(station: Station) {
    if (selectConfirmScanInProgress()(getState())) return;
    if (hasWalkedOn()) return search(chosenStation);
    forget();
    const location = userPlace ? { coords: { lat: userPlace.latitude, lng: userPlace.longitude } } : null;
    try {
      const { supportedMaterialScans } = await send({ noCodeNeeded: true, location, stationToRecycle: station });
      showReceipt(station, supportedMaterialScans);
    } catch (failure) {
      const reading = readRefusal(failure);
      if (reading.isCancelled) return reset();
      if (isAsking.current) showRefusal(failure);
      else notify(explain(reading));
    }
  }

  const { haveArrived, areInBag } = useChosenPackages();
  // The bag has told that they have arrived without an answer. Who has left the map hears of it by a notice.
  useAfter(isOpen && !isSending && haveArrived, 0, () => {
    const state = getState();
    if (selectActiveRouteName()() !== STATIONS) reset();
    else showReceipt(selectRecycleStationInfo()(state)!, selectSupportedMaterialScans()(state)!);
  });

  // Somebody else has dropped them off: the bag that is fetched after a refusal holds none of them.
  const isRefused = isOpen && refusal !== undefined && !isInDoubt;
  useAfter(isRefused && !haveArrived && !areInBag, 0, () => {
    reset();
    notify(text(messages.app.stationSearch.droppedOff));
  });

  return {
    isSearching,
    /** What the last search has come to. */
    outcome,
    /** The outcome waits for the user. */
    isOpen,
    isMapCovered,
    isSending,
    /** They are on their way since an earlier visit, and there is no question to show again. */
    isDroppingOff: isSending && !outcome,
    /** Why the packages didn't arrive. */
    error: refusal && explain(refusal),
    search,
    dropOff,
    reset,
  };
}
