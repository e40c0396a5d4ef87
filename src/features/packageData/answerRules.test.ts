import { formatMessage } from '#/i18n/messages';
import { validateAnswers } from './answerRules';

test.each([
  [undefined, 'Please fill in this field.'],
  ['   ', 'Please fill in this field.'],
  ['x'.repeat(101), 'Should not be more than 100 characters.'],
  ['Jam 🍓', 'Please leave out emojis.'],
  ['x'.repeat(100), undefined],
])('the name %j is answered with %j', (name, error) => {
  const errors = validateAnswers({ package_name: name, brand_name: name }, { intl: { formatMessage } });
  expect([errors.package_name, errors.brand_name]).toEqual([error, error]);
});
