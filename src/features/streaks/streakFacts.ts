import { timeLeft } from '#/core/dates/timeLeft';
import messages, { formatMessage } from '#/i18n/messages';
import { getStreakDailyImage, getStreakImage, HOURS_EXPIRE } from './streakPictures';
import type { StreakRecord } from './streaksSlice';

export const dailyStreakOf = (streaks: StreakRecord[]) =>
  streaks.find(({ streak }) => streak?.systemId === 'STREAK_SCAN_DAILY');

/** How far a streak has come; a treasure waits every `interval` times. */
export function progressOf({ tasks }: StreakRecord) {
  const counting = tasks.find((task) => 'streakInRow' in task);
  return {
    count: counting?.streakInRow ?? 0,
    expireAt: counting?.streakExpireAt,
    interval: counting?.task?.extra?.rewardsAfterXTimes ?? 0,
  };
}

export const isTreasureReached = (count: number, interval: number) =>
  count > 0 && interval > 0 && count % interval === 0;

export function getTitle(record: StreakRecord) {
  const { count } = progressOf(record);
  const { textNoActiveStreak = '', textActiveStreakSingle = '', textActiveStreakPlural = '' } = record.streak ?? {};
  return count ? `${count} ${count === 1 ? textActiveStreakSingle : textActiveStreakPlural}` : textNoActiveStreak;
}

export const getSubTitle = ({ streak }: StreakRecord) => streak?.textType;

export function getIcon(record: StreakRecord, now: number) {
  const { count, expireAt } = progressOf(record);
  return record.streak?.type === 'SCAN_DAILY'
    ? getStreakDailyImage(count, record.status, expireAt, 'default', now)
    : getStreakImage(record, record.status);
}

export function isShowInfoBox(record: StreakRecord) {
  const { count, interval } = progressOf(record);
  return !count || isTreasureReached(count, interval);
}

export function getInfoP(record: StreakRecord) {
  if (!isShowInfoBox(record)) return '';
  return progressOf(record).count ? record.streak?.textStreakAfterXTime : record.streak?.textNoActiveStreakStartInfo;
}

export const getInfoXTime = ({ streak }: StreakRecord) => ({
  header: streak?.textBsTreasureHeader,
  body: streak?.textBsTreasureText,
});

export function getExpireText(type: string | undefined, expireAt: string | undefined, count: number) {
  if (!expireAt || !count) return '';
  const { text: value, hours = 0, expire } = timeLeft(expireAt);
  if (!value || (!expire && hours > HOURS_EXPIRE)) return '';
  const { dailyStreak, missionStreak } = messages.app.streaks;
  if (type === 'MISSION') return formatMessage(missionStreak.expires, { value });
  return type === 'SCAN_DAILY' ? formatMessage(dailyStreak.expires, { value }) : '';
}

/** More days than in a year are no row that anybody would follow. */
const LONGEST_ROW = 366;

/** The days up to the next treasure. A round that was just finished stays in view, with the day after it. */
export function dayCells(count: number, interval: number, status: string | undefined) {
  if (interval <= 0 || interval > LONGEST_ROW) return [];
  const extra = isTreasureReached(count, interval) ? 1 : 0;
  const first = (Math.floor(count / interval) - extra) * interval + 1;
  return Array.from({ length: interval + extra }, (_, index) => {
    const day = first + index;
    return {
      day,
      shown: index < interval ? day % 100 : day,
      isDone: day <= count,
      isCurrent: day === count + 1 && status !== 'SUCCESS',
      isTreasure: index === interval - 1,
    };
  });
}
