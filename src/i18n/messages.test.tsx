import { renderHook } from '@testing-library/react-native';
import { browserText } from '#/platform/shared/browserTexts';
import en from './catalogs/en';
import { createLanguage } from './createLanguage';
import messages, { formatMessage, intlDefualt, setIntl, useText, type TextDescriptor } from './messages';

afterEach(() => setIntl(intlDefualt));

const texts = Object.entries(en);
const { form, gift, household, houseHold, scanner, stations, deleteAccount } = messages.app;

describe('the English catalog', () => {
  const nodeOf = (id: string) =>
    id.split('.').reduce<unknown>((node, segment) => (node as Record<string, unknown>)[segment], messages);

  test('has a descriptor at the path of every id', () => {
    expect(texts.filter(([id, text]) => (nodeOf(id) as TextDescriptor).defaultMessage !== text)).toEqual([]);
    expect(texts.filter(([id]) => (nodeOf(id) as TextDescriptor).id !== id)).toEqual([]);
  });

  test('uses no syntax but plain placeholders', () => {
    expect(texts.filter(([, text]) => /[{}]|''/.test(text.replace(/{\w+}/g, '')))).toEqual([]);
  });

  test('keeps the order in which forms offer their reasons', () => {
    expect(Object.keys(scanner.productCard.report.reason)).toEqual(['name', 'material', 'photo', 'ageRestricted']);
    expect(Object.keys(stations.reportScreen.reasons).at(-1)).toBe('station_other');
    expect(Object.keys(deleteAccount.options).indexOf('other_reason')).toBe(3);
  });
});

describe('formatMessage', () => {
  test('tells a text from its children and from its look-alike', () => {
    expect(formatMessage(form.field.gender)).toBe('Gender');
    expect(formatMessage(form.field.gender.other)).toBe('Other');
    expect(formatMessage(houseHold.privateBag)).toBe('Your bag');
    expect(household).not.toHaveProperty('privateBag');
  });

  test('speaks the installed language, and English where that lacks a text', () => {
    setIntl(
      createLanguage('da', { 'app.gift.descCash': 'Du har lige fået {cash}!', 'app.browser.copied': 'Kopieret' }),
    );
    expect(browserText('copied')).toBe('Kopieret');
    expect(formatMessage(gift.descCash, { cash: '5 kr' })).toBe('Du har lige fået 5 kr!');
    expect(formatMessage(gift.descPoints, { points: 3 })).toBe('You just got 3 Coins!');
  });

  test.each([
    [{ a: 0, b: '{a} $&' }, "d'0, {a} $& 0"],
    [{ a: null, b: undefined }, "d',  "],
    [{ b: 'two' }, "d'{a}, two {a}"],
  ])('fills in %j', (values, expected) => {
    const descriptor: TextDescriptor = { id: 'none', defaultMessage: "d'{a}, {b} {a}" };
    expect(formatMessage(descriptor, values)).toBe(expected);
  });

  test('is empty without a descriptor', () => {
    expect(formatMessage(undefined)).toBe('');
  });

  test('asks for the values that the text names', () => {
    // @ts-expect-error -- `cash` is missing
    const format = () => formatMessage(gift.descCash);
    // @ts-expect-error -- no such text
    const unknown = messages.app.gift.descCoins;
    expect([typeof format, unknown]).toEqual(['function', undefined]);
  });
});

test.each(['' as const, undefined, { id: '', defaultMessage: 'A text' }])(
  'marks a text without id: %j',
  (descriptor) => {
    const { result } = renderHook(() => useText());
    expect(result.current(descriptor)).toBe('TEXT_NOT_FOUND');
  },
);
