import { dayjs } from '#/core/dates/dayjs';
import { formatDateAs } from '#/core/dates/formatDate';
import { useThisMinute } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import messages, { useText } from '#/i18n/messages';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const { expireToday, expireTomorrow, expireYesterday } = messages.app.missionTab.historyList;
const NEAR_DAYS = [expireYesterday, expireToday, expireTomorrow];

/** In UTC, as the service counts. West of it that day ends too late for the user, who has the phone's. */
const dayOf = (time: number) => Math.floor((time - Math.max(new Date(time).getTimezoneOffset(), 0) * MINUTE) / DAY);

/** Names the day of a mission's end, or the last one of its chest; one of a past year with that. */
export function useDayLabel() {
  const text = useText();
  const writeDate = useInLanguage(formatDateAs);
  const now = useThisMinute();
  return (date?: string) => {
    if (!date) return undefined;
    const end = dayOf(Date.parse(date));
    const label = NEAR_DAYS[end - dayOf(now) + 1];
    if (label) return text(label);
    const day = dayjs(new Date(end * DAY).toISOString().slice(0, 'YYYY-MM-DD'.length));
    return writeDate(day, day.year() < dayjs(now).year() ? 'dddd, MMM D, YYYY' : 'dddd, MMM D');
  };
}
