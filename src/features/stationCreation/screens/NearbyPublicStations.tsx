import { useState } from 'react';
import { useStore } from 'react-redux';
import type { Station } from '#/api/records/station';
import type { RootState } from '#/app/reducers';
import { navigate } from '#/core/navigation/navigationService';
import {
  SCANNER_CREATE_STATION_CONFIRM_LOCATION,
  SCANNER_CREATE_STATION_KIND_OF_STATION_NEW,
  SCANNER_INIT,
} from '#/core/routes';
import { StationSummary } from '#/features/stations/components/cards/StationSummary';
import { StationActions } from '#/features/stations/stationSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { H2, P } from '#/ui/text/Text';
import { StepPage, WizardStep } from '#/ui/layout/WizardStep';
import { useRequest } from '#/ui/useRequest';
import { FailurePopup, type FailureTexts } from '../components/FailurePopup';
import { explainRefusal } from '../explainRefusal';
import { subtitleOf, type WizardParams } from '../wizardParams';

const { onboarding, stationSubmitted } = messages.app;
const { found } = onboarding.locationsNearby;

type Props = WizardParams & { nearbyPublicStations?: Station[] };

/** A new user wants to add a public station where there are some already. */
export function NearbyPublicStations({ nearbyPublicStations = [], ...params }: Props) {
  const text = useText();
  const next = params.stationTypeId
    ? SCANNER_CREATE_STATION_CONFIRM_LOCATION
    : SCANNER_CREATE_STATION_KIND_OF_STATION_NEW;

  const store = useStore<RootState>();
  const askStatus = useRequest(StationActions.getStationsStatus);
  const [failure, setFailure] = useState<FailureTexts>();

  /** The service may refuse one so near, and would do so after the photo. */
  async function addAnother() {
    const { stationTypeId, coords } = params;
    try {
      if (stationTypeId && coords) {
        const { latitude: lat, longitude: lng } = coords;
        await askStatus.run({ registerStationInfo_id: stationTypeId, coords: { lat, lng } });
      }
      navigate(next, params);
    } catch (rejection) {
      setFailure(explainRefusal(rejection, store.getState(), true));
    }
  }

  return (
    <WizardStep subtitle={subtitleOf(params)} title={onboarding.createStation.typeOfStation} progress={0.2}>
      <StepPage
        footer={
          <>
            <Button onPress={() => navigate(SCANNER_INIT)}>{text(stationSubmitted.buttons.goScanner)}</Button>
            <Button
              variant={BUTTON_VARIANTS.SECONDARY}
              inProgress={askStatus.isRunning}
              onPress={() => void addAnother()}
            >
              {text(found.addAnother)}
            </Button>
          </>
        }
      >
        <H2>{text(found.title)}</H2>
        <P>{text(found.desc)}</P>
        {nearbyPublicStations.map((station) => (
          <StationSummary key={station.id} station={station} distance={station.distance ?? 0} />
        ))}
      </StepPage>
      <FailurePopup
        failure={failure}
        onClose={() => {
          store.dispatch(StationActions.resetStationError());
          setFailure(undefined);
        }}
      />
    </WizardStep>
  );
}
