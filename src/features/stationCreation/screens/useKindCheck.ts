import { useState } from 'react';
import { useStore } from 'react-redux';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import type { RootState } from '#/app/reducers';
import { selectIsAIBasedBinCreation } from '#/core/appInfo/accessLevels';
import { CREATE_STATIONS_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { ONBOARDING_CREATE_STATIONS_NEARBY, SCANNER_CREATE_STATION_CONFIRM_LOCATION } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { NO_POSITION, ROUGH_POSITION } from '#/features/stations/noPositionTexts';
import { StationActions } from '#/features/stations/stationSlice';
import { StationsActions } from '#/features/stations/stationsSlice';
import { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';
import type { FailureTexts } from '../components/FailurePopup';
import { explainRefusal } from '../explainRefusal';
import { usePreciseFix } from '../usePreciseFix';
import { kindParams, type WizardParams } from '../wizardParams';

/** Finds out whether a station of a kind may stand where the user is, and leads on. */
export function useKindCheck(mode: string | undefined) {
  const text = useText();
  const store = useStore<RootState>();
  const getPreciseFix = usePreciseFix();
  const isABasedBinCreation = useSelect(selectIsAIBasedBinCreation);
  const askStatus = useRequest(StationActions.getStationsStatus);
  const findNearby = useRequest(StationsActions.getNearestStationForCreateStation);
  const [isLoading, setIsLoading] = useState(false);
  const [failure, setFailure] = useState<FailureTexts>();
  /** The way on from a place without a public station, while the user is asked about it. */
  const [noneFound, setNoneFound] = useState<WizardParams>();

  async function handOver(params: WizardParams) {
    const coords = (await getPreciseFix()) ?? params.coords;
    navigate(SCANNER_CREATE_STATION_CONFIRM_LOCATION, { ...params, coords });
  }

  async function lookAround(params: WizardParams) {
    const nearbyPublicStations = await findNearby.run({});
    if (nearbyPublicStations.length) navigate(ONBOARDING_CREATE_STATIONS_NEARBY, { ...params, nearbyPublicStations });
    else setNoneFound(params);
  }

  async function check(kind: RegisterStationInfo) {
    // What was typed for a station that was never finished belongs to no other.
    store.dispatch(StationActions.resetStateCreateStation());
    const coords = await getPreciseFix();
    if (!coords) {
      const [title, description] = coords === null ? ROUGH_POSITION : NO_POSITION;
      return setFailure({ title: text(title), description: text(description) });
    }
    const params = { ...kindParams(kind), coords, isFirstCheck: true, isABasedBinCreation, mode };
    if (mode === CREATE_STATIONS_MODES.DASHBOARD) return params.public ? lookAround(params) : handOver(params);
    await askStatus.run({ registerStationInfo_id: kind._id, coords: { lat: coords.latitude, lng: coords.longitude } });
    await handOver(params);
  }

  async function whileBusy(work: Promise<void>) {
    setIsLoading(true);
    await work.catch((rejection: unknown) => setFailure(explainRefusal(rejection, store.getState(), true)));
    setIsLoading(false);
  }

  return {
    isLoading,
    goOn: (kind: RegisterStationInfo) => void whileBusy(check(kind)),
    failure,
    closeFailure() {
      store.dispatch(StationActions.resetStationError());
      setFailure(undefined);
    },
    isNoneFound: Boolean(noneFound),
    closeNoneFound: () => setNoneFound(undefined),
    addAllTheSame: () => noneFound && void whileBusy(handOver(noneFound)),
  };
}
