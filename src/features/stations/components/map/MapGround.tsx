import type { Ref } from 'react';
import { useSelect } from '#/core/store/useSelect';
import { MapMarker, MapView, type MapHandle, type MapPoint, type MapProps, type MapRegion } from '#/platform/map';
import { selectRecyclingBag } from '../../../scanner/scannerSelectors';
import { selectStationsInfo } from '../../stationSelectors';
import { selectIsNotActiveMarkers, selectViewedStationCard } from '../../stationsSelectors';
import { StationMarkersLayer } from '../markers/StationMarkersLayer';
import type { MarkerEntry } from './clusterStations';
import { UserLocationSpinner } from './UserLocationSpinner';

type Props = Pick<MapProps, 'onReady' | 'onRest'> & {
  ref: Ref<MapHandle>;
  start: MapRegion;
  markers: MarkerEntry[];
  isReady: boolean;
  onMarkerPress: (marker: MarkerEntry) => void;
  user: MapPoint;
  locationGranted: boolean;
  /** A search covers the map. */
  clean: boolean;
  isSearch: boolean;
  nearestStationId?: string;
};

/** The map itself, with the user and the stations on it. */
export function MapGround({
  ref,
  start,
  markers,
  isReady,
  onMarkerPress,
  user,
  locationGranted,
  clean,
  isSearch,
  nearestStationId,
  ...events
}: Props) {
  const isNotActiveMarkers = useSelect(selectIsNotActiveMarkers);
  const recyclingBag = useSelect(selectRecyclingBag);
  const viewedStationCard = useSelect(selectViewedStationCard);
  const stationsInfo = useSelect(selectStationsInfo);
  return (
    <MapView
      {...events}
      ref={ref}
      testID="stations-map"
      initialRegion={start}
      minZoom={12}
      maxZoom={20}
      showsUser={locationGranted && !clean}
    >
      {locationGranted && clean && (
        <MapMarker position={user}>
          <UserLocationSpinner isSearch={isSearch} />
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
    </MapView>
  );
}
