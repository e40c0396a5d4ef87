import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import { selectMaxDistanceForCreateStation } from '#/core/appInfo/appInfoSelectors';
import { STATION_FORM_MODES } from '#/core/constants';
import { navigatePush } from '#/core/navigation/navigationService';
import {
  SCANNER_CREATE_STATION_CONFIRM_LOCATION,
  SCANNER_CREATE_STATION_SELECT_MATERIALS,
  SCANNER_STATION_FORM,
} from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { isBeyond } from '#/features/stations/components/position/isBeyond';
import { selectStationsInfo, selectTempStation } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';
import type { MapPoint } from '#/platform/map/types';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { CapturedPhoto } from '#/ui/photo/useCapture';
import { getBinFromPredictedLabel } from '../../photoVerdict';
import { usePreciseFix } from '../../usePreciseFix';
import { kindParams, type WizardParams } from '../../wizardParams';
import { preparePhoto } from './preparePhoto';
import { usePhotoJudge } from './usePhotoJudge';

export const PhotoModalTypes = {
  NoResult: 'NO_RESULT',
  FromHelp: 'FROM_HELP',
  WrongType: 'WRONG_TYPE',
  WrongPosition: 'WRONG_POSITION',
} as const;
const { NoResult, FromHelp, WrongType, WrongPosition } = PhotoModalTypes;

export type PhotoAdvice =
  | { type: typeof NoResult | typeof FromHelp }
  | { type: typeof WrongType; detected: RegisterStationInfo }
  /** Null and undefined as `usePreciseFix` gives them. */
  | { type: typeof WrongPosition; coordsUser: MapPoint | null | undefined };

type NextStep =
  | typeof SCANNER_CREATE_STATION_CONFIRM_LOCATION
  | typeof SCANNER_CREATE_STATION_SELECT_MATERIALS
  | typeof SCANNER_STATION_FORM;

/** From the shutter to the next step, or to the sheet that says what is wrong. */
export function usePhotoStep(params: WizardParams) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const judge = usePhotoJudge(params);
  const getPreciseFix = usePreciseFix();
  const kinds = useSelect(selectStationsInfo);
  const maxDistance = useSelect(selectMaxDistanceForCreateStation);
  const { coords: saved } = useSelect(selectTempStation);
  const photo = useRef<WizardParams['img']>(undefined);
  const [inProgress, setInProgress] = useState(false);
  const [advice, setAdvice] = useState<PhotoAdvice>({ type: FromHelp });
  const [isAdviceOpen, setIsAdviceOpen] = useState(false);

  // From the form the parameters bring the last photo's place, and retakes would drift away with it.
  const confirmed = params.coords && (saved ?? params.coords);

  function advise(next: PhotoAdvice) {
    setAdvice(next);
    setIsAdviceOpen(true);
  }

  function open(route: NextStep, own: WizardParams) {
    setIsAdviceOpen(false);
    const taken = { img: photo.current, mlResult: judge.mlResult(), formMode: STATION_FORM_MODES.CREATE };
    if (navigation.isFocused()) navigatePush(route, { ...params, ...taken, ...own });
  }

  async function checkPositionAndNavigateToForm() {
    const coords = await getPreciseFix();
    // Without a confirmed place, what is saved is that of an earlier station.
    if (coords && !(confirmed && saved)) dispatch(StationActions.saveStateCreateStation({ coords }));
    if (coords && !(confirmed && isBeyond(maxDistance, confirmed, coords)))
      return open(SCANNER_STATION_FORM, { coords });
    judge.sendErrorEvent('wrongPosition');
    advise({ type: WrongPosition, coordsUser: coords });
  }

  async function check({ img: taken }: CapturedPhoto) {
    const img = await preparePhoto(taken);
    photo.current = img;
    if (params.isABasedBinCreation) {
      const found = await judge.checkGetMaterialPrediction(img);
      return found ? open(SCANNER_CREATE_STATION_SELECT_MATERIALS, found) : advise({ type: NoResult });
    }
    const outcome = await judge.checkMLResult(img);
    if (outcome === 'accepted') return checkPositionAndNavigateToForm();
    const detected = outcome !== 'noResult' && getBinFromPredictedLabel(kinds, outcome.otherLabel);
    advise(detected ? { type: WrongType, detected } : { type: NoResult });
  }

  async function whileBusy(work: Promise<void>) {
    setInProgress(true);
    // It fails for a user who has left.
    await work.catch(() => undefined);
    judge.end();
    setInProgress(false);
  }

  return {
    inProgress,
    phase: judge.phase,
    advice,
    isAdviceOpen: isAdviceOpen && !judge.phase,
    closeAdvice: () => setIsAdviceOpen(false),
    takePhoto: (taken: CapturedPhoto) => whileBusy(check(taken)),
    openHelpGuides() {
      advise({ type: FromHelp });
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_STATIONS_HELP_BUTTON);
    },
    keepMyChoice() {
      setIsAdviceOpen(false);
      void whileBusy(checkPositionAndNavigateToForm());
    },
    changeBinType: (kind: RegisterStationInfo) =>
      open(SCANNER_CREATE_STATION_SELECT_MATERIALS, {
        ...kindParams(kind),
        binTypeAddTitle: params.binTypeAddTitle,
        changedTypeByMl: { name: kind.data.name, icon: kind.data.station_icon?.source },
        guideImg: params.photoGuideLine,
        isFirstCheck: false,
      }),
    changeLocation: (coordsUser: MapPoint | null | undefined) =>
      open(SCANNER_CREATE_STATION_CONFIRM_LOCATION, { coords: coordsUser ?? confirmed, isFirstCheck: false }),
  };
}
