import getBoundsOfDistance from 'geolib/es/getBoundsOfDistance';
import type { MapPoint, MapRegion } from '#/platform/map/types';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';

/** How many degrees the map shows where it goes by itself. */
const SPAN = 0.012;

export const regionAround = ({ latitude, longitude }: MapPoint): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: SPAN,
  longitudeDelta: SPAN,
});

export type Box = [west: number, south: number, east: number, north: number];

export const boxOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion): Box => [
  longitude - longitudeDelta / 2,
  latitude - latitudeDelta / 2,
  longitude + longitudeDelta / 2,
  latitude + latitudeDelta / 2,
];

export const zoomOf = ({ longitudeDelta }: MapRegion): number => Math.round(Math.log2(360 / longitudeDelta));

/** The `longitudeDelta` of a region of which `zoomOf` reads this zoom. */
export const widthAt = (zoom: number): number => 360 / 2 ** zoom;

/** From a region's middle to its corners, in metres. */
export function reachOf(region: MapRegion): number {
  const [longitude, latitude] = boxOf(region);
  return geodesicDistance(region, { latitude, longitude });
}

/** The square around a circle of so many metres. */
export function boxAround(centre: MapPoint, radius: number): Box {
  const [from, to] = getBoundsOfDistance(centre, radius) as [MapPoint, MapPoint];
  return [from.longitude, from.latitude, to.longitude, to.latitude];
}

export function isInside(region: MapRegion, box: Box): boolean {
  const [west, south, east, north] = boxOf(region);
  return west >= box[0] && south >= box[1] && east <= box[2] && north <= box[3];
}
