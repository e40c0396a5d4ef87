import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import { CREATE_STATIONS_MODES, PERMISSION_TYPES } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, SCANNER_INIT } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { Button } from '#/ui/button/Button';
import { SpokenView } from '#/ui/layout/SpokenView';
import { StepPage, WizardStep } from '#/ui/layout/WizardStep';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { WithPermissionService, type ServiceProps } from '#/ui/permissions/WithPermissionService';
import { H2 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';
import { selectCreateStationsInfo } from '../../stations/stationSelectors';
import { StationActions } from '../../stations/stationSlice';
import { StationTypesActions } from '../../stations/stationTypesSlice';
import { FailurePopup } from '../components/FailurePopup';
import { KindCard } from '../components/KindCard';
import { NoneFoundSheet } from '../components/NoneFoundSheet';
import { RequestPermission } from '../components/RequestPermission';
import type { WizardParams } from '../wizardParams';
import { useKindCheck } from './useKindCheck';

const { stations, onboarding, newOnboardingFlow, createStations, commons } = messages.app;
const HEADER = { subtitle: stations.createStation.addStation, title: stations.createStation.typeOfStation };
const FIRST_HEADER = { subtitle: newOnboardingFlow.uk.title, title: onboarding.createStation.typeOfStation };

type Props = WizardParams & { locationGranted: boolean; requestLocationPermission: () => unknown };

function KindStep({ mode, locationGranted, requestLocationPermission }: Props) {
  const text = useText();
  const kinds = useSelect(selectCreateStationsInfo);
  const fetched = useFetched(StationActions.getStationsInfo);
  useFetched(StationTypesActions.getStationTypes);
  const [selected, setSelected] = useState<RegisterStationInfo>();
  const check = useKindCheck(mode);

  const goOn = () => selected && check.goOn(selected);
  const resume = useEffectEvent(goOn);
  useEffect(() => {
    if (locationGranted) resume();
  }, [locationGranted]);

  function addLater() {
    setSelected(undefined);
    navigateAnotherStackWithParams(SCANNER, SCANNER_INIT);
  }

  const sorted = [...(kinds ?? [])].sort((one, other) => (one.data.order ?? 0) - (other.data.order ?? 0));
  return (
    <WizardStep {...(mode === CREATE_STATIONS_MODES.DASHBOARD ? FIRST_HEADER : HEADER)} progress={0.2}>
      {locationGranted ? (
        <StepPage
          footer={
            <Button
              disabled={!selected}
              inProgress={check.isLoading}
              analyticsEvent={ANALYTICS_EVENTS.STATIONS_REGISTER_STATION_CHOOSE_TYPE}
              analyticsEventPayload={{ stationType: selected?.data.system_id, stationTypeId: selected?._id }}
              onPress={goOn}
            >
              {text(commons.navigation.continue)}
            </Button>
          }
        >
          <H2>{text(createStations.Title)}</H2>
          {!kinds && <ListPlaceholder {...fetched} />}
          <SpokenView role="radiogroup" aria-label={text(createStations.Title)} style={styles.kinds}>
            {sorted.map((kind) => (
              <KindCard
                key={kind._id}
                kind={kind}
                isSelected={kind._id === selected?._id}
                isFaded={Boolean(selected) && kind._id !== selected?._id}
                onPress={() => !check.isLoading && setSelected(kind)}
              />
            ))}
          </SpokenView>
        </StepPage>
      ) : (
        <RequestPermission permissionType={PERMISSION_TYPES.LOCATION} handleContinuePress={requestLocationPermission} />
      )}
      <FailurePopup failure={check.failure} onClose={check.closeFailure} />
      <NoneFoundSheet
        isVisible={check.isNoneFound}
        onClose={check.closeNoneFound}
        onAdd={check.addAllTheSame}
        onLater={addLater}
      />
    </WizardStep>
  );
}

/** The wizard's first step: which kind of station is it? */
export const VyRegisterStationKindOfStationNew: ComponentType<WizardParams> = WithPermissionService([
  LocationPermissionsService,
  ({ isGranted, request }: ServiceProps) => ({ locationGranted: isGranted(), requestLocationPermission: request }),
])(KindStep);

const styles = StyleSheet.create({ kinds: { gap: sizes.SPACING_S } });
