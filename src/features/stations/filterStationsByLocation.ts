import type { Station } from '#/api/records/station';
import type { Point } from '#/services/geolocation/calculateGreatCircleDistance';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';

export type StationAtDistance = Station & { distance: number };

/** The stations closer than a distance in metres, nearest first; one may have a reach of its own. */
export const filterStationsByLocation = (
  stations: Station[],
  position: Point,
  defaultDistance: number,
  useOwnDistance = false,
): StationAtDistance[] =>
  stations
    .map((station) => ({ ...station, distance: geodesicDistance(position, station) }))
    .filter(({ distance, scanDistance }) => distance < ((useOwnDistance && scanDistance) || defaultDistance))
    .sort((one, other) => one.distance - other.distance);
