import { withoutMisreadings, type Reading } from './withoutMisreadings';

const read = (text: string, x: number, y: number, symbology: Reading['symbology'] = 'EANUPC'): Reading => ({
  text,
  symbology,
  position: {
    topLeft: { x, y },
    topRight: { x: x + 200, y },
    bottomLeft: { x, y: y + 20 },
    bottomRight: { x: x + 200, y: y + 20 },
  },
});

test.each([
  ['other lines of the same bars', read('2', 0, 60), 0],
  ['another kind of code in the same bars', read('2', 10, 10, 'ITF'), 0],
  ['the package beside', read('2', 220, 0), 2],
  ['a batch number below', read('2', 0, 90, 'Code128'), 2],
  ['a QR code', read('2', 0, 30, 'QRCode'), 2],
])('a second value from %s', (_case, other, kept) => {
  expect(withoutMisreadings([read('1', 0, 0), other])).toHaveLength(kept);
});
