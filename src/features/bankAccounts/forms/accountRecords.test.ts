import type { Bank } from '#/api/records/bank';
import { formatMessage } from '#/i18n/messages';
import { findBank, toManualAccount, validateManualAccount, type ManualValues } from './manualAccount';
import { toPaypalAccount } from './paypalAccount';
import { ACCOUNT_FORMATS, toTrustlyAccount, validateTrustlyAccount } from './trustlyAccount';

const intl = { formatMessage };
const banks: Bank[] = [
  ...['FSPA', 'SHB', 'NB', 'Nordea', 'ÖEB', 'SpG', 'SpF', 'SYD', 'Other'].map((identifier) => ['SE', identifier]),
  ...['NO', 'UK', 'US'].map((country) => [country, 'Other']),
].map(([country_code, identifier = ''], index) => ({ id: index + 2, bank: identifier, identifier, country_code }));

const errorsOf = (values: ManualValues) => validateManualAccount(values, { intl, banks });
const sent = (values: ManualValues) => JSON.parse(JSON.stringify(toManualAccount(values, findBank(banks, values)!)));
const swedish = (bank: string, accountClearing: string, accountNumber: string) => ({
  country_code: 'SE',
  name: 'Mine',
  bank,
  accountClearing,
  accountNumber,
});

describe('a Swedish account', () => {
  test.each([
    ['SHB', '6000', '12345', '000012345'],
    ['FSPA', '8123-4', '12345678', '0012345678'],
    ['FSPA', '81234', '12345678', '12345678'],
    ['FSPA', '7123', '1234567', '1234567'],
    ['SYD', '1234', '12345', '0000012345'],
    ['SYD', '1234', ' 12345 ', '0000012345'],
    ['SpG', '1234-5', '12345', '000012345'],
    ['SpF', '1234 5', '012345', '000012345'],
    ['Nordea', '3300', '199001011234', '9001011234'],
    ['NB', '3300', '200812311234', '0812311234'],
    ['NB', '3300', '1901011234', '1901011234'],
    ['NB', '3300', '0101011234', '0101011234'],
    ['NB', '3301', '199001011234', '199001011234'],
    ['ÖEB', '1200', '1234567', '1234567'],
    ['ÖEB', '4993', '123456', '123456'],
    ['ÖEB', '3367', '123456', '123456'],
    ['ÖEB', '9180', '6043367999999', '6043367999999'],
    ['Other', '1', '0234567', '0234567'],
  ])('at %s, %s %s, is sent as %s', (bank, clearing, typed, accountNumber) => {
    const values = swedish(bank, clearing, typed);
    expect([errorsOf(values).accountClearing, errorsOf(values).accountNumber]).toEqual([undefined, undefined]);
    expect(sent(values)).toEqual({
      country_code: 'SE',
      type: 'ermolo',
      name: 'Mine',
      bank: findBank(banks, values)!.id,
      accountNumber,
      accountClearing: clearing,
      personal_information: {},
    });
  });

  const clearing = 'Clearing number is invalid';
  const account = 'Enter the correct account number';
  test.each([
    ['SHB', '5999', '12345', [clearing]],
    ['SHB', '6999', '1234567890', [account]],
    ['FSPA', '1234', '1234567', [clearing, account]],
    ['FSPA', '7123', '123456', [account]],
    ['FSPA', '8123-4', '12345678901', [account]],
    ['FSPA', '', '1234567', ['Please enter your clearing number.']],
    ['SYD', '1234', '12345678901', [account]],
    ['SYD', '1234-5', '1234567890', [account]],
    ['SYD', '123', '12345', [clearing, account]],
    ['NB', '3400', '123', [clearing]],
    ['NB', '1100', '12-3', [account]],
    ['NB', '1.1e3', '1e3', [clearing, account]],
    ['SYD', '1234', '-5', [account]],
    ['Other', '-5', '1234567', [clearing]],
    ['NB', '1100', '12345678901234567890', [account]],
    ['ÖEB', '9180', '1234567890', [account]],
    ['ÖEB', '4993', '1234567', [account]],
    ['ÖEB', '5000', '6044993000000', [clearing]],
    ['Other', 'x', '12345678', [clearing, account]],
    ['Other', '1234', '', ['Please enter your account number.']],
  ])('at %s, %p %p, is refused', (bank, typedClearing, typed, expected) => {
    const { accountClearing, accountNumber } = errorsOf(swedish(bank, typedClearing, typed));
    expect([accountClearing, accountNumber].filter(Boolean)).toEqual(expected);
  });
});

