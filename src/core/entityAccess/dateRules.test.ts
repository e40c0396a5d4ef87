import { setTimeZone } from '#test/setTimeZone';
import { dayjs } from '../dates/dayjs';
import { getIntervalByType } from './getIntervalByType';
import { getUnlockedDate, isEndDateLessThanUnlockDate } from './getUnlockedDate';
import { isDateBetweenRangeByDate, isDateBetweenRangeByInterval } from './isDateBetweenRange';
import { isLockedByDates } from './isLockedByDates';

const home = process.env.TZ;

const setNow = (now: string) => jest.setSystemTime(new Date(now));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  dayjs.locale('en');
  setTimeZone(home);
});

describe.each(['UTC', 'Europe/Stockholm', 'Pacific/Auckland', 'America/Los_Angeles', 'Asia/Kolkata'])(
  'on a phone in %s',
  (zone) => {
    beforeEach(() => setTimeZone(zone));

    test.each([
      // The week turns when it is Monday in Sweden, whatever day the phone shows.
      ['2024-05-12T21:59:59Z', 'WEEK', 1, 'SE', '2024-05-06T00:00:00+02:00', '2024-05-12T23:59:59+02:00'],
      ['2024-05-12T22:00:00Z', 'WEEK', 1, 'SE', '2024-05-13T00:00:00+02:00', '2024-05-19T23:59:59+02:00'],
      ['2024-05-15T12:00:00Z', 'WEEK', 2, 'sweden.dev', '2024-05-06T00:00:00+02:00', '2024-05-19T23:59:59+02:00'],
      ['2024-05-15T12:00:00Z', 'WEEK', Infinity, 'UK', '2024-05-13T00:00:00+00:00', '2024-05-19T23:59:59+00:00'],
      // Months of every length, over the new year and over the night when the phone's clock changes.
      ['2024-03-31T21:59:59Z', 'MONTH', 2, 'SE', '2024-02-01T00:00:00+02:00', '2024-03-31T23:59:59+02:00'],
      ['2024-03-31T22:00:00Z', 'MONTH', 2, 'SE', '2024-03-01T00:00:00+02:00', '2024-04-30T23:59:59+02:00'],
      ['2024-01-31T12:00:00Z', 'MONTH', 3, 'TR', '2023-11-01T00:00:00+03:00', '2024-01-31T23:59:59+03:00'],
      ['2024-04-06T22:30:00Z', 'DAY', 9, 'US', '2024-04-07T00:00:00+02:00', '2024-04-07T23:59:59+02:00'],
    ])('at %s %s × %s in %s', (now, type, count, market, from, to) => {
      setNow(now);
      expect(getIntervalByType(type, count, market)).toEqual({ from, to });
    });

    test('days count back from now, to the millisecond', () => {
      setNow('2024-03-31T22:30:00.500Z');
      expect(getIntervalByType('DAYS', 2, 'SE')).toEqual({ from: '2024-03-30T00:30:00+02:00', to: new Date() });
      expect(isDateBetweenRangeByInterval('DAYS', 2, 'SE')).toBe(true);
      expect(isDateBetweenRangeByInterval('DAYS', 2, 'SE', '2024-03-29T22:29:59.999Z')).toBe(false);
    });

    test('both ends belong to the range', () => {
      setNow('2024-05-15T12:00:00Z');
      const isThisWeek = (date: string) => isDateBetweenRangeByInterval('WEEK', 1, 'SE', date);
      expect(
        ['2024-05-12T21:59:59Z', '2024-05-12T22:00:00Z', '2024-05-19T21:59:59Z', '2024-05-19T22:00:00Z'].map(
          isThisWeek,
        ),
      ).toEqual([false, true, true, false]);
    });
  },
);

test('an unlimited challenge lasts to its end; an unknown type is no time at all', () => {
  setTimeZone('Europe/Stockholm');
  setNow('2024-05-15T12:00:00Z');
  const end = '2024-06-30T21:59:59Z';
  expect(getIntervalByType('INFINITY', 1, 'SE', null, end)).toEqual({
    from: '2017-01-01T01:00:00+02:00',
    to: new Date(end),
  });
  expect(getIntervalByType('YEAR', 1, 'SE')).toEqual({});
  expect(isDateBetweenRangeByInterval('YEAR', 1, 'SE')).toBe(false);
});

