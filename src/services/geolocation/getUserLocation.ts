import { sleep } from '#/core/time/sleep';
import { location, LOCATION_ERRORS, type LocationOptions, type Position } from '#/platform/location';

const DEFAULTS: LocationOptions = {
  timeout: 5000,
  maximumAge: 4000,
  distanceFilter: 10,
  enableHighAccuracy: true,
  showLocationDialog: true,
};

/** For a fix as a whole, in milliseconds. */
const TIME_LIMIT = 5000;
const RETRY_PAUSE = 300;
const MOST_RETRIES = 3;

const FIXES = 3;
const FIX_PAUSE = 200;

const MESSAGES: Record<number, string | undefined> = {
  [LOCATION_ERRORS.PERMISSION_DENIED]: 'LOCATION_PERMISSION_DENIED',
  [LOCATION_ERRORS.POSITION_UNAVAILABLE]: 'LOCATION_UNAVAILABLE',
  [LOCATION_ERRORS.TIMEOUT]: 'LOCATION_TIMEOUT',
  // Android's own
  5: 'LOCATION_ACTIVITY_DETECTION',
};

/** Where the phone is. Failures that it can't name are tried again. */
export const getUserLocation = (options?: LocationOptions): Promise<Position> =>
  new Promise((resolve, reject) => {
    let stop = () => {};
    let retries = 0;
    let pause: ReturnType<typeof setTimeout> | undefined;

    const end = (settle: () => void) => {
      clearTimeout(limit);
      clearTimeout(pause);
      stop();
      settle();
    };
    const fail = (message: string) => end(() => reject(new Error(message)));
    const limit = setTimeout(fail, TIME_LIMIT, 'LOCATION_TIMEOUT');

    const ask = () => {
      stop = location.watch(
        { ...DEFAULTS, ...options },
        (position) => end(() => resolve(position)),
        ({ code }) => {
          const message = MESSAGES[code];
          if (message) return fail(message);
          if (retries++ === MOST_RETRIES) return fail('LOCATION_MAX_RETRIES_EXCEEDED');
          stop();
          pause = setTimeout(ask, RETRY_PAUSE);
        },
      );
    };
    ask();
  });

const errorOf = ({ coords }: Position) => coords.accuracy ?? Infinity;

/** The best of three fixes. */
export async function getUserLocationHighAccuracy(options?: LocationOptions): Promise<Position> {
  let best = await getUserLocation(options);
  for (let count = 1; count < FIXES; count++) {
    await sleep(FIX_PAUSE);
    const fix = await getUserLocation(options);
    if (errorOf(fix) < errorOf(best)) best = fix;
  }
  return best;
}
