import { useRef, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Station } from '#/api/records/station';
import { selectIsShowCreateStationOnMap } from '#/core/appInfo/accessLevels';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import messages, { useText } from '#/i18n/messages';
import type { MapHandle } from '#/platform/map/types';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { InProgress } from '#/ui/InProgress';
import { WithPermissionService, type ServiceProps } from '#/ui/permissions/WithPermissionService';
import {
  selectIsUpdatePositionOnMap,
  selectStationDetailsTargetId,
  selectStationTypesIds,
} from '../../stationsSelectors';
import { StationsActions } from '../../stationsSlice';
import { SelectRecyclingGroupModal } from '../bagChoice/SelectRecyclingGroupModal';
import { VyStationDetails } from '../details/VyStationDetails';
import { MyStations } from '../myStations/MyStations';
import { RoundBadge } from '../RoundBadge';
import { LocationPermissionsModal } from './LocationPermissionsModal';
import { MapCallToAction } from './MapCallToAction';
import { MapFilterSheet } from './MapFilterSheet';
import { MapWithMarkers } from './MapWithMarkers';
import { mapStyles } from './mapStyles';
import { MyStationButton } from './MyStationButton';
import { StationMapControls } from './StationMapControls';
import { useBagChoice } from './useBagChoice';
import { useLocationRequest, type LocationGate } from './useLocationRequest';
import { useMapPlace } from './useMapPlace';
import { useMapRefresh } from './useMapRefresh';
import { useOpenMarker } from './useOpenMarker';
import { openStationWizard, useOwnStations } from './useOwnStations';
import { useStationFinder } from './useStationFinder';
import { useUsefulStations } from './useUsefulStations';

export type StationMapProps = {
  navigation: { setParams: (params: { startRecycleFromScanner: boolean }) => void };
  /** A search covers the map. */
  clean: boolean;
  isSearch: boolean;
  /** Packages are on their way, so that no other drop-off can begin. */
  isDroppingOff: boolean;
  /** The station that the search has found. */
  nearestStationId?: string;
  /** A sheet covers the lower part of the map. */
  isMapCenter: boolean;
  /** Looks for a station to drop the packages off at, or aims at the one given. */
  startRecycling: (station?: Station) => void;
  startRecycleFromScanner: boolean;
  onPressInfoButton: () => void;
};

