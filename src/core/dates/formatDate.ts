import messages, { formatMessage } from '#/i18n/messages';
import { serviceTime } from '../time/serviceClock';
import { dayjs, type DateInput } from './dayjs';

/** English has "March 3, 2027"; every other language of the app puts the day first, as its own long date does. */
export function inLocaleOrder(pattern: string) {
  const longDate = dayjs.locale() === 'en' ? undefined : dayjs.Ls[dayjs.locale()]?.formats.LL;
  if (!longDate) return pattern;
  if (pattern === 'DD MMMM, YYYY') return longDate;
  return pattern.replace(/(MMMM?) DD?(, YYYY)?/, (_, month: string, year?: string) => {
    const date = year ? longDate : longDate.replace(/( \[de\])? YYYY.*/, '');
    return month === 'MMM' ? date.replace(/MMMM(\[\w+\])?/, month) : date;
  });
}

/** Names and order follow the date library's current locale; no date gives no text. */
export function formatDateAs(date: DateInput, pattern: string): string {
  const day = dayjs(date ?? null);
  return day.isValid() ? day.format(inLocaleOrder(pattern)) : '';
}

const written = (pattern: string) => (date: DateInput) => formatDateAs(date, pattern);

/** The key of a local day, to store and compare. */
export const formatDateYYYYMMDD = written('YYYY-MM-DD');
export const formatDateMMMMD = written('MMMM D');
export const formatDateddddMMMD = written('dddd, MMM D');
export const formatDateMMMDDYYYY = written('MMM DD, YYYY');
export const formatDateYYYY = written('YYYY');

const shortDay = written('MMM D');
const shortDate = written('MMM D, YYYY');
const fullDay = written('LL');

/**
 * "Mar 3 – Mar 17", with the year once that has passed. With a word for the end, a period that is over reads
 * "Ended Mar 17".
 */
export function formatDateRange(start: DateInput, end: DateInput, endedText: string): string {
  const [now, first, last] = [dayjs(serviceTime()), dayjs(start ?? null), dayjs(end ?? null)];
  const isOld = last.year() < now.year();
  const lastDay = isOld ? shortDate(end) : shortDay(end);
  if (endedText && last.isBefore(now)) return `${endedText} ${lastDay}`;
  if (first.isSame(last, 'day')) return lastDay;
  const firstDay = isOld && first.year() < last.year() ? shortDate(start) : shortDay(start);
  return [firstDay, lastDay].filter(Boolean).join(' – ');
}

/** The day as a list's separator names it: "Today", "Yesterday" or its date. */
export function humanizeDate(date: DateInput): string {
  const { expireToday, expireYesterday } = messages.app.missionTab.historyList;
  const [now, day] = [dayjs(serviceTime()), dayjs(date ?? null)];
  if (day.isSame(now, 'day')) return formatMessage(expireToday);
  if (day.isSame(now.subtract(1, 'day'), 'day')) return formatMessage(expireYesterday);
  return fullDay(date);
}
