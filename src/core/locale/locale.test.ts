import messages from '#/i18n/messages';
import { localization } from '#/platform/localization';
import { anew } from '#test/anew';
import { getSinglePluralLocale } from './getSinglePluralLocale';
import { getSystemLocale } from './getSystemLocale';
import { isSweden, isUS, normalizeCountryCode } from './localeCodes';

afterEach(() => jest.restoreAllMocks());

const phone = (languageTag: string | null, country: string | null, facility = localization) => {
  const locales = languageTag ? [{ languageCode: languageTag.split('-')[0]!, languageTag }] : [];
  jest.spyOn(facility, 'preferredLocales').mockReturnValue(locales);
  jest.spyOn(facility, 'country').mockReturnValue(country);
};

test('every reading is reported, also one from before analytics started', () => {
  const send = jest.fn();
  const start = anew(() => ({
    ...jest.requireActual('#/platform/localization'),
    ...jest.requireActual('./getSystemLocale'),
  }));
  phone('nb-NO', null, start.localization);
  start.getSystemLocale();
  start.sendSystemLocaleReports(send);
  expect(send).toHaveBeenCalledWith({
    language: 'no',
    region: 'SE',
    defaultLanguage: 'en',
    defaultRegion: 'SE',
    deviceCountryCode: null,
    devicePrimaryLanguageCode: 'nb',
    devicePrimaryLanguageTag: 'nb-NO',
    availableLocales: [{ languageCode: 'nb', languageTag: 'nb-NO' }],
  });
  start.getSystemLocale();
  expect(send).toHaveBeenCalledTimes(2);
});

test.each([
  ['nb-NO', 'NO', { language: 'no', region: 'NO' }],
  ['nn-NO', 'NO', { language: 'no', region: 'NO' }],
  ['en-GB', 'GB', { language: 'en', region: 'UK' }],
  ['fr-FR', 'FR', { language: 'fr', region: 'FR' }],
  [null, null, { language: 'en', region: 'SE' }],
])('a phone set to %s in %s', (languageTag, country, expected) => {
  phone(languageTag, country);
  expect(getSystemLocale()).toEqual(expected);
});

test.each([
  [0, 'Coin'],
  [1, 'Coin'],
  [2, 'Coins'],
  [undefined, 'Coin'],
])('%s takes "%s"', (value, expected) => {
  const { point, points } = messages.app.commons.curencies;
  expect(getSinglePluralLocale({ value, single: point, plural: points })).toBe(expected);
});

test('market codes are exact', () => {
  expect([isSweden('sweden.local'), isUS('us'), isUS(null)]).toEqual([true, false, false]);
  expect(normalizeCountryCode('eu.dev')).toBe('SE');
});
