import { dayjs } from '#/core/dates/dayjs';

/** How the app and the server write a birthday. */
const PATTERN = 'MM-DD-YYYY';

/** The local day of a moment. */
export const formatDate = (date: Date): string => dayjs(date).format(PATTERN);

/** The start of the day that a text names; undefined when it names none. */
export function parseDate(text = '') {
  const day = dayjs(text, PATTERN);
  return day.isValid() ? day : undefined;
}
