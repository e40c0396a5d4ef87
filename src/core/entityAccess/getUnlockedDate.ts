import { dayjs, type DateInput } from '../dates/dayjs';
import { formatWallClock, getMarketOffset, toPhoneWallClock, toWallClock } from './marketClock';

type Unit = 'day' | 'week' | 'month';

/** By interval type: the unit that is added, and the period whose start unlocks. */
const UNITS: { readonly [type: string]: [unit: Unit, period: Unit | 'isoWeek'] | undefined } = {
  DAY: ['day', 'day'],
  WEEK: ['week', 'isoWeek'],
  MONTH: ['month', 'month'],
};

/**
 * When a recurring trophy can be won again: `redeemInterval` units after the phone's date of `start`, as soon as that
 * day, ISO week or month has begun in UTC. Other interval types are open now.
 */
export function getUnlockedDate(
  type: string | undefined,
  redeemInterval: number,
  market: string,
  start: DateInput,
): string {
  const offset = getMarketOffset(market);
  const units = UNITS[type ?? ''];
  const unlocked = units ? toPhoneWallClock(start).add(redeemInterval, units[0]).startOf(units[1]) : dayjs();
  return formatWallClock(toWallClock(unlocked, offset), offset);
}

/** Whether a challenge ends before it could be won again. */
export const isEndDateLessThanUnlockDate = (endDate: DateInput, unlockDate: DateInput): boolean =>
  dayjs(endDate) <= dayjs(unlockDate);
