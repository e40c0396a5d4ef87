import { TRANSLATION_NOT_TEXT_FOUND, formatMessage, type FormatText } from '#/i18n/messages';
import { normalizeAmount, normalizeCash } from './components/InputCurrencyValue';
import { validateDonation } from './donationValidator';

test.each([
  ['12,5', '12.5'],
  ['1.2.', '1.2'],
  ['1.2.3', '1.23'],
  ['1,2,3', '1.2,3'],
  ['1,999.50', '1999.50'],
  ['1.234.567,8', '1234567.8'],
  ['1.2,', '1.2'],
  ['1,000', '1000'],
  ['1.000', '1000'],
  ['1،000', '1000'],
  ['12،5', '12.5'],
  ['1\u00a0000', '1000'],
  ["1'000", '1000'],
  ['1.234.567', '1234567'],
  ['0.500', '0.500'],
  ['$1,250.50', '1250.50'],
  ['1.250,50 kr.', '1250.50'],
  ['kr. 1.250,50', '1250.50'],
  ['1\u00a0250,50 zł', '1250.50'],
  ['\u200f1٬250.50 SEK', '1250.50'],
  ['€ 1.250,-', '1250'],
  ['1 250:-', '1250'],
  ['$.50', '.50'],
  ['2 mln', '2mln'],
  ['-100', '-100'],
])('%s is kept as %s', (typed, kept) => expect(normalizeAmount(typed)).toBe(kept));

test.each([
  ['1.99', '1.999', '1.99'],
  ['', '1,999', '1999'],
  ['2000', '1.000', '1000'],
  ['20', '20,5', '20.5'],
  ['', '1.2.34', '1.23'],
  ['100.00', '100,000', '100.00'],
  ['12.34', '1,250.50', '1250.50'],
  ['1250.50', '1,250.50', '1250.50'],
])('of cash that was "%s" and is %s, %s is kept', (before, typed, kept) =>
  expect(normalizeCash(typed, before)).toBe(kept),
);

test('"1,234,567", typed key by key, is no small amount', () => {
  const type = (shown: string, key: string) => normalizeAmount(shown + key);
  expect([...'1,234,567'].reduce(type, '')).toBe('1234567');
});

const text: FormatText = (message, ...values) => formatMessage(message, ...values) || TRANSLATION_NOT_TEXT_FOUND;
const TOO_LOW = 'Minimal amount is 1.';

test.each([
  ['20', undefined],
  ['20.01', TRANSLATION_NOT_TEXT_FOUND],
  ['25.', undefined],
  ['0.99', TOO_LOW],
  ['', TOO_LOW],
  ['1.2,3', TOO_LOW],
  ['0x10', TOO_LOW],
])('a donation of "%s" out of 20 reads %s', (amount, error) =>
  expect(validateDonation({ amount }, { balanceCash: 20, intl: { formatMessage: text } }).amount).toBe(error),
);
