import { amountRange } from './amountRange';

test.each([
  [0, 0, { min: 1, max: Infinity, start: 4 }],
  [0, 2, { min: 1, max: 2, start: 2 }],
  [6, 10, { min: 6, max: 10, start: 6 }],
  [6, 3, { min: 6, max: 6, start: 6 }],
])('the picker from %d to %d', (amountScreenMin, amountScreenMax, range) => {
  expect(amountRange({ amountScreenMin, amountScreenMax })).toEqual(range);
});
