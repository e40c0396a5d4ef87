import { formatMessage } from '#/i18n/messages';
import { validatePhone } from './verificationRules';

test.each([
  ['4670-1234567', undefined],
  ['4670', 'Invalid phone number.'],
  ['4670-', 'Invalid phone number.'],
  ['46--701', 'Invalid phone number.'],
  ['', 'Phone number is required. Invalid phone number.'],
  ['46+4532123456', 'Invalid phone number.'],
  ['46+4740612345', 'Phone numbers from this country can’t be used here.'],
])('the phone number "%s"', (phone, error) => {
  expect(validatePhone({ phone }, { countries: ['SE', 'DK'], intl: { formatMessage } }).phone).toBe(error);
});
