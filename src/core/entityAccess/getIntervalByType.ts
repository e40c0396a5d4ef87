import { dayjs, type DateInput } from '../dates/dayjs';
import { formatWallClock, getMarketOffset, toWallClock } from './marketClock';

/** Texts carry the market's offset and end on the whole second. */
export type DateRange = { from?: string; to?: string | Date };

/** An infinite count is one without a limit. */
type Count = number | null | undefined;

export const getPrevDateByIntervalDays = (days: number, date: DateInput, offset: number): string =>
  formatWallClock(toWallClock(date, offset).subtract(days, 'day'), offset);

export const getNextDateByIntervalDays = (days: number, date: DateInput = new Date(), offset: number): string =>
  formatWallClock(toWallClock(date, offset).add(days, 'day'), offset);

/** The ISO week or month that holds the date, with the `count - 1` before it. */
export function getDateWeekMonthRule(
  date: DateInput = new Date(),
  count: Count = 1,
  unit: 'week' | 'month' = 'week',
  offset: number,
): { from: string; to: string } {
  const reading = toWallClock(date, offset);
  const period = unit === 'week' ? 'isoWeek' : 'month';
  const before = Number.isFinite(count) ? Number(count) - 1 : 0;
  return {
    from: formatWallClock(reading.subtract(before, unit).startOf(period), offset),
    to: formatWallClock(reading.endOf(period), offset),
  };
}

/** The time that a recurring challenge counts in, on the market's clock. Empty for an unknown type. */
export function getIntervalByType(
  type: string | null = 'WEEK',
  count: Count,
  market: string,
  date?: DateInput,
  end?: DateInput,
): DateRange {
  const offset = getMarketOffset(market);
  const base = date ?? new Date();
  switch (type) {
    case 'DAY': {
      const now = toWallClock(new Date(), offset);
      return { from: formatWallClock(now.startOf('day'), offset), to: formatWallClock(now.endOf('day'), offset) };
    }
    case 'DAYS':
      return { from: getPrevDateByIntervalDays(count ?? 0, base, offset), to: dayjs(base).toDate() };
    case 'WEEK':
      return getDateWeekMonthRule(base, count, 'week', offset);
    case 'MONTH':
      return getDateWeekMonthRule(base, count, 'month', offset);
    case 'INFINITY':
      return {
        from: formatWallClock(toWallClock(new Date(2017, 0, 1), offset), offset),
        to: dayjs(end ?? base).toDate(),
      };
    default:
      return {};
  }
}
