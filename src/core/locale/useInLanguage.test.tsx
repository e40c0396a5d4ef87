import { act, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { simulateAppState } from '#/platform/appState/index.web';
import { dayjs } from '../dates/dayjs';
import { formatDateMMMMD, humanizeDate } from '../dates/formatDate';
import { useToday } from '../dates/useToday';
import { LocaleContext, useInLanguage } from './useInLanguage';

const Day = memo(function Day() {
  const day = useInLanguage(formatDateMMMMD);
  return <Text>{day('2026-03-05')}</Text>;
});

function inLocale(locale: string) {
  dayjs.locale(locale);
  return (
    <LocaleContext value={locale}>
      <Day />
    </LocaleContext>
  );
}

afterEach(() => {
  dayjs.locale('en');
  jest.useRealTimers();
});

test('a date on screen follows the language', () => {
  render(inLocale('en'));
  expect(screen.getByText('March 5')).toBeOnTheScreen();
  screen.rerender(inLocale('sv'));
  expect(screen.getByText('5 mars')).toBeOnTheScreen();
});

const DayHeading = memo(function DayHeading() {
  const day = useInLanguage(humanizeDate, useToday());
  return <Text>{day('2026-03-05')}</Text>;
});

test('"Today" is yesterday after midnight, also when the phone has slept through it', () => {
  jest.useFakeTimers({ now: new Date('2026-03-05T23:59:00') });
  render(<DayHeading />);
  expect(screen.getByText('Today')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText('Yesterday')).toBeOnTheScreen();
  jest.setSystemTime(new Date('2026-03-07T08:00:00'));
  act(() => simulateAppState('background'));
  expect(screen.getByText('March 5, 2026')).toBeOnTheScreen();
});
