import type { RootState } from '#/app/reducers';
import { selectLocation } from '#/core/device/deviceSelectors';
import type { Position } from '#/platform/location/types';
import { isRough } from '#/services/geolocation/isRough';

/** In this time nobody gets far on foot, in milliseconds. */
const FIX_LASTS = 60_000;

/**
 * The last fix still tells where the user is, but not for long, nor after the clock was set back. It may be the map's,
 * which goes on looking when a search has given up.
 */
export const selectLastFix =
  () =>
  (state: RootState): Position | undefined => {
    const { coordinates, timestamp = 0 } = selectLocation()(state);
    const { latitude, longitude } = coordinates;
    if (latitude === null || longitude === null || Math.abs(Date.now() - timestamp) > FIX_LASTS) return undefined;
    return { coords: { ...coordinates, latitude, longitude }, timestamp };
  };

/** A rough fix, as a phone has it from a cell tower, doesn't count while the last one tells more. */
export const isOutdone = (fix: Position) => (state: RootState) => {
  const last = isRough(fix) && selectLastFix()(state);
  return last && !isRough(last);
};
