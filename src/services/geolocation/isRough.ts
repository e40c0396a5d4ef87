import { STATION_DISTANCE_FOR_SCAN } from '#/core/limits';

/** The user may be farther away than any station that is looked for around the position. */
export const isRough = ({ coords }: { coords: { accuracy?: number | null } }): boolean =>
  (coords.accuracy ?? 0) > STATION_DISTANCE_FOR_SCAN;