describe('an account elsewhere', () => {
  const holder = {
    name: 'Mine',
    bank: 'Other',
    bankName: 'Own',
    swiftCode: 'FJORNO22',
    fullName: 'A B',
    streetAddress: 'Way 1',
    zip: '1',
    city: 'Town',
  };

  test.each([
    ['NO', 'NO8330001234567', { bank: 11, accountNumber: '-', iban: 'NO8330001234567' }],
    ['UK', 'GB33BUKB20201555555555', { bank: 12, accountNumber: '-', iban: 'GB33BUKB20201555555555' }],
    ['US', '12345678', { bank: 13, accountNumber: '12345678' }],
  ])('%s goes to a bank of that country', (country_code, accountNumber, fields) => {
    const values = { ...holder, country_code, accountNumber };
    expect(Object.keys(errorsOf(values))).toEqual(['accountClearing']);
    expect(sent(values)).toEqual({
      country_code,
      type: 'ermolo',
      name: 'Mine',
      bankName: 'Own',
      accountClearing: '-',
      swift: 'FJORNO22',
      personal_information: { fullname: 'A B', city: 'Town', street_address: 'Way 1', zip: '1' },
      ...fields,
    });
  });

  test.each([
    [{ country_code: 'NO', accountNumber: 'NO8330001234568' }, 'accountNumber'],
    [{ country_code: 'NO', accountNumber: 'FI1410093000123458' }, 'accountNumber'],
    [{ country_code: 'DE', accountNumber: 'DE89370400440532013000' }, 'accountNumber'],
    [{ country_code: 'US', accountNumber: '1234567' }, 'accountNumber'],
    [{ swiftCode: 'FJORNO2' }, 'swiftCode'],
    [{ bankName: undefined }, 'bankName'],
    [{ bank: 'Closed' }, 'bank'],
  ])('%j fails on %s', (values, field) => {
    expect(errorsOf({ ...holder, ...values })).toHaveProperty(field);
  });

  test('a bank and a clearing number from before a change of country go along', () => {
    const values = { ...swedish('SHB', '6000', 'NO8330001234567'), country_code: 'NO' };
    expect(sent(values)).toMatchObject({ bank: 3, accountClearing: '6000', accountNumber: '-' });
  });
});

describe('details for Trustly', () => {
  const failing = (country_code: string, accountNumber: string, accountClearing?: string) =>
    validateTrustlyAccount({ country_code, accountNumber, accountClearing }, { intl });

  test.each(Object.keys(ACCOUNT_FORMATS))('the example of %s passes, and not with a blank in it', (country) => {
    const { example } = ACCOUNT_FORMATS[country]!;
    expect(failing(country, example).accountNumber).toBeUndefined();
    expect(failing(country, `${example.slice(0, 4)} ${example.slice(4)}`).accountNumber).toBeDefined();
  });

  test.each([
    ['US', '12345678', undefined, 'accountNumber'],
    ['DE', 'de89370400440532013000', undefined, 'accountNumber'],
    ['SE', '1234567890123456', '1234', 'accountNumber'],
    ['SE', '1', '123456', 'accountClearing'],
    ['UK', '12345678', '12345', 'accountClearing'],
  ])('%s %s %s fails on %s', (country, number, clearing, field) => {
    expect(failing(country, number, clearing)).toHaveProperty(field);
  });

  test('a clearing number is sent as the bank’s number', () => {
    const values = { firstName: 'A', lastName: 'B', country_code: 'UK', accountNumber: '12345678' };
    const bankDetails = { countryCode: 'UK', accountNumber: '12345678' };
    expect(toTrustlyAccount(values)).toStrictEqual({ firstname: 'A', lastname: 'B', type: 'trustly', bankDetails });
    expect(toTrustlyAccount({ ...values, accountClearing: '123456' }).bankDetails.bankNumber).toBe('123456');
  });
});

test('a PayPal id stands for name, number and receiver', () => {
  expect(toPaypalAccount({ type: 'PAYPAL_ID', email: 'old', paypalid: 'AB12' })).toEqual({
    name: 'AB12',
    bank: 1,
    accountNumber: 'AB12',
    paypal_receiver: 'AB12',
    paypal_recipient_type: 'PAYPAL_ID',
    accountClearing: '-',
    swift: '-',
    type: 'paypal',
  });
});
