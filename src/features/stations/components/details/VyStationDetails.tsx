import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { STATION_STATUSES } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, STATION_REPORT } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectId } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { MapPoint } from '#/platform/map/types';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { Grabber } from '#/ui/sheet/Grabber';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { ownsStation } from '../../ownsStation';
import { takesPackage } from '../../sortRecyclingBagItemsByMaterial';
import { selectStationsInfo } from '../../stationSelectors';
import { StationPhoto } from '../StationPhoto';
import { describeKind } from './describeKind';
import { footerButtons } from './footerButtons';
import { MapAttribution } from './MapAttribution';
import { showDirections } from './showDirections';
import { StationFacts } from './StationFacts';
import { StationMaterials } from './StationMaterials';
import { StationStatistics } from './StationStatistics';
import { UpdatePhotoButton } from './UpdatePhotoButton';
import { useDeletion } from './useDeletion';
import { useEditStation } from './useEditStation';

const { details, stationDetails } = messages.app.stations;
const { PRIMARY, SECONDARY, DESTRUCTIVE } = BUTTON_VARIANTS;

type SheetProps = {
  isVisible: boolean;
  onClose: () => void;
  /** Also called when the user has closed the sheet before the answer. */
  onDeleted: (stationId: string) => void;
  recyclingBag: ScanRecord[];
  isBagEmpty: boolean;
  locationGranted: boolean;
  /** Undefined until their place is known, null when the phone can't tell. */
  user?: MapPoint | null;
  startRecycling: (station: Station) => void;
  isDroppingOff?: boolean;
};

type Props = SheetProps & { stationId: string; stations: Station[] };

/** Shows a station as it was when it was opened, whatever the map fetches meanwhile. */
export function VyStationDetails({ stationId, stations, ...sheet }: Props) {
  const listed = stations.find(({ id }) => id === stationId);
  const [station, setStation] = useState(listed);
  if (listed && station?.id !== stationId) setStation(listed);
  return (
    station?.id === stationId && (
      <StationSheet key={stationId} {...sheet} station={station} isListed={Boolean(listed)} />
    )
  );
}

type StationSheetProps = SheetProps & {
  station: Station;
  /** The map still knows the station. */
  isListed: boolean;
};

/** What follows when the sheet is gone. */
type Leaving = { next?: () => unknown };

function StationSheet({
  station,
  isListed,
  isVisible,
  onClose,
  onDeleted,
  recyclingBag,
  isBagEmpty,
  locationGranted,
  user,
  startRecycling,
  isDroppingOff,
}: StationSheetProps) {
  const text = useText();
  const userId = useSelect(selectId);
  const kind = describeKind(station, useSelect(selectStationsInfo));
  const [leaving, leave] = useState<Leaving>();
  const { isDeleting, askToDelete } = useDeletion(station.id, () => {
    onDeleted(station.id);
    leave({});
  });
  const editStation = useEditStation(station);

  const { id, name, status, scanDistance } = station;
  const distance = user && geodesicDistance(user, station);
  const isOwn = ownsStation(userId, station);
  const isDeletable = isOwn && !station.isPublic;
  const isUseful = recyclingBag.some((item) => takesPackage(station, item));
  const isRejected = status === STATION_STATUSES.PENDING_CUSTOMER;
  const can = footerButtons({ distance, scanDistance, locationGranted, isBagEmpty, isUseful, isRejected, isDeletable });
  const report = () => navigateAnotherStackWithParams(SCANNER, STATION_REPORT, { stationId: id });

  return (
    <BottomModalWithContainer
      isVisible={isVisible && !leaving}
      onClose={() => {
        onClose();
        leaving?.next?.();
      }}
      accessibilityLabel={name || station.address}
      handleComponent={() => (
        <View style={styles.handle}>
          <Grabber onPress={() => leave({})} style={styles.dragBar} />
        </View>
      )}
      styleContainer={styles.card}
      renderBottomComponent={() => (
        <View style={styles.footer}>
          <Button
            isVisible={can.directions}
            testId="button-directions"
            variant={locationGranted ? PRIMARY : SECONDARY}
            onPress={() => showDirections(user, station).catch(() => undefined)}
          >
            {text(details.directions)}
          </Button>
          <Button
            isVisible={can.dropOff}
            testId="button-start-recycling"
            analyticsEvent={ANALYTICS_EVENTS.SCANNER_CLICK_RECYCLE_PRODUCTS}
            analyticsEventPayload={{ origin: 'stationDetails', buttonState: 'enabled' }}
            inProgress={isDroppingOff}
            onPress={() => leave({ next: () => startRecycling(station) })}
          >
            {text(stationDetails.recycleHere)}
          </Button>
          <Button isVisible={can.backToMap} testId="button-back-to-map" onPress={() => leave({})}>
            {text(stationDetails.backToMap)}
          </Button>
          <Button
            isVisible={can.report}
            testId="button-report"
            variant={SECONDARY}
            onPress={() => leave({ next: report })}
          >
            {text(stationDetails.reportAProblem)}
          </Button>
          <Button isVisible={can.delete} variant={DESTRUCTIVE} inProgress={isDeleting} onPress={askToDelete}>
            {text(details.delete)}
          </Button>
          {station.source === 'OPENSTREET' && <MapAttribution />}
        </View>
      )}
    >
      <View style={styles.band}>
        <StationPhoto image={station.image} />
      </View>
      <View style={styles.content}>
        <StationFacts station={station} kind={kind} distance={distance} />
        <StationMaterials typeIds={station.type_id} kind={kind} isUseless={!isBagEmpty && !isUseful} />
        {isOwn && isRejected && (
          <UpdatePhotoButton isPossible={isListed} onPress={() => leave({ next: editStation })} />
        )}
        <Border style={styles.rule} />
        <StationStatistics statistics={station.statistics} />
      </View>
    </BottomModalWithContainer>
  );
}

const BAND = colors.BACKGROUND_CONFIRM_LIGHT;
const BAND_HEIGHT = 140;
const HANDLE_HEIGHT = 24;

const styles = StyleSheet.create({
  /** The upper end of the photo's band, which stays while the rest scrolls. */
  handle: {
    height: HANDLE_HEIGHT,
    ...centred,
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: BAND,
  },
  dragBar: { width: 32, height: 4, borderRadius: 2, backgroundColor: colors.BACKGROUND_WHITE },
  card: { padding: 0, paddingBottom: 0, borderRadius: 0 },
  band: { width: '100%', height: BAND_HEIGHT - HANDLE_HEIGHT, alignItems: 'center', backgroundColor: BAND },
  content: { width: '100%', alignItems: 'center', gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  rule: { flex: 0 },
  footer: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XS },
});
