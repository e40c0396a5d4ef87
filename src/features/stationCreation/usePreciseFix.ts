import { useNavigation } from '@react-navigation/native';
import { Cancelled } from '#/core/workflow/Cancelled';
import type { MapPoint } from '#/platform/map/types';
import { getUserLocationHighAccuracy } from '#/services/geolocation/getUserLocation';

const FRESH = { timeout: 30000, maximumAge: 0, distanceFilter: 0, enableHighAccuracy: true, showLocationDialog: true };

/**
 * Gives the function that finds where the user stands right now, if the phone can tell. That takes seconds, and is
 * cancelled for a user who leaves the screen meanwhile.
 */
export function usePreciseFix() {
  const navigation = useNavigation();
  return async (): Promise<MapPoint | undefined> => {
    const fix = await getUserLocationHighAccuracy(FRESH).catch(() => undefined);
    if (!navigation.isFocused()) throw new Cancelled();
    return fix && { latitude: fix.coords.latitude, longitude: fix.coords.longitude };
  };
}
