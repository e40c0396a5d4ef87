import { toDate } from '#/api/records/serverTime';
import { dayjs } from '#/core/dates/dayjs';
import { formatDateAs } from '#/core/dates/formatDate';
import { useThisMinute } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import messages, { useText } from '#/i18n/messages';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const { expireToday, expireTomorrow, expireYesterday } = messages.app.missionTab.historyList;
const NEAR_DAYS = [expireYesterday, expireToday, expireTomorrow];

/** The user's, who may be awake at midnight. */
const dayOf = (time: number, minutesWest = new Date(time).getTimezoneOffset()) =>
  Math.floor((time - minutesWest * MINUTE) / DAY);

/** What ends soon after midnight has its last day before, as the service counts, which does so in UTC. */
const lastDayOf = (end: number, now: number) =>
  end <= now ? dayOf(end) : Math.max(Math.min(dayOf(end), dayOf(end, 0)), dayOf(now));

/** Names the day of a mission's end, or the last one of its chest; one of a past year with that. */
export function useDayLabel() {
  const text = useText();
  const formatDate = useInLanguage(formatDateAs);
  const now = useThisMinute();
  return (date?: string) => {
    const time = toDate(date).getTime();
    if (Number.isNaN(time)) return undefined;
    const end = lastDayOf(time, now);
    const label = NEAR_DAYS[end - dayOf(now) + 1];
    if (label) return text(label);
    const day = dayjs(new Date(end * DAY).toISOString().slice(0, 'YYYY-MM-DD'.length));
    return formatDate(day, day.year() < dayjs(now).year() ? 'dddd, MMM D, YYYY' : 'dddd, MMM D');
  };
}
