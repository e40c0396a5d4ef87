import { emojiRegex } from './emojiRegex';

test.each([
  ['Crème brûlée å 50 % #1 *', true],
  ['Milk 🥛', false],
  ['Cola ©', false],
  ['Cola™', false],
  ['3\u20E3', false],
  ['3\uFE0F\u20E3', false],
  ['🇸🇪', false],
  ['a lone \u{1F1F8}', true],
  ['no region \u{1F1FF}\u{1F1FF}', true],
  ['newer than the table \u{1F971} \u{1F7E0}', true],
  ['first line\n😀', true],
  ['first line 👨‍👩‍👧\nsecond', false],
  ['', true],
])('%j may be a product name: %s', (text, isAllowed) => {
  expect(emojiRegex.test(text)).toBe(isAllowed);
});