test('a range is asked about now, or about the date that follows the market', () => {
  setNow('2024-05-15T12:00:00Z');
  expect(isDateBetweenRangeByDate('2024-05-01', '2024-05-31', 'SE')).toBe(true);
  expect(isDateBetweenRangeByDate('2024-05-01', '2024-05-31', 'SE', '2024-06-02')).toBe(false);
  expect(isDateBetweenRangeByDate('2024-05-01', undefined, 'SE')).toBe(false);
});

describe('unlocking', () => {
  beforeEach(() => setTimeZone('UTC'));

  test.each([
    ['WEEK', 1, '2024-05-12T12:00:00Z', '2024-05-13'], // won on a Sunday
    ['WEEK', 1, '2024-05-13T00:00:00Z', '2024-05-20'], // won on a Monday
    ['MONTH', 1, '2024-01-31T12:00:00Z', '2024-02-01'],
    ['DAY', 2, '2024-02-28T23:59:59Z', '2024-03-01'],
  ])('%s × %i after %s is %s in every language', (type, interval, start, day) => {
    for (const locale of ['en', 'sv', 'ar']) {
      dayjs.locale(locale);
      expect(getUnlockedDate(type, interval, 'SE', start)).toBe(`${day}T02:00:00+02:00`);
    }
  });

  const won = {
    status: 'SUCCESS',
    achievedAt: '2024-05-08T12:00:00Z',
    achievement: {
      trophy_type: 'recurring',
      type_interval: 'WEEK',
      user_redeem_interval: 1,
      end_date: '2024-12-31T23:59:59+00:00',
      range: { from: '2024-05-06T00:00:00+02:00', to: '2024-05-12T23:59:59+02:00' },
    },
  };

  test('a trophy that was won is locked until the next week begins', () => {
    setNow('2024-05-12T23:59:59Z');
    expect(isLockedByDates(won, 'SE')).toEqual({
      isLocked: true,
      unlockDate: 'May 13',
      completeByDate: 'May 12',
      unlockDateNoFormat: '2024-05-13T02:00:00+02:00',
    });
    setNow('2024-05-13T00:00:00Z');
    expect(isLockedByDates(won, 'SE').isLocked).toBe(false);
  });

  test('dates show as in the market, the nearer end first', () => {
    setTimeZone('Asia/Tokyo');
    setNow('2024-05-10T12:00:00Z');
    expect(isLockedByDates(won, 'SE').completeByDate).toBe('May 12');
    const endsFirst = { ...won, achievement: { ...won.achievement, end_date: '2024-05-11T23:59:59+09:00' } };
    expect(isLockedByDates(endsFirst, 'SE').completeByDate).toBe('May 11');
  });

  test('nothing is locked that was not won', () => {
    setNow('2024-05-10T12:00:00Z');
    const open = { isLocked: false, unlockDate: null, unlockDateNoFormat: null };
    expect(isLockedByDates({ ...won, status: 'PENDING' }, 'SE')).toMatchObject(open);

    const photos = { status: 'PENDING', achievement: { ...won.achievement, trophy_type: 'image_recycling' } };
    expect(isLockedByDates(photos, 'SE')).toMatchObject(open);
    const proved = { ...photos, extraInfo: { achieved_at_level_1: '2024-05-08T12:00:00Z' } };
    expect(isLockedByDates(proved, 'SE').isLocked).toBe(true);
    const toRecycle = { ...proved, achievement: { ...proved.achievement, need_to_recycle: true } };
    expect(isLockedByDates(toRecycle, 'SE')).toMatchObject(open);
  });

  test('a challenge without an interval is open again at once', () => {
    setNow('2024-05-10T12:00:00.500Z');
    const unlimited = { ...won, achievement: { ...won.achievement, type_interval: 'INFINITY' } };
    expect(isLockedByDates(unlimited, 'SE').isLocked).toBe(false);
  });

  test('an end at the very moment of unlocking comes too early', () => {
    const unlock = '2024-05-13T02:00:00+02:00';
    expect(isEndDateLessThanUnlockDate('2024-05-13T00:00:00Z', unlock)).toBe(true);
    expect(isEndDateLessThanUnlockDate('2024-05-13T00:00:00.001Z', unlock)).toBe(false);
  });
});
