import type { MarkerEntry } from '../map/clusterStations';
import { StationMapMarker, type StationMapMarkerProps } from './StationMapMarker';

type Props = Omit<StationMapMarkerProps, 'marker' | 'isNearest'> & {
  markers: MarkerEntry[];
  mapInitialized: boolean;
  /** The station that a search has found. */
  nearestStationId?: string;
};

export const StationMarkersLayer = ({ markers, mapInitialized, nearestStationId, ...props }: Props) =>
  mapInitialized &&
  markers.map((marker) => (
    <StationMapMarker
      key={marker.id ?? marker.geometry.coordinates.join()}
      marker={marker}
      isNearest={marker.id === nearestStationId}
      {...props}
    />
  ));
