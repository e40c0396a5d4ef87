import { normalizePhoneNumber } from './normalizePhoneNumber';
import { parsePhoneNumber } from './parsePhoneNumber';

test.each([
  ['46 070-123 45 67', '+46701234567'],
  ['+44 (0)20 7946 0018', '+442079460018'],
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
