import {
  ExchangeCurrencyHelper,
  normalizeCurrencySymbol,
  normalizeCurrencySymbolISO,
  normalizeNumber,
} from './ExchangeCurrencyHelper';

const {
  baseCurrencyConversionAndFormatting,
  baseCurrencyToMoney,
  currancyFormatting,
  currencyMarkFormat,
  CurrencyWithMoney,
  moneyToBaseCurrency,
} = ExchangeCurrencyHelper;

describe('whole cents', () => {
  test.each([
    [0.125, 0.13], // exactly half
    [-0.125, -0.13],
    [1.115, 1.11], // stored a little below the half
    [1.005, 1],
    [10.999, 11],
    ['150.00', 150],
  ])('the nearest to %s is %s', (value, cents) => expect(normalizeNumber(value, true)).toBe(cents));

  test.each([
    [10.999, 10.99],
    [1.13, 1.13], // 1.13 × 100 is stored just below 113
    [0.3 - 0.1, 0.2],
    [1.1299999, 1.12],
    [1234567.13, 1234567.13],
    [0.009, 0],
    [-1.234, -1.24],
  ])('what can be spent of %s is %s', (value, cents) => expect(normalizeNumber(value, true, false)).toBe(cents));

  test.each(['a lot', '', null, undefined])('%j is no number and stays', (value) =>
    expect(normalizeNumber(value, true)).toBe(value),
  );
});

test('converts both ways, texts of forms too', () => {
  expect(baseCurrencyToMoney(3, 0.1)).toBe(0.3);
  expect(baseCurrencyToMoney(1.13, 1, true)).toBe(1.13);
  expect(baseCurrencyToMoney(1.13, 1, true, false)).toBe(1.13);
  expect(moneyToBaseCurrency('100', 4)).toBe(25);
  expect(moneyToBaseCurrency(100, 3)).toBe(100 / 3);
  expect(moneyToBaseCurrency(100, 3, true)).toBe(33.33);
  expect(baseCurrencyToMoney(undefined, 2)).toBeUndefined();
});

test.each([undefined, null, 0, NaN])('with the rate %s there is no amount to show or to pay', (rate) => {
  expect(moneyToBaseCurrency(100, rate)).toBeNaN();
  expect(baseCurrencyToMoney(100, rate, true, false)).toBeNaN();
  expect(CurrencyWithMoney(100, rate, 'SEK')).toBeNull();
  expect(baseCurrencyConversionAndFormatting(100, rate, 'SEK')).toBe('');
  expect(currencyMarkFormat(baseCurrencyToMoney(100, rate), 'SEK')).toBe('');
});

test.each([
  [12, 'SEK', '12 SEK'],
  [12.5, 'SEK', '12.50 SEK'],
  [12.5, 'EUR', '€12.50'],
  [-3, '£', '£-3'],
  [3, 'kr', '3 kr'],
  [1234567.891, 'USD', '$1234567.89'],
  [3, 'XYZ', '3 '],
])('writes %d %s as "%s"', (amount, currency, text) => expect(currancyFormatting(amount, currency)).toBe(text));

test('marks an amount without rounding it', () => {
  expect(currencyMarkFormat('7.5', 'USD')).toBe('$7.5');
  expect(currencyMarkFormat(7.255, 'NOK')).toBe('7.255 NOK');
});

test('converts and writes in one step', () => {
  expect(CurrencyWithMoney(10, 1.5, 'USD')).toBe('$15 ');
  expect(CurrencyWithMoney(10, 0.1, 'NOK')).toBe('1 NOK');
  expect(CurrencyWithMoney(10, 0.125, 'kr')).toBe('1.25 kr');
  expect(CurrencyWithMoney(0, 1.5, 'USD')).toBe(0);
  expect(baseCurrencyConversionAndFormatting(10.999, 1, 'EUR')).toBe('€10.99');
});

test.each([
  ['SEK', 'sv', 'SE', 'kr'],
  ['SEK', 'en', 'SE', 'SEK'],
  ['SEK', 'sv', 'NO', 'SEK'],
  ['NOK', 'no', 'NO', 'kr'],
  ['EUR', 'fi', 'FI', '€'],
  [null, 'sv', 'SE', null],
])('%s in the language %s and the country %s shows as %s', (currency, language, countryCode, symbol) => {
  expect(normalizeCurrencySymbol({ currency, language, countryCode })).toBe(symbol);
});

test('the international symbol knows no "kr"', () => {
  expect(['SEK', 'GBP'].map((currency) => normalizeCurrencySymbolISO({ currency }))).toEqual(['SEK', '£']);
});
