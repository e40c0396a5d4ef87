import { useEffect, useState } from 'react';
import type { MapPoint } from '#/platform/map/types';
import { getUserLocation } from '#/services/geolocation/getUserLocation';

/** Where the user is when the sheet opens; undefined until that is known. */
export function useUserPlace(locationGranted: boolean): MapPoint | undefined {
  const [place, setPlace] = useState<MapPoint>();
  useEffect(() => {
    if (!locationGranted) return;
    getUserLocation().then(
      ({ coords }) => setPlace(coords),
      () => undefined,
    );
  }, [locationGranted]);
  return place;
}
