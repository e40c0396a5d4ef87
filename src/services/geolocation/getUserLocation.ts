import { sleep } from '#/core/time/sleep';
import { location, LOCATION_ERRORS, type LocationOptions, type Position } from '#/platform/location';
import { OutsideFailure } from '../crashReports/OutsideFailure';
import { isRough } from './isRough';

type FixOptions = LocationOptions & {
  /** Whether the phone may offer to switch location services on; by default until the user refuses it in this run. */
  showLocationDialog?: boolean;
  /** A phone may first tell where its cell tower is. Then it has the rest of the time to tell more. */
  isPrecise?: boolean;
};

const DEFAULTS: LocationOptions = { timeout: 5000, maximumAge: 4000, enableHighAccuracy: true };

/** For a fix as a whole, in milliseconds. */
const TIME_LIMIT = 5000;
const RETRY_PAUSE = 300;
const MAX_RETRIES = 3;

const FIXES = 3;
const FIX_PAUSE = 200;

const MESSAGES: Record<number, string | undefined> = {
  [LOCATION_ERRORS.PERMISSION_DENIED]: 'LOCATION_PERMISSION_DENIED',
  [LOCATION_ERRORS.POSITION_UNAVAILABLE]: 'LOCATION_UNAVAILABLE',
  [LOCATION_ERRORS.TIMEOUT]: 'LOCATION_TIMEOUT',
  // Android's own
  5: 'LOCATION_ACTIVITY_DETECTION',
};

let hasRefused = false;

/** Failures that the phone can't name are tried again. */
const findFix = ({ isPrecise, ...options }: FixOptions): Promise<Position> =>
  new Promise((resolve, reject) => {
    let stop = () => {};
    let rough: Position | undefined;
    let retries = 0;
    let pause: ReturnType<typeof setTimeout> | undefined;

    const end = (settle: () => void) => {
      clearTimeout(limit);
      clearTimeout(pause);
      stop();
      settle();
    };
    const fail = (message: string) => end(() => (rough ? resolve(rough) : reject(new OutsideFailure(message))));
    const limit = setTimeout(fail, TIME_LIMIT, 'LOCATION_TIMEOUT');

    const ask = () => {
      stop = location.watch(
        options,
        (position) => {
          if (isPrecise && isRough(position)) rough = position;
          else end(() => resolve(position));
        },
        ({ code }) => {
          const message = MESSAGES[code];
          if (message) return fail(message);
          if (retries++ === MAX_RETRIES) return fail('LOCATION_MAX_RETRIES_EXCEEDED');
          stop();
          pause = setTimeout(ask, RETRY_PAUSE);
        },
      );
    };
    ask();
  });

/** Where the phone is. The time that the user needs to answer its question doesn't count. */
export async function getUserLocation({ showLocationDialog = !hasRefused, ...options }: FixOptions = {}) {
  if (showLocationDialog) hasRefused = !(await location.offerToSwitchOn());
  return findFix({ ...DEFAULTS, ...options });
}

const errorOf = ({ coords }: Position) => coords.accuracy ?? Infinity;

/** The best of three fixes. */
export async function getUserLocationHighAccuracy(options?: FixOptions): Promise<Position> {
  let best = await getUserLocation({ ...options, isPrecise: true });
  for (let count = 1; count < FIXES; count++) {
    await sleep(FIX_PAUSE);
    const fix = await getUserLocation({ ...options, showLocationDialog: false });
    if (errorOf(fix) < errorOf(best)) best = fix;
  }
  return best;
}
