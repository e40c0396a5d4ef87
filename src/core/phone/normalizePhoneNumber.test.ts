import { normalizePhoneNumber } from './normalizePhoneNumber';
import { parsePhoneNumber } from './parsePhoneNumber';

test.each([
  ['46 070-123 45 67', '+46701234567'],
  ['+44 (0)20 7946 0018', '+442079460018'],
  ['0046 70 123 45 67', '+46701234567'],
  // After a chosen calling code.
  ['46' + '0046701234567', '+46701234567'],
  ['44' + '44 7712 345678', '+447712345678'],
  ['46' + '46 12 34 56', '+4646123456'],
  ['49' + '0151 23456789', '+4915123456789'],
  ['49' + '49 170 1234567', '+491701234567'],
  ['47' + '0 406 12 345', '+4740612345'],
  ['1876' + '876 555 1234', '+18765551234'],
  ['1876' + '1 876 210 1234', '+18762101234'],
  ['1809' + '829 234 5678', '+18292345678'],
  // Too long: its last ten digits are somebody else's number.
  ['1' + '212 234 5678 901', '+12122345678901'],
  // Here the zero belongs to the number.
  ['+39 06 6982 1234', '+390669821234'],
  ['+225 01 23 45 67 89', '+2250123456789'],
  ['call me', '+call me'],
  ['', '+'],
  [undefined, '+'],
])('%j becomes %s', (text, phone) => expect(normalizePhoneNumber(text)).toBe(phone));

test('takes a number apart', () => {
  expect(parsePhoneNumber('46701234567')).toEqual({ countryName: 'SE', countryCode: '46', number: '701234567' });
  expect(parsePhoneNumber('070')).toEqual({});
});
