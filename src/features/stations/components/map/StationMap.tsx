import { useRef, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Station } from '#/api/records/station';
import { selectIsShowCreateStationOnMap } from '#/core/appInfo/accessLevels';
import { useOnMount } from '#/core/components/useOnMount';
import { useWhen } from '#/core/components/useWhen';
import { useOnReturn } from '#/core/navigation/useOnReturn';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import type { MapHandle } from '#/platform/map/types';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { WithPermissionService, type ServiceProps } from '#/ui/permissions/WithPermissionService';
import { selectRecyclingBag } from '../../../scanner/scannerSelectors';
import {
  selectIsFilterModalVisible,
  selectIsUpdatePositionOnMap,
  selectStationDetailsTargetId,
  selectStationTypesIds,
  selectViewedStationCard,
} from '../../stationsSelectors';
import { takesPackage } from '../../sortRecyclingBagItemsByMaterial';
import { StationActions } from '../../stationSlice';
import { StationsActions } from '../../stationsSlice';
import { selectStationTypes } from '../../stationTypesSelectors';
import { SelectRecyclingGroupModal } from '../bagChoice/SelectRecyclingGroupModal';
import { nearbyCandidates } from '../cards/nearbyCandidates';
import { VyStationDetails } from '../details/VyStationDetails';
import { FilterModal } from '../FilterModal';
import { MyStations } from '../myStations/MyStations';
import { RoundBadge } from '../RoundBadge';
import { isCluster, type MarkerEntry } from './clusterStations';
import { InProgress } from '#/ui/InProgress';
import { LocationPermissionsModal } from './LocationPermissionsModal';
import { MapCallToAction } from './MapCallToAction';
import { MapGround } from './MapGround';
import { mapStyles } from './mapStyles';
import { MyStationButton } from './MyStationButton';
import { widthAt } from './regions';
import { StationMapControls } from './StationMapControls';
import { useBagRule } from './useBagRule';
import { useLocationRequest, type LocationGate } from './useLocationRequest';
import { useMapPlace } from './useMapPlace';
import { createStation, useOwnStations } from './useOwnStations';
import { useStationFinder } from './useStationFinder';