function StationMapView({
  navigation,
  clean,
  isSearch,
  isDroppingOff,
  nearestStationId,
  isMapCenter,
  startRecycling,
  startRecycleFromScanner,
  onPressInfoButton,
  ...gate
}: StationMapProps & LocationGate) {
  const { locationGranted } = gate;
  const dispatch = useDispatch();
  const text = useText();
  const recyclingBag = useSelect(selectRecyclingBag);
  const stationTypesIds = useSelect(selectStationTypesIds);
  const detailsId = useSelect(selectStationDetailsTargetId);
  const isShowCreateStationOnMap = useSelect(selectIsShowCreateStationOnMap);

  const mapRef = useRef<MapHandle>(null);
  const finder = useStationFinder();
  const place = useMapPlace({ mapRef, finder, locationGranted, isMapCenter });
  const openMarker = useOpenMarker(mapRef, finder.clusters);
  const { useful, areStationsUnavailable } = useUsefulStations(finder, place.user);
  const ownStations = useOwnStations(finder.removeStation);
  const refreshStations = useMapRefresh(finder.refresh);
  const location = useLocationRequest(gate);
  const dropOff = useBagChoice(startRecycling);

  function filterBy(typeIds: string[] | null) {
    dispatch(StationsActions.setStationTypesIds(typeIds));
    void refreshStations();
  }

  async function showMyPosition() {
    if (await location.ask()) place.findUser();
  }

  async function dropOffWhereTheUserIs(station?: Station) {
    if (await location.ask()) dropOff.start(station);
  }

  useWhen(startRecycleFromScanner, () => {
    navigation.setParams({ startRecycleFromScanner: false }); // whatever comes of it, another press asks again
    // The screen before may have asked a moment ago.
    if (!locationGranted && LocationPermissionsService.isBlocked()) location.explain();
    else void dropOffWhereTheUserIs();
  });

  useWhen(useSelect(selectIsUpdatePositionOnMap), () => {
    void showMyPosition();
    dispatch(StationsActions.setUpdatePositionOnMap(false));
  });

  if (!place.start) return <InProgress title={messages.app.stations.header.loading} />;

  return (
    <View style={styles.place}>
      <MapWithMarkers
        ref={mapRef}
        start={place.start}
        markers={finder.markers}
        user={place.user}
        locationGranted={locationGranted}
        clean={clean}
        isSearch={isSearch}
        nearestStationId={nearestStationId}
        onMarkerPress={openMarker}
        onRest={place.follow}
      />
      <MyStationButton
        title={ownStations.title}
        stationsCount={ownStations.count}
        isStationsOpen={ownStations.isOpen}
        toggleStationsOpen={ownStations.toggle}
        isAddBinsVisible={!clean}
        isLoading={finder.isLoading}
      />
      <RoundBadge
        isVisible={isSearch || (!clean && finder.isLoading)}
        loader
        text={text(messages.app.stationSearch.badge.searching)}
      />
      <StationMapControls
        clean={clean}
        isSearch={isSearch}
        stationTypesIds={stationTypesIds}
        handleGetMyPositionPress={showMyPosition}
        refreshStations={refreshStations}
        onPressInfoButton={onPressInfoButton}
      />
      {!clean && (
        <MyStations
          wrapperStyle={mapStyles.myStations}
          showPlusButton={isShowCreateStationOnMap}
          onPlusButtonPress={openStationWizard}
          onStationPress={(station) => {
            openMarker(station);
            place.show(station);
          }}
          fetched={ownStations.fetched}
          isStrip={areStationsUnavailable || !recyclingBag.length || place.user === null}
          isStationsOpen={ownStations.isOpen}
          toggleExpand={ownStations.toggle}
          onToggleExpand={ownStations.setIsOpen}
          mapRecycleStationCTA={
            <MapCallToAction
              locationGranted={locationGranted}
              onUseLocation={() => dropOffWhereTheUserIs()}
              onFindUser={place.findUser}
              isUserFar={place.isUserFar}
              mapRef={mapRef}
              stations={finder.known}
              recycleBagMaterialRecycleStations={useful}
              userLocationCoords={place.user}
              isLoadingMap={finder.isLoading}
              isLost={areStationsUnavailable}
              onRetry={refreshStations}
              startRecycling={dropOff.start}
              isDroppingOff={isDroppingOff}
              clearFilters={() => filterBy(null)}
            />
          }
        />
      )}
      {detailsId && (
        <VyStationDetails
          isVisible
          onClose={() => dispatch(StationsActions.setStationDetailsTargetId(null))}
          onDeleted={finder.removeStation}
          stationId={detailsId}
          stations={[...ownStations.stations, ...finder.known]}
          recyclingBag={recyclingBag}
          isBagEmpty={!recyclingBag.length}
          locationGranted={locationGranted}
          user={place.user}
          startRecycling={dropOffWhereTheUserIs}
          isDroppingOff={isDroppingOff}
        />
      )}
      {!locationGranted && (
        <LocationPermissionsModal isVisible={location.isExplained} onClose={location.closeExplanation} />
      )}
      <MapFilterSheet onSave={filterBy} />
      <SelectRecyclingGroupModal
        isVisible={dropOff.isAsking}
        onContinuePress={dropOff.goOn}
        onClosePress={dropOff.cancel}
      />
    </View>
  );
}

/** Finds the stations around the user, and starts drop-offs. */
export const StationMap: ComponentType<StationMapProps> = WithPermissionService([
  LocationPermissionsService,
  ({ isGranted, request }: ServiceProps) => ({ locationGranted: isGranted(), requestLocationPermission: request }),
])(StationMapView);

const styles = StyleSheet.create({
  place: { flex: 1, overflow: 'hidden' },
});
