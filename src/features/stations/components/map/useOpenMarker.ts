import type { RefObject } from 'react';
import { useDispatch } from 'react-redux';
import type { MapHandle } from '#/platform/map/types';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { StationsActions } from '../../stationsSlice';
import { isCluster, type MarkerEntry, type StationClusters } from './clusterStations';
import { widthAt } from './regions';

const MOVE = 200;

/** Opens what a marker stands for: a station's details, or a cluster, which the map goes near enough to split. */
export function useOpenMarker(mapRef: RefObject<MapHandle | null>, clusters: StationClusters) {
  const dispatch = useDispatch();

  return (marker: MarkerEntry) => {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_STATIONS_MARKER, { markerData: marker });
    if (isCluster(marker)) {
      const [longitude, latitude] = marker.geometry.coordinates as [number, number];
      mapRef.current?.zoomTo({ latitude, longitude }, widthAt(clusters.splitZoom(marker)), MOVE);
    } else {
      dispatch(StationsActions.setStationDetailsTargetId(marker.id));
    }
  };
}
