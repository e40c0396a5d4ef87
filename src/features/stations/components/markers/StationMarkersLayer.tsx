import type { MarkerEntry } from '../map/clusterStations';
import { StationMapMarker, type StationMapMarkerProps } from './StationMapMarker';

type Props = Omit<StationMapMarkerProps, 'marker' | 'isNearest'> & {
  markers: MarkerEntry[];
  mapInitialized: boolean;
  /** The station that a search has found. */
  nearestStationId?: string;
};

/** On an iPhone a marker that changes places with others vanishes from Google's map. */
const byId = (one: MarkerEntry, other: MarkerEntry) => (`${one.id}` < `${other.id}` ? -1 : 1);

export const StationMarkersLayer = ({ markers, mapInitialized, nearestStationId, ...props }: Props) =>
  mapInitialized &&
  [...markers]
    .sort(byId)
    .map((marker) => (
      <StationMapMarker
        key={marker.id ?? marker.geometry.coordinates.join()}
        marker={marker}
        isNearest={marker.id === nearestStationId}
        {...props}
      />
    ));
