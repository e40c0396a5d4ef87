import { dayjs, type DateInput } from '../dates/dayjs';
import { getIntervalByType } from './getIntervalByType';

/** Both ends belong to the range. A missing end makes it no range. The market changes nothing: moments are compared. */
export const isDateBetweenRangeByDate = (
  from: DateInput,
  to: DateInput,
  _market?: string,
  date: DateInput = new Date(),
): boolean => dayjs(from ?? null) <= dayjs(date) && dayjs(date) <= dayjs(to ?? null);

export function isDateBetweenRangeByInterval(
  type: string | undefined,
  count: number,
  market: string,
  date: DateInput = new Date(),
): boolean {
  const { from, to } = getIntervalByType(type, count, market);
  return isDateBetweenRangeByDate(from, to, market, date);
}
