import { formatMessage } from '#/i18n/messages';
import { validateRegistration } from './registrationRules';

const SHORT = 'Should not be less than 6 characters.';
const PLAIN = 'The password must contain at least 6 characters and 1 digit/symbol.';

test.each([
  [undefined, 'Password is required.'],
  ['abcdef', PLAIN],
  ['123456', PLAIN],
  ['abcd1', SHORT],
  ['abc', `${SHORT} ${PLAIN}`],
  ['abcde!', undefined],
  ['abcdefghiö', undefined],
])('the password %s gives: %s', (password, message) => {
  expect(validateRegistration({ password }, { intl: { formatMessage } }).password).toBe(message);
});
