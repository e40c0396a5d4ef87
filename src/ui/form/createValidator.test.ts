import messages, { intlDefualt, TRANSLATION_NOT_TEXT_FOUND, type FormatText } from '#/i18n/messages';
import { createValidator, type Rule } from './createValidator';
import { isPhoneNumber } from './isPhoneNumber';
import { ifGiven, isGiven, isText } from './rules';

const { error } = messages.app.form;
const formatMessage: FormatText = (descriptor, ...[values]) =>
  descriptor ? intlDefualt.formatMessage(descriptor, values) : TRANSLATION_NOT_TEXT_FOUND;
const form = { intl: { formatMessage } };

const password: Rule[] = [
  { validator: isGiven, message: error.passwordRequired },
  { validator: ifGiven(({ length }) => length >= 6), message: error.minCharsRequired, messageValues: { min: 6 } },
  { validator: ifGiven((text) => /[a-z].*[^a-z]|[^a-z].*[a-z]/i.test(text)), message: error.passwordValidChars },
];

const register = createValidator({
  password,
  repeat: [{ validator: ({ value, values }) => value === values.password, message: error.repeatPasswordMatch }],
  free: [],
});

test.each([
  [{}, { password: 'Password is required.' }],
  [
    { password: 'abc', repeat: 'abc' },
    {
      password:
        'Should not be less than 6 characters. The password must contain at least 6 characters and 1 digit/symbol.',
    },
  ],
  [{ password: 'abcde!', repeat: 'abcde' }, { repeat: 'Passwords don’t match.' }],
  [{ password: 'abcde!', repeat: 'abcde!', free: 1, other: 2 }, {}],
])('%j has the errors %j', (values, errors) => {
  expect(register(values, form)).toEqual(errors);
});

test('an amount may be typed text; only one over the balance is marked without a text', () => {
  const donation = createValidator<{ balance: number }>((_values, { balance }) => ({
    amount: [
      {
        validator: ({ value }) => Number(value) >= 10,
        message: error.amount.cash.amountTooLow,
        messageValues: { value: 10 },
      },
      { validator: ({ value }) => Number(value) <= balance, message: '' },
    ],
  }));
  const errorOf = (amount: unknown) => donation({ amount }, { ...form, balance: 50 }).amount;
  expect(['12', 12, '50', '51', '5', 'x'].map(errorOf)).toEqual([
    undefined,
    undefined,
    undefined,
    'TEXT_NOT_FOUND',
    'Minimal amount is 10.',
    'Minimal amount is 10. TEXT_NOT_FOUND',
  ]);
});

test('rules may depend on the values', () => {
  const validate = createValidator(({ type }) => ({
    [type === 'PAYPAL_ID' ? 'paypalid' : 'email']: [{ validator: isText(), message: error.emailRequired }],
  }));
  expect(Object.keys(validate({ type: 'PAYPAL_ID' }, form))).toEqual(['paypalid']);
  expect(Object.keys(validate({ type: 'EMAIL' }, form))).toEqual(['email']);
});

test.each([
  ['+46701234567', true],
  ['46701234567', true],
  ['0701234567', false],
  ['46', false],
  ['', false],
  [undefined, false],
])('%s is a whole phone number: %s', (text, isWhole) => {
  expect(isPhoneNumber(text)).toBe(isWhole);
});
