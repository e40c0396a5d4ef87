import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import { useWhen } from '#/core/components/useWhen';
import { CREATE_STATIONS_MODES, PERMISSION_TYPES } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, SCANNER_INIT } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { LostPinDrawing } from '#/features/stations/components/map/LostPinDrawing';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { AccessibleView } from '#/ui/layout/AccessibleView';
import { StepPage, WizardStep } from '#/ui/layout/WizardStep';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { WithPermissionService, type ServiceProps } from '#/ui/permissions/WithPermissionService';
import { DynamicModal } from '#/ui/sheet/DynamicModal';
import { H2, H3, P } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { selectCreateStationsInfo } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';
import { StationTypesActions } from '#/features/stations/stationTypesSlice';
import { FailurePopup } from '../components/FailurePopup';
import { Hint } from '../components/Hint';
import { KindCard } from '../components/KindCard';
import { RequestPermission } from '../components/RequestPermission';
import type { WizardParams } from '../wizardParams';
import { useKindCheck } from './useKindCheck';

const { stations, onboarding, newOnboardingFlow, createStations, commons } = messages.app;
const { noneFound } = messages.app.onboarding.locationsNearby;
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
  useWhen(locationGranted, goOn);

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
          <AccessibleView role="radiogroup" aria-label={text(createStations.Title)} style={styles.kinds}>
            {sorted.map((kind) => (
              <KindCard
                key={kind._id}
                kind={kind}
                isSelected={kind._id === selected?._id}
                isFaded={Boolean(selected) && kind._id !== selected?._id}
                onPress={() => !check.isLoading && setSelected(kind)}
              />
            ))}
          </AccessibleView>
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

const {
  STATIONS_REGISTER_STATION_ONBOARDING_PUBLIC_BS_ADD: ADD,
  STATIONS_REGISTER_STATION_ONBOARDING_PUBLIC_BS_ADD_LATER: LATER,
  STATIONS_REGISTER_STATION_ONBOARDING_PUBLIC_BS_DISMISS: DISMISS,
} = ANALYTICS_EVENTS;

type NoneFoundSheetProps = { isVisible: boolean; onClose: () => void; onAdd: () => void; onLater: () => void };

/** There is no public station near a new user. */
function NoneFoundSheet({ isVisible, onClose, onAdd, onLater }: NoneFoundSheetProps) {
  const text = useText();

  function answer(event: typeof ADD | typeof LATER | typeof DISMISS, next?: () => void) {
    if (!isVisible) return; // a button has answered
    onClose();
    void AnalyticsService.sendEvent(event);
    next?.();
  }

  return (
    <DynamicModal isVisible={isVisible} onClose={() => answer(DISMISS)}>
      <View style={styles.column}>
        <LostPinDrawing />
        <H3 style={styles.centred}>{text(noneFound.title)}</H3>
        <P style={styles.centred}>{text(noneFound.desc)}</P>
        <View style={styles.note}>
          <Hint icon="info" style={styles.hint}>
            {text(noneFound.note)}
          </Hint>
          <Button onPress={() => answer(ADD, onAdd)}>
            {text(messages.app.stations.createStation.registerNewStationButton)}
          </Button>
        </View>
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={() => answer(LATER, onLater)}>
          {text(noneFound.doItLater)}
        </Button>
      </View>
    </DynamicModal>
  );
}

const styles = StyleSheet.create({
  kinds: { gap: sizes.SPACING_S },
  column: { width: '100%', alignItems: 'center', gap: sizes.SPACING_S },
  centred: { textAlign: 'center' },
  note: {
    width: '100%',
    gap: sizes.SPACING_S,
    padding: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  hint: { padding: 0, borderWidth: 0 },
});
