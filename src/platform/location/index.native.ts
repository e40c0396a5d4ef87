import {
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  LocationAccuracy,
  reverseGeocodeAsync,
  watchPositionAsync,
} from 'expo-location';
import { LOCATION_ERRORS, type Location, type LocationError, type Position } from './types';

export * from './types';

const errorOf = (code: number, message: string): LocationError => ({ ...LOCATION_ERRORS, code, message });

export const location: Location = {
  watch(options, onPosition, onError) {
    let isOver = false;
    const report = (position: Position) => {
      clearTimeout(timer);
      if (!isOver) onPosition(position);
    };
    const fail = (code: number, message: string) => {
      clearTimeout(timer);
      if (!isOver) onError(errorOf(code, message));
    };
    const timer =
      options.timeout && setTimeout(() => fail(LOCATION_ERRORS.TIMEOUT, 'No position in time'), options.timeout);

    async function start() {
      const known = options.maximumAge ? await getLastKnownPositionAsync({ maxAge: options.maximumAge }) : null;
      if (known) report(known);
      return watchPositionAsync(
        {
          accuracy: options.enableHighAccuracy ? LocationAccuracy.Highest : LocationAccuracy.Balanced,
          distanceInterval: options.distanceFilter,
          mayShowUserSettingsDialog: options.showLocationDialog,
        },
        report,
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

  async addressesAt(latitude, longitude) {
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
