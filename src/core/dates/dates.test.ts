import { act, renderHook } from '@testing-library/react-native';
import { setTimeZone } from '#test/setTimeZone';
import { noteServiceTime } from '../time/serviceClock';
import { betweenDates, getDaysBetweenDates, getSecondsBetweenDates } from './betweenDates';
import { dayjs } from './dayjs';
import {
  formatDateddddMMMD,
  formatDateMMMDDYYYY,
  formatDateMMMMD,
  formatDateRange,
  formatDateYYYYMMDD,
  humanizeDate,
} from './formatDate';
import { timeLeft } from './timeLeft';
import { useThisMinute, useToday } from './useToday';

const now = dayjs('2024-03-31T00:05:00');

const home = process.env.TZ;

beforeEach(() => {
  jest.useFakeTimers({ now: now.toDate() });
});
afterEach(() => {
  jest.useRealTimers();
  dayjs.locale('en');
  setTimeZone(home);
});

test('the day key is the local day, also just after midnight', () => {
  expect(formatDateYYYYMMDD(now.toISOString())).toBe('2024-03-31');
  expect(formatDateYYYYMMDD('2024-03-31')).toBe(dayjs().format('YYYY-MM-DD'));
});

test('no date gives no text', () => {
  expect([undefined, null, 'soon'].map(formatDateMMMMD)).toEqual(['', '', '']);
  expect(humanizeDate(undefined)).toBe('');
});

test.each([
  ['en', 'March 31', 'Mar 31, 2024'],
  ['sv', '31 mars', '31 mar 2024'],
  ['de', '31. März', '31. März 2024'],
  ['fi', '31. maaliskuuta', '31. maalisk. 2024'],
  ['ro', '31 martie', '31 mart. 2024'],
  ['es', '31 de marzo', '31 de mar de 2024'],
  ['ru', '31 марта', '31 мар. 2024 г.'],
])('names and their order follow the locale %s', (locale, day, date) => {
  dayjs.locale(locale);
  expect([formatDateMMMMD('2024-03-31'), formatDateMMMDDYYYY('2024-03-31')]).toEqual([day, date]);
});

test('a month by itself, a weekday and the time left are in the app’s own Finnish, Romanian and Norwegian', () => {
  const write = (locale: string) => {
    dayjs.locale(locale);
    return `${dayjs().format('MMM')}, ${formatDateddddMMMD(new Date())}, ${timeLeft('2024-03-31T01:05:00').text}`;
  };
  expect(['fi', 'ro', 'nn'].map(write)).toEqual([
    'maalis, sunnuntai, 31. maalisk., tunti',
    'mart., duminică, 31 mart., o oră',
    'mars, søndag, 31. mars, en time',
  ]);
});

test.each([
  ['2024-03-31', '2024-03-31', 0],
  ['2024-03-30', '2024-03-31', 1],
  ['2024-03-31', '2024-04-01', 1],
  ['2024-03-24', '2024-03-31', 7],
])('from %s to %s are %i days', (from, to, days) => {
  expect(getDaysBetweenDates(from, to)).toBe(days);
});

test('counts whole units only', () => {
  expect(betweenDates('hour', now.subtract(59, 'minute'), now)).toBe(0);
  expect(betweenDates('hour', now.subtract(61, 'minute'), now)).toBe(1);
  expect(getSecondsBetweenDates(new Date(), now.add(30, 'second'))).toBe(30);
  expect(getSecondsBetweenDates(new Date(), now.subtract(5, 'second'))).toBe(-5);
});

test.each([
  ['2024-03-31T00:01:00', 'Today'],
  ['2024-03-30T23:59:00', 'Yesterday'],
  ['2024-03-29T23:59:00', 'March 29, 2024'],
])('%s is "%s"', (date, label) => {
  expect(humanizeDate(date)).toBe(label);
});

test.each([
  ['2024-03-03', '2024-04-17', 'Ended', 'Mar 3 – Apr 17'],
  ['2024-03-03', '2024-03-17', '', 'Mar 3 – Mar 17'],
  ['2024-03-03', '2024-03-03', '', 'Mar 3'],
  ['2024-03-03', '2024-03-17', 'Ended', 'Ended Mar 17'],
  ['2023-12-20', '2024-04-05', '', 'Dec 20 – Apr 5'],
  ['2023-12-03', '2023-12-17', '', 'Dec 3 – Dec 17, 2023'],
  ['2022-12-20', '2023-01-05', '', 'Dec 20, 2022 – Jan 5, 2023'],
  ['2023-12-03', '2023-12-17', 'Ended', 'Ended Dec 17, 2023'],
])('the period from %s to %s, with "%s" for its end: "%s"', (start, end, ended, period) => {
  expect(formatDateRange(start, end, ended)).toBe(period);
});

test.each([
  [110, { text: 'an hour', hours: 1, expire: false }],
  [23 * 60 + 50, { text: '23 hours', hours: 23, expire: false }],
  [46 * 60, { text: 'a day', hours: 46, expire: false }],
  [0, { text: '', hours: 0, expire: true }],
  [-60, { text: '', hours: 0, expire: true }],
])('%i minutes ahead never promises more time than is left', (minutes, left) => {
  expect(timeLeft(now.add(minutes, 'minute').toISOString())).toEqual(left);
});

test('in the hour that comes twice, a minute lasts a minute', () => {
  setTimeZone('Europe/Stockholm');
  const second = dayjs('2027-10-31T01:30:20Z');
  jest.setSystemTime(second.toDate());
  const { result } = renderHook(useThisMinute);
  expect([result.current, jest.getTimerCount()]).toEqual([second.valueOf() - 20_000, 1]);
  act(() => void jest.advanceTimersByTime(39_999));
  expect(result.current).toBe(second.valueOf() - 20_000);
  act(() => void jest.advanceTimersByTime(1));
  expect(result.current).toBe(second.valueOf() + 40_000);
});

test.each([-5, 0, 5])('on a phone whose clock is %i hours ahead the service’s says what is left and over', (hours) => {
  const really = now.subtract(hours, 'hour');
  noteServiceTime(really.toISOString(), Date.now());
  const end = really.add(3, 'hour');
  expect(timeLeft(end).text).toBe('3 hours');
  expect(formatDateRange(really, end, 'Ended')).not.toMatch('Ended');
  expect(formatDateRange(really, really.subtract(1, 'minute'), 'Ended')).toMatch('Ended');
  expect(renderHook(useThisMinute).result.current).toBe(really.valueOf());
});

test('"today" is the service’s day where the user is, as soon as the service has told the time', () => {
  setTimeZone('Europe/Stockholm');
  jest.setSystemTime(dayjs('2027-06-11T00:30').toDate());
  const { result } = renderHook(useToday);
  expect(dayjs(result.current).format('MM-DD HH')).toBe('06-11 00');
  act(() => noteServiceTime('2027-06-09T22:30:00Z', Date.now()));
  expect(dayjs(result.current).format('MM-DD HH')).toBe('06-10 00');
  expect(['2027-06-09T21:59Z', '2027-06-09T22:29Z'].map(humanizeDate)).toEqual(['Yesterday', 'Today']);
  act(() => void jest.advanceTimersByTime(23.5 * 60 * 60_000));
  expect(dayjs(result.current).format('MM-DD HH')).toBe('06-11 00');
});
