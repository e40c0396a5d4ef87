import { dayjs } from '../dates/dayjs';
import { today } from '../dates/useToday';

/** Whole years from a birth date, given as a date or as "MM-DD-YYYY", to a day; null when there is none to read. */
export function ageInYears(dateOfBirth: string | Date | null | undefined, day = today()): number | null {
  if (!dateOfBirth) return null;
  const born = typeof dateOfBirth === 'string' ? dayjs(dateOfBirth, 'MM-DD-YYYY', true) : dayjs(dateOfBirth);
  return born.isValid() ? dayjs(day).diff(born, 'year') : null;
}
