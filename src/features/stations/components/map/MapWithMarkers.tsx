import { useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelect } from '#/core/store/useSelect';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import { MapMarker, MapView, type MapHandle, type MapPoint, type MapProps, type MapRegion } from '#/platform/map';
import { circle } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';
import { selectStationsInfo } from '../../stationSelectors';
import { selectIsNotActiveMarkers, selectViewedStationCard } from '../../stationsSelectors';
import { StationMarkersLayer } from '../markers/StationMarkersLayer';
import type { MarkerEntry } from './clusterStations';
import { UserLocationSpinner } from './UserLocationSpinner';

/** Over the stations, and under the clusters, whose number the dot would hide. */
const USER_LAYER = 2;

type Props = Pick<MapProps, 'onRest'> & {
  ref: Ref<MapHandle>;
  start: MapRegion;
  markers: MarkerEntry[];
  onMarkerPress: (marker: MarkerEntry) => void;
  /** Nothing while their place is unknown. */
  user?: MapPoint | null;
  locationGranted: boolean;
  /** A search covers the map. */
  clean: boolean;
  isSearch: boolean;
  nearestStationId?: string;
};

/** The map itself, with the user and the stations on it. */
export function MapWithMarkers({
  ref,
  start,
  markers,
  onMarkerPress,
  user,
  locationGranted,
  clean,
  isSearch,
  nearestStationId,
  onRest,
}: Props) {
  const [isReady, setIsReady] = useState(false);
  const isNotActiveMarkers = useSelect(selectIsNotActiveMarkers);
  const recyclingBag = useSelect(selectRecyclingBag);
  const viewedStationCard = useSelect(selectViewedStationCard);
  const stationsInfo = useSelect(selectStationsInfo);
  return (
    <MapView
      ref={ref}
      testID="stations-map"
      initialRegion={start}
      minZoom={12}
      maxZoom={20}
      showsUser={locationGranted && !clean}
      onReady={() => setIsReady(true)}
      onRest={onRest}
    >
      {user && clean && (
        <MapMarker position={user}>
          <UserLocationSpinner isSearch={isSearch} />
        </MapMarker>
      )}
      {user && (
        // It shows where the user is when a cluster covers the dot.
        <MapMarker position={user} layer={-1} look="halo">
          <View style={styles.halo} />
        </MapMarker>
      )}
      <StationMarkersLayer
        markers={markers}
        mapInitialized={isReady}
        onPress={onMarkerPress}
        nearestStationId={nearestStationId}
        isNotActiveMarkers={isNotActiveMarkers}
        recyclingBag={recyclingBag}
        viewedStationCard={viewedStationCard}
        stationsInfo={stationsInfo}
      />
      {user && (
        // The map's own mark lies under the stations.
        <MapMarker position={user} layer={USER_LAYER} look="user">
          <View testID="user-dot" style={styles.user} />
        </MapMarker>
      )}
    </MapView>
  );
}

const styles = StyleSheet.create({
  halo: { ...circle(68), opacity: 0.25, backgroundColor: colors.BACKGROUND_HIGHTLIGH_MEDIUM },
  user: {
    ...circle(20),
    borderWidth: 3,
    borderColor: colors.MAIN_WHITE,
    backgroundColor: colors.BACKGROUND_HIGHTLIGH_MEDIUM,
  },
});
