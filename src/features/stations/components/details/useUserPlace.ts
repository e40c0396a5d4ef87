import { useEffect, useState } from 'react';
import type { MapPoint } from '#/platform/map/types';
import { getUserLocation } from '#/services/geolocation/getUserLocation';

/** The map keeps following the user, but a browser tells it nothing new for so long when they stand still. */
const maximumAge = 2 * 60 * 1000;

/** Where the user is when the sheet opens; undefined until that is known. */
export function useUserPlace(locationGranted: boolean): MapPoint | undefined {
  const [place, setPlace] = useState<MapPoint>();
  useEffect(() => {
    if (!locationGranted) return;
    getUserLocation({ maximumAge }).then(
      ({ coords }) => setPlace(coords),
      () => undefined,
    );
  }, [locationGranted]);
  return place;
}
