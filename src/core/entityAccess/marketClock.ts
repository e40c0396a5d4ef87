import { COUNTRY_MAP, OFFSET_BY_COUNTRY } from '../config/locales';
import { dayjs, type DateInput, type Dayjs } from '../dates/dayjs';

/** Hours east of UTC, the same in summer and winter. */
export const getOffsetByCountry = (countryCode = 'SE'): number => OFFSET_BY_COUNTRY[countryCode] ?? 0;

export const getMarketOffset = (market: string): number => getOffsetByCountry(COUNTRY_MAP[market]);

/**
 * A reading is what a clock shows, held as a UTC date: days, weeks and months counted on it know nothing of the phone's
 * own time zone and its daylight saving.
 */
export const toWallClock = (date: DateInput, offset: number): Dayjs =>
  dayjs.utc(dayjs(date).valueOf()).add(offset, 'hour');

export const toPhoneWallClock = (date: DateInput): Dayjs => dayjs(date).local().utc(true);

/** The reading as ISO 8601 text: "2024-05-13T00:00:00+02:00". */
export function formatWallClock(reading: Dayjs, offset: number): string {
  const hours = String(Math.abs(offset)).padStart(2, '0');
  return `${reading.format('YYYY-MM-DDTHH:mm:ss')}${offset < 0 ? '-' : '+'}${hours}:00`;
}
