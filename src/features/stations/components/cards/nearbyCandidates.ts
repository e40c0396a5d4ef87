import type { Station } from '#/api/records/station';
import type { MapPoint } from '#/platform/map/types';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';

/** In metres. */
const CARD_RANGE = 1000;
const MAX_CARDS = 10;

export type Candidate = Station & { distanceToStation: number };

/** The ten nearest within a walk, nearest first. */
export const nearbyCandidates = (stations: Station[], user: MapPoint): Candidate[] =>
  stations
    .map((station) => ({ ...station, distanceToStation: geodesicDistance(station, user) }))
    .filter(({ distanceToStation }) => distanceToStation <= CARD_RANGE)
    .sort((one, other) => one.distanceToStation - other.distanceToStation)
    .slice(0, MAX_CARDS);
