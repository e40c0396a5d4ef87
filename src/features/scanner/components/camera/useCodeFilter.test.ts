import { act, renderHook } from '@testing-library/react-native';
import type { CodeType } from '#/platform/camera';
import { useCodeFilter } from './useCodeFilter';

jest.useFakeTimers();

/**
 * The camera shows its pictures at this pace, in milliseconds. In each is a package's code (any letter) or none (.), and
 * before some nobody looks at them for a moment: the user leaves the scanner and comes back, or a scan is answered (|).
 */
function countScans(pace: number, pictures: string) {
  const onScan = jest.fn();
  const { result, rerender, unmount } = renderHook(
    ({ isWatching }: { isWatching: boolean }) => useCodeFilter(isWatching, true, onScan),
    { initialProps: { isWatching: true } },
  );
  for (const picture of pictures) {
    if (picture === '|') {
      rerender({ isWatching: false });
      rerender({ isWatching: true });
      continue;
    }
    act(() => {
      if (picture !== '.') result.current.hear({ type: 'ean-13', value: picture });
      jest.advanceTimersByTime(pace);
    });
  }
  unmount();
  return onScan.mock.calls.length;
}

test.each([
  ['ten equal packages, shown one after another', 100, '####################..........'.repeat(10), 10],
  ['two kinds in turn, by who closes each card at once', 100, 'aaaa|aa....bbbb|bb....'.repeat(10), 20],
  ['one package in a shaking hand', 100, '##########.....#.####......##'.repeat(10), 1],
  ['one package before a slow camera that doesn’t read each picture', 450, `###${'##.###.'.repeat(10)}`, 1],
  ['one package before a slow camera that loses it for longer now and then', 300, '######....'.repeat(10), 1],
  ['one package before a camera that needs a second to open again', 100, '##########|..........##########', 1],
])('each package is scanned once: %s', (_case, pace, pictures, scans) => {
  expect(countScans(pace, pictures)).toBe(scans);
});

/** What is scanned of pictures that come ten times a second, each with the types of code that it shows. */
function scansOf(pictures: string[]) {
  const onScan = jest.fn<void, [{ type: CodeType }]>();
  const { result } = renderHook(() => useCodeFilter(true, true, onScan));
  for (const picture of pictures) {
    for (const type of picture.split(' ').filter(Boolean)) result.current.hear({ type: type as CodeType, value: type });
    act(() => jest.advanceTimersByTime(100));
  }
  return onScan.mock.calls.map(([{ type }]) => type);
}

const times = (count: number, picture: string) => Array<string>(count).fill(picture);
const BOTH = times(3, 'qr ean-13');

test.each([
  ['its barcode, which shows after its QR code', ['qr', 'qr', ...BOTH], ['ean-13']],
  ['its QR code alone, which the camera reads but once', ['qr', ...times(5, '')], ['qr']],
  ['its barcode, also when only the QR code stays in view', [...BOTH, ...times(30, 'qr')], ['ean-13']],
  ['the same in a shaking hand', [...BOTH, ...times(6, 'qr'), ...times(5, ''), ...times(30, 'qr')], ['ean-13']],
  ['and then a QR code elsewhere', [...times(3, 'ean-13'), ...times(5, ''), ...times(30, 'qr')], ['ean-13', 'qr']],
])('of a label is scanned %s', (_case, pictures, scanned) => {
  expect(scansOf(pictures)).toEqual(scanned);
});
