import { createCodeReporter } from './createCodeReporter';
import type { ScannedCode } from './types';

jest.useFakeTimers();

/** Half a second in which no frame is read. */
const SLOW = 'slow';

/** A frame is written as its codes: digits for barcodes, letters for QR codes. */
const codesIn = (frame: string) =>
  [...frame].map((value): ScannedCode => ({ value, type: /\d/.test(value) ? 'ean-13' : 'qr' }));

test.each([
  ['a barcode once a second frame agrees', ['1', '', '1'], '1'],
  ['no misreading of a single frame', ['7', '1', '1'], '1'],
  ['no barcode whose other reading is long past', ['1', '', '', '', '', '', '1'], ''],
  ['a QR code at once', ['q'], 'q'],
  ['the codes of a package together, the barcode first', ['q1', 'q1'], '1q'],
  ['a code for as long as it stays in view', [...'qqqqqq'], 'qqqqqq'],
  ['a code until two frames lack it, however long these take', ['q', SLOW, '', SLOW, '', SLOW], 'qqq'],
])('reports %s', (_case, frames, reported) => {
  let heard = '';
  const { report, repeat } = createCodeReporter(({ value }) => (heard += value));
  for (const frame of frames) {
    if (frame === SLOW) repeat();
    else report(codesIn(frame));
    jest.advanceTimersByTime(100);
  }
  expect(heard).toBe(reported);
});
