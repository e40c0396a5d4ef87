import { dayjs } from '../dates/dayjs';

/** Whole years since a birth date, given as a date or as "MM-DD-YYYY"; null when there is none to read. */
export function ageInYears(dateOfBirth: string | Date | null | undefined): number | null {
  if (!dateOfBirth) return null;
  const born = typeof dateOfBirth === 'string' ? dayjs(dateOfBirth, 'MM-DD-YYYY', true) : dayjs(dateOfBirth);
  return born.isValid() ? dayjs().diff(born, 'year') : null;
}
