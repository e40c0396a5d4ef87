import { createListeners } from './listeners';
import { LOCATION_ERRORS, type Location, type LocationError, type Position } from './location.types';

export * from './location.types';

type Report = { position: Position } | { error: LocationError };

/** A browser's own record can't be copied or stored. */
const toPosition = ({ coords, timestamp }: GeolocationPosition): Position => {
  const { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed } = coords;
  return { coords: { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed }, timestamp };
};

const errorOf = (code: number, message: string): LocationError => ({ ...LOCATION_ERRORS, code, message });

const simulations = createListeners<Report>();
let simulated: Report | undefined;

/** Puts the phone somewhere, or makes its location service fail with a code of `LOCATION_ERRORS`. */
export function simulateLocation(place: Partial<Position['coords']> | number) {
  const unknown = { altitude: null, altitudeAccuracy: null, heading: null, speed: null };
  simulated =
    typeof place === 'number'
      ? { error: errorOf(place, 'Simulated') }
      : {
          position: {
            coords: { latitude: 0, longitude: 0, accuracy: 10, ...unknown, ...place },
            timestamp: Date.now(),
          },
        };
  simulations.tell(simulated);
}

export const location: Location = {
  watch({ timeout, maximumAge, enableHighAccuracy }, onPosition, onError) {
    const service = globalThis.navigator?.geolocation as Geolocation | undefined;
    if (service && !simulated) {
      const watch = service.watchPosition(
        (position) => onPosition(toPosition(position)),
        ({ code, message }) => onError(errorOf(code, message)),
        { timeout, maximumAge, enableHighAccuracy },
      );
      return () => service.clearWatch(watch);
    }
    const report = (news: Report) => ('error' in news ? onError(news.error) : onPosition(news.position));
    const first = setTimeout(() =>
      report(simulated ?? { error: errorOf(LOCATION_ERRORS.POSITION_UNAVAILABLE, 'No location service') }),
    );
    const unsubscribe = simulations.add(report);
    return () => {
      clearTimeout(first);
      unsubscribe();
    };
  },

  addressesAt: async () => [],
};
