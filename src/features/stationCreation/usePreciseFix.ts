import { useNavigation } from '@react-navigation/native';
import { Cancelled } from '#/core/workflow/Cancelled';
import type { MapPoint } from '#/platform/map/types';
import { getUserLocationHighAccuracy } from '#/services/geolocation/getUserLocation';
import { isRough } from '#/services/geolocation/isRough';

const FRESH = { timeout: 30000, maximumAge: 0, distanceFilter: 0, enableHighAccuracy: true, showLocationDialog: true };

/**
 * Gives the function that finds where the user stands right now: undefined when the phone can't tell, null when it only
 * knows roughly. That takes seconds, and is cancelled for a user who leaves the screen meanwhile.
 */
export function usePreciseFix() {
  const navigation = useNavigation();
  return async (): Promise<MapPoint | null | undefined> => {
    const fix = await getUserLocationHighAccuracy(FRESH).catch(() => undefined);
    if (!navigation.isFocused()) throw new Cancelled();
    if (fix && isRough(fix)) return null;
    return fix && { latitude: fix.coords.latitude, longitude: fix.coords.longitude };
  };
}
