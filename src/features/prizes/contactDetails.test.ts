import { formatMessage } from '#/i18n/messages';
import { validateContactDetails } from './contactDetails';

test.each([
  ['+46 70-123 45 67', undefined],
  ['070 123 45 67', undefined],
  ['12', 'Invalid phone number.'],
  ['Birch Lane 4', 'Invalid phone number.'],
  [' ', 'Phone number is required.'],
  [undefined, 'Phone number is required.'],
])('a courier can call %j: %j', (phone, error) => {
  expect(validateContactDetails({ phone }, { intl: { formatMessage } }).phone).toBe(error);
});
