import { localization } from '.';

test.each([
  [['C'], [], null],
  [['en-US@posix', 'sv-SE', 'en'], ['sv-SE', 'en'], 'SE'],
])('of %j only languages count', (languages, tags, country) => {
  Object.assign(globalThis, { navigator: { languages } });
  expect(localization.preferredLocales().map(({ languageTag }) => languageTag)).toEqual(tags);
  expect(localization.country()).toBe(country);
});
