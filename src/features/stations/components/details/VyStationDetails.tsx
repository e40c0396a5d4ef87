import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import type { Station } from '#/api/records/station';
import { selectIsOnline } from '#/core/app/appSelectors';
import { STATION_STATUSES } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, STATION_REPORT } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectId } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Border } from '#/ui/layout/Border';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { colors, sizes } from '#/ui/theme/theme';
import { getUserLocation } from '../../../scanner/getUserLocation';
import { takesPackage } from '../../sortRecyclingBagItemsByMaterial';
import { selectStationsInfo } from '../../stationSelectors';
import { StationActions } from '../../stationSlice';
import { StationPhoto } from '../StationPhoto';
import { describeKind } from './describeKind';
import { footerButtons } from './footerButtons';
import { MapDataSource } from './MapDataSource';
import { showDirections } from './showDirections';
import { StationFacts } from './StationFacts';
import { StationMaterials } from './StationMaterials';
import { StationStatistics } from './StationStatistics';
import { UpdatePhoto } from './UpdatePhoto';
import { useUserPlace } from './useUserPlace';

const { details, stationDetails } = messages.app.stations;
const { navigation } = messages.app.commons;

type SheetProps = {
  isVisible: boolean;
  /** With true after the station was deleted. */
  onClose: (isDeleted?: boolean) => void;
  recyclingBag: ScanRecord[];
  isBagEmpty: boolean;
  locationGranted: boolean;
  refreshStations: () => Promise<void>;
  startRecycling: () => void;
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

/** What follows when the sheet is gone. */
type Leaving = { isDeleted?: boolean; next?: () => unknown };

function StationSheet({
  station,
  isListed,
  isVisible,
  onClose,
  recyclingBag,
  isBagEmpty,
  locationGranted,
  refreshStations,
  startRecycling,
}: SheetProps & { station: Station; isListed: boolean }) {
  const dispatch = useDispatch();
  const text = useText();
  const userId = useSelect(selectId);
  const isOnline = useSelect(selectIsOnline);
  const kind = describeKind(station, useSelect(selectStationsInfo));
  const user = useUserPlace(locationGranted);
  const [leaving, leave] = useState<Leaving>();
  const [isDeleting, setIsDeleting] = useState(false);

  const { id, name, image, status, owner, latitude, longitude, scanDistance } = station;
  const distance = user && geodesicDistance(user, station);
  const isDeletable = Boolean(owner && userId) && String(owner) === String(userId) && !station.isPublic;
  const isUseful = recyclingBag.some((item) => takesPackage(station, item));
  const can = footerButtons({ distance, scanDistance, locationGranted, isBagEmpty, isUseful, isDeletable });

  function deleteStation() {
    setIsDeleting(true);
    const onDeleted = () => leave({ isDeleted: true, next: refreshStations });
    const onFailed = () => {
      setIsDeleting(false);
      if (isOnline) alert('', text(messages.app.form.error.unknown), [{ text: text(navigation.yes) }]);
    };
    dispatch(StationActions.deleteStation({ id }, onDeleted, onFailed));
  }

  const askToDelete = () =>
    alert('', text(details.deleteQuestion), [
      { text: text(navigation.yes), onPress: deleteStation },
      { text: text(navigation.cancel), style: 'cancel' },
    ]);

  async function updatePhoto() {
    const fix = await getUserLocation().catch(() => undefined);
    if (!fix) return;
    const { address, source, type_id, kind_of_recycling } = station;
    const place = { coords: { latitude, longitude }, address };
    const temp = { id, name, image: { uri: image }, source, type_id, kind_of_recycling, ...place };
    const coordsUser = { latitude: fix.coords.latitude, longitude: fix.coords.longitude };
    dispatch(StationActions.editStationSaveTemp({ temp, coordsUser }));
  }

  return (
    <BottomModalWithContainer
      isVisible={isVisible && !leaving}
      onClose={() => {
        onClose(leaving?.isDeleted);
        leaving?.next?.();
      }}
      accessibilityLabel={name}
      handleComponent={Handle}
      styleContainer={styles.card}
      renderBottomComponent={() => (
        <View style={styles.footer}>
          {can.directions && (
            <Button
              testId="button-directions"
              variant={locationGranted ? BUTTON_VARIANTS.PRIMARY : BUTTON_VARIANTS.SECONDARY}
              onPress={() => showDirections(user, station).catch(() => undefined)}
            >
              {text(details.directions)}
            </Button>
          )}
          {can.dropOff && (
            <Button
              testId="button-start-recycling"
              analyticsEvent={ANALYTICS_EVENTS.SCANNER_CLICK_RECYCLE_PRODUCTS}
              analyticsEventPayload={{ origin: 'stationDetails', buttonState: 'enabled' }}
              onPress={() => leave({ next: startRecycling })}
            >
              {text(stationDetails.recycleHere)}
            </Button>
          )}
          {can.backToMap && (
            <Button testId="button-back-to-map" onPress={() => leave({})}>
              {text(stationDetails.backToMap)}
            </Button>
          )}
          {can.report && (
            <Button
              testId="button-report"
              variant={BUTTON_VARIANTS.SECONDARY}
              onPress={() =>
                leave({ next: () => navigateAnotherStackWithParams(SCANNER, STATION_REPORT, { stationId: id }) })
              }
            >
              {text(stationDetails.reportAProblem)}
            </Button>
          )}
          {can.delete && (
            <Button variant={BUTTON_VARIANTS.DESTRUCTIVE} inProgress={isDeleting} onPress={askToDelete}>
              {text(details.delete)}
            </Button>
          )}
          {station.source === 'OPENSTREET' && <MapDataSource />}
        </View>
      )}
    >
      <View style={styles.band}>
        <StationPhoto image={image} />
      </View>
      <View style={styles.content}>
        <StationFacts station={station} kind={kind} distance={distance} />
        <Border style={styles.rule} />
        <StationMaterials typeIds={station.type_id} kind={kind} isUseless={!isBagEmpty && !isUseful} />
        {isDeletable && status === STATION_STATUSES.PENDING_CUSTOMER && (
          <UpdatePhoto isPossible={isListed} onPress={() => leave({ next: updatePhoto })} />
        )}
        <Border style={styles.rule} />
        <StationStatistics statistics={station.statistics} />
      </View>
    </BottomModalWithContainer>
  );
}

/** Goes on in the photo's band. */
const Handle = () => (
  <View style={styles.handle}>
    <View style={styles.dragBar} />
  </View>
);

const HANDLE_HEIGHT = 24;
const BAND_HEIGHT = 140;

const styles = StyleSheet.create({
  handle: {
    height: HANDLE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: sizes.RADIUS_L,
    borderTopRightRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  dragBar: { width: 32, height: 4, borderRadius: 2, backgroundColor: colors.BACKGROUND_WHITE },
  card: { padding: 0, paddingBottom: 0, borderRadius: 0 },
  band: {
    width: '100%',
    height: BAND_HEIGHT - HANDLE_HEIGHT,
    alignItems: 'center',
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  content: { width: '100%', alignItems: 'center', gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  rule: { flex: 0 },
  footer: { gap: sizes.SPACING_XS, paddingHorizontal: sizes.SPACING_BASE, paddingVertical: sizes.SPACING_XS },
});
