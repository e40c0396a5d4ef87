import type { MapPoint } from '#/platform/map/types';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';

/** Whether two places are more than so many metres apart. A limit of 0, or none, allows any distance. */
export const isBeyond = (limit: number | undefined, from: MapPoint, to: MapPoint): boolean =>
  limit ? geodesicDistance(from, to) > limit : false;
