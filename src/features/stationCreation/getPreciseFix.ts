import type { MapPoint } from '#/platform/map/types';
import { getUserLocationHighAccuracy } from '#/services/geolocation/getUserLocation';

const FRESH = { timeout: 30000, maximumAge: 0, distanceFilter: 0, enableHighAccuracy: true, showLocationDialog: true };

/** Where the user stands right now, if the phone can tell. */
export const getPreciseFix = (): Promise<MapPoint | undefined> =>
  getUserLocationHighAccuracy(FRESH).then(
    ({ coords: { latitude, longitude } }) => ({ latitude, longitude }),
    () => undefined,
  );
