import type { RootState } from '#/app/reducers';
import { selectLocation } from '#/core/device/deviceSelectors';
import type { Position } from '#/platform/location/types';
import { isRough } from '#/services/geolocation/isRough';

/** In this time nobody gets far on foot, in milliseconds. */
const FIX_LASTS = 60_000;

/** The last fix still tells where the user is, but not for long, nor after the clock was set back. */
function selectLastFix(state: RootState): Position | undefined {
  const { coordinates, timestamp = 0 } = selectLocation()(state);
  const { latitude, longitude } = coordinates;
  if (latitude === null || longitude === null || Math.abs(Date.now() - timestamp) > FIX_LASTS) return undefined;
  return { coords: { ...coordinates, latitude, longitude }, timestamp };
}

/**
 * Where the user is: at the new fix, if the phone has one, or still at the last. A phone that loses its exact position
 * tells where its cell tower is, which doesn't count while the last fix tells more.
 */
export const selectBestFix =
  (fix?: Position) =>
  (state: RootState): Position | undefined => {
    const last = selectLastFix(state);
    return last && (!fix || (isRough(fix) && !isRough(last))) ? last : fix;
  };
