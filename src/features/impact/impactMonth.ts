import { dayjs } from '#/core/dates/dayjs';
import { serviceTime } from '#/core/time/serviceClock';

/** The month whose statistics are shown. On its first day a month has none, so the one before stands in. */
export function impactMonth(today = serviceTime()) {
  const isPrevious = dayjs(today).date() === 1;
  const day = dayjs(today).subtract(isPrevious ? 1 : 0, 'day');
  return { day, isPrevious, date: day.format('YYYYMM') };
}