const CLUSTER_MOVE = 200;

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
  const map = useRef<MapHandle>(null);
  const [isReady, setIsReady] = useState(false);
  const recyclingBag = useSelect(selectRecyclingBag);
  const stationTypes = useSelect(selectStationTypes);
  const stationTypesIds = useSelect(selectStationTypesIds);
  const detailsId = useSelect(selectStationDetailsTargetId);
  const isFilterModalVisible = useSelect(selectIsFilterModalVisible);
  const isShowCreateStationOnMap = useSelect(selectIsShowCreateStationOnMap);
  const viewedStationCard = useSelect(selectViewedStationCard);

  const finder = useStationFinder();
  const place = useMapPlace({ map, finder, locationGranted, isMapCenter });
  const location = useLocationRequest(gate);
  const dropOff = useBagRule(startRecycling);
  const ownStations = useOwnStations((id) => {
    finder.drop(id);
    void finder.refresh();
  });
  const kinds = useFetched(StationActions.getStationsInfo);
  const { known, clusters } = finder;
  const takesAny = (station: Station) => recyclingBag.some((item) => takesPackage(station, item));
  const useful = stationTypesIds?.length ? known : known.filter(takesAny);
  const isLost = finder.hasFailed && !finder.isLoading && !(place.user && nearbyCandidates(useful, place.user).length);

  async function dropOffWhereTheUserIs(station?: Station) {
    if (await location.ask()) dropOff.start(station);
  }

  async function showMyPosition() {
    if (await location.ask()) place.findUser();
  }

  const openDetails = (id: string) => dispatch(StationsActions.setStationDetailsTargetId(id));

  function openMarker(marker: MarkerEntry) {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_STATIONS_MARKER, { markerData: marker });
    if (!isCluster(marker)) return openDetails(marker.id);
    const [longitude, latitude] = marker.geometry.coordinates as [number, number];
    map.current?.zoomTo({ latitude, longitude }, widthAt(clusters.splitZoom(marker)), CLUSTER_MOVE);
  }

  function refreshStations() {
    dispatch(StationsActions.getMyStations());
    if (kinds.phase === 'failed') kinds.onRetry();
    return finder.refresh();
  }

  function filterBy(typeIds: string[] | null) {
    dispatch(StationsActions.setStationTypesIds(typeIds));
    void refreshStations();
  }

  function saveFilter(typeIds: string[]) {
    filterBy(typeIds);
    dispatch(StationsActions.setFilterModalVisible(false));
    const chosen = stationTypes.filter(({ id }) => typeIds.includes(id));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_SAVE_FILTERS, {
      Materials: chosen.map(({ name }) => name),
    });
  }

  useOnMount(() => {
    if (!locationGranted) {
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_USER_EXPLORES_WITH_NO_PERMISSION);
    }
  });

  useWhen(startRecycleFromScanner, () => {
    navigation.setParams({ startRecycleFromScanner: false }); // whatever comes of it, another press asks again
    // The screen before may have asked a moment ago.
    if (!locationGranted && LocationPermissionsService.isBlocked()) location.explain();
    else void dropOffWhereTheUserIs();
  });

  // The screens above may have added or changed a station.
  useOnReturn(refreshStations);

  useWhen(useSelect(selectIsUpdatePositionOnMap), () => {
    void showMyPosition();
    dispatch(StationsActions.setUpdatePositionOnMap(false));
  });

  if (!place.start) return <InProgress title={messages.app.stations.header.loading} />;

  return (
    <View style={styles.place}>
      <MapGround
        ref={map}
        start={place.start}
        markers={finder.markers}
        isReady={isReady}
        user={place.user}
        locationGranted={locationGranted}
        clean={clean}
        isSearch={isSearch}
        nearestStationId={nearestStationId}
        onMarkerPress={openMarker}
        onReady={() => setIsReady(true)}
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
          onPlusButtonPress={createStation}
          onStationPress={(station) => {
            openMarker(station);
            place.show(station);
          }}
          fetched={ownStations.fetched}
          isStrip={isLost || !recyclingBag.length || place.user === null}
          isStationsOpen={ownStations.isOpen}
          toggleExpand={ownStations.toggle}
          onToggleExpand={ownStations.follow}
          mapRecycleStationCTA={
            <MapCallToAction
              locationGranted={locationGranted}
              onUseLocation={() => dropOffWhereTheUserIs()}
              onFindUser={place.findUser}
              isUserFar={place.isUserFar}
              mapRef={map}
              stations={known}
              recycleBagMaterialRecycleStations={useful}
              recyclingBag={recyclingBag}
              userLocationCoords={place.user}
              stationTypesIds={stationTypesIds}
              isLoadingMap={finder.isLoading}
              isLost={isLost}
              onRetry={refreshStations}
              onOpenStation={openDetails}
              startRecycling={dropOff.start}
              isDroppingOff={isDroppingOff}
              addNewStation={createStation}
              clearFilters={() => filterBy(null)}
              viewedStationCard={viewedStationCard}
              setViewedStationCard={(station) => dispatch(StationsActions.setViewedStationCard(station))}
            />
          }
        />
      )}
      {detailsId && (
        <VyStationDetails
          isVisible
          onClose={() => dispatch(StationsActions.setStationDetailsTargetId(null))}
          stationId={detailsId}
          stations={[...ownStations.stations, ...known]}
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
      <FilterModal
        isVisible={isFilterModalVisible}
        onClose={() => dispatch(StationsActions.setFilterModalVisible(false))}
        stationTypes={stationTypes}
        activeStationTypesIds={stationTypesIds}
        onPressSave={saveFilter}
      />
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
