import { formatPrize } from './formatPrize';

test.each([
  [{ text: 'A bike', points: 5 }, 'A bike'],
  [{ text: ' ', points: 1, cash: 5 }, '1 Coin'],
  [{ points: 2 }, '2 Coins'],
  [{ cash: 12.345 }, '€24.69'],
  [{}, ''],
])('%j is "%s"', (prize, label) => expect(formatPrize(prize, 2, 'EUR')).toBe(label));
