import { act, renderHook } from '@testing-library/react-native';
import { settings } from '#/core/config/settings';
import type { ScannedCode } from '#/platform/camera';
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

/** What is scanned of pictures that come ten times a second, each with the codes that it shows. A number is a barcode. */
function scansOf(pictures: string[]) {
  const onScan = jest.fn<void, [ScannedCode]>();
  const { result } = renderHook(() => useCodeFilter(true, true, onScan));
  for (const picture of pictures) {
    for (const value of picture.split(' ').filter(Boolean)) {
      result.current.hear({ type: /^\d/.test(value) ? 'ean-13' : 'qr', value });
    }
    act(() => jest.advanceTimersByTime(100));
  }
  return onScan.mock.calls.map(([{ value }]) => value);
}

const times = (count: number, picture: string) => Array<string>(count).fill(picture);
const BOTH = times(3, 'qr 1');
const INVITATION = `https://${settings.linkHosts[0]}/invitation`;

test.each([
  ['a label’s barcode, which shows after its QR code', ['qr', 'qr', ...BOTH], ['1']],
  ['a QR code alone, which the camera reads but once', ['qr', ...times(5, '')], ['qr']],
  ['a label’s barcode, also when only its QR code stays in view', [...BOTH, ...times(30, 'qr')], ['1']],
  ['a barcode in a shaking hand', [...BOTH, ...times(6, 'qr'), ...times(5, ''), ...times(30, 'qr')], ['1']],
  ['a package, and then a QR code elsewhere', [...times(3, '1'), ...times(5, ''), ...times(30, 'qr')], ['1', 'qr']],
  ['a package, and then an invitation', [...times(3, '1'), ...times(30, INVITATION)], ['1', INVITATION]],
])('the scanner hears of %s', (_case, pictures, scanned) => {
  expect(scansOf(pictures)).toEqual(scanned);
});

test('a busy phone leaves half a second between two scans, too', () => {
  const sentAt: number[] = [];
  const send = () => {
    if (!sentAt.length) jest.advanceTimersByTime(400);
    sentAt.push(performance.now());
  };
  const { result } = renderHook(() => useCodeFilter(true, true, send));
  for (let picture = 0; picture < 10; picture++) {
    for (const value of ['1', '2']) result.current.hear({ type: 'ean-13', value });
    act(() => jest.advanceTimersByTime(100));
  }
  expect(sentAt).toHaveLength(2);
  expect(sentAt[1]! - sentAt[0]!).toBeGreaterThanOrEqual(500);
});
