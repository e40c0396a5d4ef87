import { withItalics } from './index.native';

test.each([
  ['the italic of its own font', 'Antarctica-Medium', 'Antarctica-Medium-Italic'],
  ['its own font, which has no italic', 'Voska Round', 'Voska Round'],
])('slanted letters are in %s', (_, fontFamily, expected) => {
  // With a `fontStyle`, Android would take a font of its own.
  expect(withItalics({ fontFamily, fontStyle: 'italic', fontSize: 16 })).toEqual({
    fontFamily: expected,
    fontSize: 16,
  });
});
