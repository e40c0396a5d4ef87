import type { DateInput } from '#/core/dates/dayjs';
import { formatDateYYYYMMDD } from '#/core/dates/formatDate';

/** A day's name stands over the first of its packages in a row, and over each package without a date. */
export function checkShouldDateBeRendered(date: DateInput, dateAbove: DateInput): boolean {
  const day = formatDateYYYYMMDD(date);
  return !day || day !== formatDateYYYYMMDD(dateAbove);
}
