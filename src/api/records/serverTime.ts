import { dayjs } from '#/core/dates/dayjs';

/** A moment as the service writes it. */
export type ServerTime = string | number | null | undefined;

/** By how many milliseconds this device's clock is ahead of the server's. */
export const clockOffset = (serverDateTime: ServerTime): number =>
  serverDateTime ? Date.now() - dayjs(serverDateTime).valueOf() : 0;

/** The moment on a clock that is ahead of the server's. No time gives an invalid date. */
export const dateWithOffset = (time: ServerTime, milliseconds: number): Date =>
  dayjs(time ?? null)
    .add(milliseconds, 'millisecond')
    .toDate();

export const toDate = (time: ServerTime): Date => dateWithOffset(time, 0);
