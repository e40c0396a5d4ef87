import {
  enableNetworkProviderAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  hasServicesEnabledAsync,
  LocationAccuracy,
  reverseGeocodeAsync,
  watchPositionAsync,
} from 'expo-location';
import { Platform } from 'react-native';
import { LOCATION_ERRORS, STANDING, type Location, type LocationError, type Position } from './types';

export * from './types';

/** A position of this age is as good as a new one, in milliseconds. */
const STILL_NEW = 4000;

const METRES_PER_DEGREE = 111_320;

const errorOf = (code: number, message: string): LocationError => ({ ...LOCATION_ERRORS, code, message });

/** In metres, for a few steps. */
const stepBetween = ({ coords: from }: Position, { coords: to }: Position) =>
  METRES_PER_DEGREE *
  Math.hypot(to.latitude - from.latitude, (to.longitude - from.longitude) * Math.cos((from.latitude * Math.PI) / 180));

/**
 * An iPhone first tells where it was last, however long ago. One that may only tell roughly where it is has nothing newer
 * for a quarter of an hour. Android tells no old positions, and its clock may differ from theirs.
 */
async function findLongestAge(maximumAge: number) {
  const { ios } = await getForegroundPermissionsAsync();
  return ios && ios.accuracy !== 'reduced' ? Math.max(maximumAge, STILL_NEW) : Infinity;
}

export const location: Location = {
  async offerToSwitchOn() {
    const { granted } = await getForegroundPermissionsAsync();
    if (!granted) return true;
    return enableNetworkProviderAsync().then(
      () => true,
      () => false,
    );
  },

  watch({ timeout, maximumAge = 0, distanceFilter = 0, enableHighAccuracy }, onPosition, onError) {
    let isOver = false;
    let last: Position | undefined;
    const report = ({ coords }: Position) => {
      // Its own time may be that of the satellites, by which it would count as old where the phone's clock is wrong.
      const position = { coords, timestamp: Date.now() };
      const isKnown =
        last && position.timestamp - last.timestamp < STANDING && stepBetween(last, position) < distanceFilter;
      if (isOver || isKnown) return;
      clearTimeout(timer);
      last = position;
      onPosition(position);
    };
    const fail = (code: number, message: string) => {
      clearTimeout(timer);
      if (!isOver) onError(errorOf(code, message));
    };
    const timer = timeout && setTimeout(() => fail(LOCATION_ERRORS.TIMEOUT, 'No position in time'), timeout);

    async function start() {
      const longestAge = await findLongestAge(maximumAge);
      const known = maximumAge ? await getLastKnownPositionAsync({ maxAge: maximumAge }) : null;
      // A phone whose clock is behind takes old ones for new.
      if (known && Math.abs(Date.now() - known.timestamp) <= maximumAge) report(known);
      // It may be switched on later.
      else if (!(await hasServicesEnabledAsync()))
        fail(LOCATION_ERRORS.POSITION_UNAVAILABLE, 'Location is switched off');
      return watchPositionAsync(
        {
          accuracy: enableHighAccuracy ? LocationAccuracy.Highest : LocationAccuracy.Balanced,
          // An iPhone would measure from the old position, and tell nothing to who stands still.
          distanceInterval: 0,
          mayShowUserSettingsDialog: false,
        },
        (position) => Date.now() - position.timestamp <= longestAge && report(position),
        (reason) => fail(LOCATION_ERRORS.POSITION_UNAVAILABLE, reason),
      );
    }

    const watching = start();
    watching.catch(async (error: Error) => {
      const { granted } = await getForegroundPermissionsAsync();
      fail(granted ? LOCATION_ERRORS.POSITION_UNAVAILABLE : LOCATION_ERRORS.PERMISSION_DENIED, error.message);
    });
    return () => {
      isOver = true;
      clearTimeout(timer);
      watching.then(
        (subscription) => subscription.remove(),
        () => undefined,
      );
    };
  },

  /**
   * Android's waits for its server on the one thread of all Expo's packages. For up to a minute the app would send no
   * request, and find no position.
   */
  async addressesAt(latitude, longitude) {
    if (Platform.OS === 'android') return [];
    const addresses = await reverseGeocodeAsync({ latitude, longitude });
    return addresses.map(({ country, isoCountryCode, region, subregion, city }) => ({
      country,
      countryCode: isoCountryCode,
      adminArea: region,
      subAdminArea: subregion,
      locality: city,
    }));
  },
};
