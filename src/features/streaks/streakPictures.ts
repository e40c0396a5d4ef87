import { dayjs } from '#/core/dates/dayjs';
import type { RewardDrawing, RewardIcon } from '#/features/rewards/rewardDrawings';
import type { StreakRecord } from './streaksSlice';

type Status = StreakRecord['status'];

/** A streak that runs out sooner is shown as about to expire. */
export const HOURS_EXPIRE = 12;

/** The picture of scanning day after day. */
export function getStreakDailyImage(
  streakInRow: number,
  status: Status,
  expireAt?: string,
  variant: 'default' | 'list' = 'default',
  now = Date.now(),
): RewardDrawing {
  const isDone = status === 'SUCCESS';
  if (!isDone && expireAt && dayjs(expireAt).diff(now, 'hour', true) < HOURS_EXPIRE) return 'streakExpiring';
  if (!isDone && variant === 'default') return 'streakInactive';
  if (streakInRow >= 14) return 'streakTwoWeeks';
  if (streakInRow >= 7) return 'streakWeek';
  return streakInRow >= 1 ? 'streakFirstDays' : 'streakInactive';
}

/** The picture of any other streak, which the service supplies. */
export const getStreakImage = ({ streak }: Pick<StreakRecord, 'streak'>, status: Status): RewardIcon | undefined =>
  (status === 'SUCCESS' ? streak?.activeImage : streak?.inActiveImage)?.source;
