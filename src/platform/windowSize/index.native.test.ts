import type * as ReactNative from 'react-native';
import type * as NativeHalf from './index.native';

const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };

test.each([
  ['between the bars, before Android gives it one', 844 - 72, 844],
  ['beside another app', 420, 420],
])('a window %s', (_case, height, expected) => {
  jest.resetModules();
  const { Dimensions } = jest.requireActual<typeof ReactNative>('react-native');
  Dimensions.set({ window: { ...SCREEN, height }, screen: SCREEN });
  const { windowSize } = jest.requireActual<typeof NativeHalf>('./index.native');
  expect(windowSize).toEqual({ width: 390, height: expected });
  expect(Dimensions.get('window').height).toBe(height);
});

test.each([
  ['with its bars', 640, { insets: { top: 24, right: 0, bottom: 48, left: 0 } }],
  ['after a push, when Android knows of no window yet', 568, null],
])('what the bars leave of a low phone’s height is known %s', (_case, height, initialWindowMetrics) => {
  jest.resetModules();
  jest.doMock('react-native-safe-area-context', () => ({ initialWindowMetrics }));
  const { Dimensions } = jest.requireActual<typeof ReactNative>('react-native');
  const screen = { width: 360, height: 640, scale: 2, fontScale: 1 };
  Dimensions.set({ window: { ...screen, height }, screen });
  expect(jest.requireActual<typeof NativeHalf>('./index.native').safeHeight).toBe(568);
});
