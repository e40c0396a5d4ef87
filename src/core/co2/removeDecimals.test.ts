import { removeDecimals } from './removeDecimals';

test.each([
  [12.4, 12],
  [12.5, 13],
  [0.3, 0.3],
  [0, 0],
])('%d becomes %d', (amount, kept) => {
  expect(removeDecimals(amount)).toBe(kept);
});
