import { nameOfMember } from './nameOfMember';

test.each([
  ['Anna', 'Anna'],
  ['Flitt', 'Flitt #7'],
  [' Flitt', 'Flitt #7'], // an account's first and last name, of which it has no first
])('a member whom the service calls "%s" is shown as %s', (fullname, name) => {
  expect(nameOfMember({ accountId: 7, fullname })).toBe(name);
});
