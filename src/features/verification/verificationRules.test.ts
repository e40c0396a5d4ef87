import { formatMessage } from '#/i18n/messages';
import { validatePhone } from './verificationRules';

test.each([
  ['4670-1234567', undefined],
  ['4670', 'Invalid phone number.'],
  ['4670-', 'Invalid phone number.'],
  ['46--701', 'Invalid phone number.'],
  ['', 'Phone number is required. Invalid phone number.'],
])('the phone number "%s"', (phone, error) => {
  expect(validatePhone({ phone }, { intl: { formatMessage } }).phone).toBe(error);
});
