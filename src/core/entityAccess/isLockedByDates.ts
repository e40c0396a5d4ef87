import { IMAGE_RECYCLING, STATION_STATUSES } from '../constants';
import { dayjs } from '../dates/dayjs';
import { inLocaleOrder } from '../dates/formatDate';
import { getUnlockedDate } from './getUnlockedDate';
import { getMarketOffset, toPhoneWallClock, toWallClock } from './marketClock';
import type { Trophy } from './Trophy';

const MONTH_AND_DAY = 'MMMM D';

type Lock = {
  isLocked: boolean;
  /** Month and day, as the next one. */
  unlockDate: string | null;
  completeByDate: string;
  unlockDateNoFormat: string | null;
};

/** Whether a trophy that was won has to wait until it can be won again. */
export function isLockedByDates(trophy: Trophy, market: string): Lock {
  const { achievement, status, achievedAt, extraInfo } = trophy;
  const { end_date, range, type_interval, user_redeem_interval = 0 } = achievement ?? trophy;
  const offset = getMarketOffset(market);

  // The end day was cut on the phone's clock and means the market's.
  const ends = [toPhoneWallClock(end_date), toWallClock(range?.to, offset)].sort((a, b) => a.valueOf() - b.valueOf());
  const completeByDate = ends[0]!.format(inLocaleOrder(MONTH_AND_DAY));

  const isImageRecycling = achievement?.trophy_type === IMAGE_RECYCLING;
  const mayBeLocked = status === STATION_STATUSES.SUCCESS || (isImageRecycling && !achievement.need_to_recycle);
  const wonAt = isImageRecycling ? extraInfo?.achieved_at_level_1 : achievedAt;
  if (!mayBeLocked || !wonAt) return { isLocked: false, unlockDate: null, completeByDate, unlockDateNoFormat: null };

  const unlockDateNoFormat = getUnlockedDate(type_interval, user_redeem_interval, market, wonAt);
  return {
    isLocked: dayjs().isBefore(unlockDateNoFormat),
    unlockDate: toWallClock(unlockDateNoFormat, offset).format(inLocaleOrder(MONTH_AND_DAY)),
    completeByDate,
    unlockDateNoFormat,
  };
}
