import { render } from '@testing-library/react-native';
import { dayjs } from '../dates/dayjs';
import { LANGUAGES, MOMENT_MAP_LANGUAGES, SUPPORTED_APP_LANGUAGES } from './locales';
import { DOMAINS } from './markets';

test('every market starts in a language that the user can choose, and shows its flag', () => {
  const languages = LANGUAGES.map(({ value }) => value);
  for (const { defaultLanguage, img: Flag } of DOMAINS) {
    expect(languages).toContain(defaultLanguage);
    if (Flag) expect(render(<Flag />).toJSON()).toBeTruthy();
  }
});

test('the date library speaks every language that the app starts in or offers', () => {
  const codes = [...SUPPORTED_APP_LANGUAGES, ...LANGUAGES.map(({ value }) => value)];
  const spoken = codes.map((code) => MOMENT_MAP_LANGUAGES[code]);
  expect(spoken.map((name) => dayjs().locale(String(name)).locale())).toEqual(spoken);
});
