import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import { readRefusal } from '#/api/rest/readRefusal';
import { selectIsAIBasedBinCreation } from '#/core/appInfo/accessLevels';
import { CREATE_STATIONS_MODES } from '#/core/constants';
import { isRecord } from '#/core/data/isRecord';
import { navigate } from '#/core/navigation/navigationService';
import { ONBOARDING_CREATE_STATIONS_NEARBY, SCANNER_CREATE_STATION_CONFIRM_LOCATION } from '#/core/routes';
import { useRequest } from '#/core/store/useRequest';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import type { MapPoint } from '#/platform/map/types';
import { NO_POSITION } from '../../stations/noPositionTexts';
import { StationActions } from '../../stations/stationSlice';
import { StationsActions } from '../../stations/stationsSlice';
import type { Failure } from '../components/FailurePopup';
import { getPreciseFix } from '../getPreciseFix';
import { kindParams, type WizardParams } from '../wizardParams';

const { tooCloseErrorTitle } = messages.app.stations.createStation.form;

/** Finds out whether a station of a kind may stand where the user is, and leads on. */
export function useKindCheck(mode: string | undefined) {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isABasedBinCreation = useSelect(selectIsAIBasedBinCreation);
  const askStatus = useRequest(StationActions.getStationsStatus);
  const findNearby = useRequest(StationsActions.getNearestStationForCreateStation);
  const [isLoading, setIsLoading] = useState(false);
  const [failure, setFailure] = useState<Failure>();
  /** The way on from a place without a public station, while the user is asked about it. */
  const [noneFound, setNoneFound] = useState<WizardParams>();

  async function isAllowed({ _id }: RegisterStationInfo, { latitude: lat, longitude: lng }: MapPoint) {
    try {
      const answer = await askStatus({ registerStationInfo_id: _id, coords: { lat, lng } });
      if (isRecord(answer) && answer.success) return true;
      setFailure({ title: text(tooCloseErrorTitle) });
    } catch (rejection) {
      const { isVerdict, title, text: explanation, message } = readRefusal(rejection);
      // A lost connection and a service in trouble have their own popups.
      if (title) setFailure({ title, description: explanation });
      else if (isVerdict) setFailure({ title: text(tooCloseErrorTitle), description: message });
    }
    return false;
  }

  async function handOver(params: WizardParams) {
    const coords = (await getPreciseFix()) ?? params.coords;
    if (navigation.isFocused()) navigate(SCANNER_CREATE_STATION_CONFIRM_LOCATION, { ...params, coords });
  }

  async function lookAround(params: WizardParams) {
    const nearbyPublicStations = await findNearby({}).catch(() => []);
    if (!navigation.isFocused()) return;
    if (nearbyPublicStations.length) navigate(ONBOARDING_CREATE_STATIONS_NEARBY, { ...params, nearbyPublicStations });
    else setNoneFound(params);
  }

  async function check(kind: RegisterStationInfo) {
    const coords = await getPreciseFix();
    if (!navigation.isFocused()) return;
    if (!coords) return setFailure({ title: text(NO_POSITION[0]), description: text(NO_POSITION[1]) });
    const params = { ...kindParams(kind), coords, isFirstCheck: true, isABasedBinCreation, mode };
    if (mode === CREATE_STATIONS_MODES.DASHBOARD) return params.public ? lookAround(params) : handOver(params);
    if (await isAllowed(kind, coords)) await handOver(params);
  }

  function whileBusy(work: Promise<void>) {
    setIsLoading(true);
    void work.finally(() => setIsLoading(false));
  }

  return {
    isLoading,
    goOn: (kind: RegisterStationInfo) => whileBusy(check(kind)),
    failure,
    closeFailure() {
      dispatch(StationActions.resetStationError());
      setFailure(undefined);
    },
    isNoneFound: Boolean(noneFound),
    closeNoneFound: () => setNoneFound(undefined),
    addAllTheSame: () => noneFound && whileBusy(handOver(noneFound)),
  };
}
