import { appState } from '../appState';
import { createListeners } from '../shared/listeners';
import { hearPage } from '../shared/sandboxPage';
import { LOCATION_ERRORS, STANDING, type Location, type LocationError, type Position } from './types';

export * from './types';

type Report = { position: Position } | { error: LocationError };

/** A browser's own record can't be copied or stored, and its time may be that of the satellites. */
const toPosition = ({ coords }: GeolocationPosition): Position => {
  const { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed } = coords;
  return {
    coords: { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed },
    timestamp: Date.now(),
  };
};

const errorOf = (code: number, message: string): LocationError => ({ ...LOCATION_ERRORS, code, message });

const reports = createListeners<Report>();
let readers = 0;
let last: Report | undefined;
/** The last report is of the watch that runs now, and not of an earlier one. */
let isCurrent = false;
let isSimulated = false;
let stopService = () => {};

function tell(report: Report) {
  last = report;
  isCurrent = true;
  reports.tell(report);
}

/** Puts the phone somewhere, or makes its location service fail with a code of `LOCATION_ERRORS`. */
export function simulateLocation(place: Partial<Position['coords']> | number) {
  const unknown = { altitude: null, altitudeAccuracy: null, heading: null, speed: null };
  stopService();
  isSimulated = true;
  tell(
    typeof place === 'number'
      ? { error: errorOf(place, 'Simulated') }
      : {
          position: {
            coords: { latitude: 0, longitude: 0, accuracy: 10, ...unknown, ...place },
            timestamp: Date.now(),
          },
        },
  );
}

hearPage('place', simulateLocation);

function startService() {
  isCurrent = false;
  const service = globalThis.navigator?.geolocation as Geolocation | undefined;
  if (!service) {
    const error = errorOf(LOCATION_ERRORS.POSITION_UNAVAILABLE, 'No location service');
    setTimeout(() => tell({ error }));
    return;
  }
  const watch = service.watchPosition(
    (position) => tell({ position: toPosition(position) }),
    ({ code, message }) => tell({ error: errorOf(code, message) }),
    { enableHighAccuracy: true },
  );
  // The browser tells nothing of who stands still.
  const standing = setInterval(() => {
    if (isCurrent && last && 'position' in last) tell({ position: { ...last.position, timestamp: Date.now() } });
  }, STANDING);
  stopService = () => {
    service.clearWatch(watch);
    clearInterval(standing);
  };
}

// The browser looks for nobody while the page is hidden, and they may be anywhere when it shows again.
appState.subscribe((state) => {
  if (isSimulated || !readers) return;
  stopService();
  if (state === 'active') startService();
});

const isYoung = (report: Report | undefined, age: number) =>
  Boolean(report && 'position' in report && Date.now() - report.position.timestamp <= age);

export const location: Location = {
  offerToSwitchOn: async () => true,

  /**
   * All readers share one watch of the browser's: it reports nothing while the phone stands still, so whoever comes
   * later gets the last report.
   */
  watch({ timeout, maximumAge = 0 }, onPosition, onError) {
    let limit: ReturnType<typeof setTimeout> | undefined;
    const report = (news: Report) => {
      clearTimeout(limit);
      if ('error' in news) onError(news.error);
      else onPosition(news.position);
    };
    if (timeout !== undefined) {
      limit = setTimeout(() => onError(errorOf(LOCATION_ERRORS.TIMEOUT, 'No position in time')), timeout);
    }
    const isLive = isSimulated || readers > 0;
    const known = (isLive && isCurrent) || isYoung(last, maximumAge) ? last : undefined;
    const first = setTimeout(() => known && report(known));
    const unsubscribe = reports.add(report);
    readers++;
    if (!isLive) startService();
    return () => {
      clearTimeout(first);
      clearTimeout(limit);
      unsubscribe();
      readers--;
      if (!readers) stopService();
    };
  },

  addressesAt: async () => [],
};
