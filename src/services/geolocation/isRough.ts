import { STATION_DISTANCE_FOR_SCAN } from '#/core/limits';
import type { Position } from '#/platform/location/types';

/** The user may be farther away than any station that is looked for around the position. */
export const isRough = ({ coords }: Position): boolean => (coords.accuracy ?? 0) > STATION_DISTANCE_FOR_SCAN;
