import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import isBetween from 'dayjs/plugin/isBetween';
import isoWeek from 'dayjs/plugin/isoWeek';
import isSameOrBefore from 'dayjs/plugin/isSameOrBefore';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';
import 'dayjs/locale/ar';
import 'dayjs/locale/da';
import 'dayjs/locale/de';
import 'dayjs/locale/es';
import finnish from 'dayjs/locale/fi';
import 'dayjs/locale/fr';
import 'dayjs/locale/it';
import 'dayjs/locale/nl';
import bokmal from 'dayjs/locale/nb';
import 'dayjs/locale/pl';
import 'dayjs/locale/pt';
import romanian from 'dayjs/locale/ro';
import 'dayjs/locale/ru';
import 'dayjs/locale/sv';
import 'dayjs/locale/tr';

type Parsed = { date: unknown };
type Parser = { parse(config: Parsed): void };

// A database has "0000-00-00" for no date. By itself the library takes it for one of 1899.
dayjs.extend((_options, { prototype }) => {
  const { parse } = prototype as unknown as Parser;
  Object.assign(prototype, {
    parse(this: Parser, config: Parsed) {
      const isNone = typeof config.date === 'string' && config.date.startsWith('0000-00');
      parse.call(this, isNone ? { ...config, date: null } : config);
    },
  });
});
dayjs.extend(customParseFormat);
dayjs.extend(isBetween);
dayjs.extend(isoWeek);
dayjs.extend(isSameOrBefore);
dayjs.extend(localizedFormat);
dayjs.extend(utc);
dayjs.extend(relativeTime, {
  // Whole units that have really passed or are really left: an hour and 50 minutes are "an hour".
  rounding: Math.floor,
  thresholds: [
    { l: 's', r: 59, d: 'second' },
    { l: 'm', r: 1 },
    { l: 'mm', r: 59, d: 'minute' },
    { l: 'h', r: 1 },
    { l: 'hh', r: 23, d: 'hour' },
    { l: 'd', r: 1 },
    { l: 'dd', r: 29, d: 'day' },
    { l: 'M', r: 1 },
    { l: 'MM', r: 11, d: 'month' },
    { l: 'y', r: 1 },
    { l: 'yy', d: 'year' },
  ],
});

const inLowerCase = (names: string[] = []) => names.map((name) => name.toLowerCase());
/** "tammi" by itself, but "3. tammik." in a date. */
const finnishMonths =
  (names: string[] = []) =>
  (date: dayjs.Dayjs, pattern: string) =>
    names[date.month()] + (/D/.test(pattern) ? 'k.' : '');

// Where the library has it otherwise.
Object.assign(romanian, {
  months: inLowerCase(romanian.months),
  monthsShort: inLowerCase(romanian.monthsShort),
  weekdays: inLowerCase(romanian.weekdays),
});
Object.assign(finnish, { monthsShort: finnishMonths(finnish.monthsShort) });
// The app's Norwegian is Bokmål, and has the code of the other one.
dayjs.locale({ ...bokmal, name: 'nn' }, undefined, true);

export type { ConfigType as DateInput, Dayjs, OpUnitType, QUnitType } from 'dayjs';
export { dayjs };
