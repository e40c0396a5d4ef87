import { normalizeQuantity, normalizeWeight, roundNumbers } from './numberFormat';

test.each([
  [0, 0, '0g', 0],
  [12.34, 12.3, '12.3g', 12.34],
  [999.96, 1000, '1000g', 999.96],
  [1_000, '1K', '1Kg', 1_000],
  [1_250, '1.3K', '1.3Kg', 1_300],
  [1_450, '1.4K', '1.4Kg', 1_400],
  [999_950, '1000K', '1000Kg', 1_000_000],
  [1_250_000, '1.3M', '1.3T', 1_300_000],
  [-5_000, -5_000, '-5000g', -5_000],
])('%d is shown as %p, as a weight %p, and drawn as %d', (value, quantity, weight, rounded) => {
  expect([normalizeQuantity(value), normalizeWeight(value), roundNumbers(value)]).toEqual([quantity, weight, rounded]);
});
