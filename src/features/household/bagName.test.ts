import { faultOfChangedName, faultOfNewName } from './bagName';

test.each([
  ['', undefined, undefined],
  ['Flat 4 + $ 🏠', undefined, undefined],
  ['a'.repeat(40), undefined, undefined],
  [`${'a'.repeat(39)}🏠`, 'maxCharacters', 'maxCharacters'],
  [`${'a'.repeat(40)},`, 'notCorrect', 'notCorrect'],
  ['Anna’s', 'notCorrect', 'notCorrect'],
  ['  ', 'notCorrect', 'notCorrect'],
  [' Family ', undefined, 'notCorrect'],
])('"%s" as a new name is %s, and as a changed one %s', (name, asNew, asChanged) => {
  expect([faultOfNewName(name), faultOfChangedName(name)]).toEqual([asNew, asChanged]);
});
