import { createListeners } from '#/platform/shared/listeners';
import { dayjs } from '../dates/dayjs';

/** By how many milliseconds this phone's clock is ahead of the service's. */
let ahead = 0;

const corrections = createListeners<void>();

/** Hears when the service's time turns out to be another one. */
export const subscribeToCorrections = corrections.add;

const SECOND = 1000;

/**
 * The service has written its time after the request left, and before the answer was here. It may tell whole seconds only.
 */
export function noteServiceTime(written: string | undefined, sentAt: number) {
  if (!written) return;
  const time = dayjs(written).valueOf();
  const most = Date.now() - time;
  if (ahead < sentAt - time - SECOND || ahead > most) {
    ahead = most;
    corrections.tell();
  }
}

/**
 * A moment of this phone's clock, or now, on the service's. Only that is compared with what the service dates, and stored
 * for it: phones are set anew.
 */
export const serviceTime = (moment = Date.now()) => moment - ahead;
