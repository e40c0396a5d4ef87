import { render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { dayjs } from '../dates/dayjs';
import { formatDateMMMMD } from '../dates/formatDate';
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

test('a date on screen follows the language', () => {
  render(inLocale('en'));
  expect(screen.getByText('March 5')).toBeOnTheScreen();
  screen.rerender(inLocale('sv'));
  expect(screen.getByText('5 mars')).toBeOnTheScreen();
});
