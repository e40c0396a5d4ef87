import { compareVersions } from './compareVersions';

test.each([
  ['5.2.0', '5.1.9', 1],
  ['5.2.0', '5.2.0', 0],
  ['5.2.0', '5.10.0', -1],
  ['5.2.0.7', '5.2.0.9', 0],
  ['6.0', '5.9.9', 1],
  ['5.1.0', '5.1', NaN],
  ['5.1.0-beta', '5.1.0', NaN],
  ['5.1.0', undefined, NaN],
])('%s against %s', (version, other, sign) => expect(Math.sign(compareVersions(version, other))).toBe(sign));
