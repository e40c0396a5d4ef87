import { dayjs, type DateInput, type OpUnitType, type QUnitType } from './dayjs';

/** Whole units from the first date to the second, negative when the second is earlier. */
export const betweenDates = (unit: QUnitType | OpUnitType, from: DateInput, to: DateInput) =>
  dayjs(to).diff(from, unit);

export const getDaysBetweenDates = (from: DateInput, to: DateInput) => betweenDates('day', from, to);

export const getSecondsBetweenDates = (from: DateInput, to: DateInput) => betweenDates('second', from, to);
