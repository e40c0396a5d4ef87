import { formatMessage } from '#/i18n/messages';
import { createValidator } from '#/ui/form/createValidator';
import { codeRules, emailRules } from './credentialRules';
import { validateLogin } from './loginRules';

const form = { intl: { formatMessage } };
const errorOf = (email: unknown) => createValidator({ email: emailRules })({ email }, form).email;

const long = (length: number) => 'x'.repeat(length);

test.each([
  'a@b.se',
  "first.last+tag!#$%&'*/=?^`{|}~-_@mail-1.example.museum",
  'åsa@example.com',
  'محمد@example.com',
  '1@1.x1',
  'a@bücher.de',
  'a@почта.рф',
  `${long(64)}@b.se`,
  `a@${long(63)}.${long(63)}`,
])('takes the address %s', (address) => expect(errorOf(address)).toBeUndefined());

test.each([
  '',
  'a',
  'a@b',
  '@b.se',
  'a@',
  'a@@b.se',
  'a@b@c.se',
  'a b@c.se',
  ' a@b.se',
  'a@b.se ',
  '.a@b.se',
  'a.@b.se',
  'a..b@c.se',
  '"a"@b.se',
  'a,b@c.se',
  'a@b..se',
  'a@b.se.',
  'a@.se',
  'a@-b.se',
  'a@b-.se',
  'a@b_c.se',
  'a@b.1se',
  'a@127.0.0.1',
  'a@b.se:80',
  'a@b.se/c',
  'a@b%41.se',
  `${long(65)}@b.se`,
  `${'å'.repeat(33)}@b.se`,
  `a@${long(64)}.se`,
  `a@${`${long(60)}.`.repeat(4)}${long(10)}`,
  7,
  null,
])('refuses the address %j', (address) => expect(errorOf(address)).toMatch(/^Please fill in your email in format/));

test('an absent value is only missed, and an emptied one only wrong', () => {
  expect(errorOf(undefined)).toBe('Email is required.');
  expect(validateLogin({}, form)).toEqual({ username: 'Username is required.', password: 'Password is required.' });
  expect(validateLogin({ username: '', password: '' }, form)).toEqual({
    username: expect.stringMatching(/^Please fill in your username/),
  });
});

test('a code has its length', () => {
  const validate = createValidator({ code: codeRules(4) });
  const errors = [undefined, '', '123', '1234', '12345'].map((code) => validate({ code }, form).code);
  const message = 'Code is required.';
  expect(errors).toEqual([message, message, message, undefined, message]);
});
