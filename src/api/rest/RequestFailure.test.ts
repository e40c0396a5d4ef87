import { readAnswer } from './readAnswer';
import { isRefused } from './RequestFailure';

test.each([
  ['{"success":false,"error_code":"already_a_member"}', true],
  ['<html><body>Blocked by your administrator</body></html>', false],
  ['Bad Request', false],
  ['', false],
])('a 400 with “%s” is the verdict of the service: %s', (text, expected) => {
  let failure: unknown;
  try {
    readAnswer({ status: 400, text }, () => undefined);
  } catch (error) {
    failure = error;
  }
  expect(isRefused(failure)).toBe(expected);
});
