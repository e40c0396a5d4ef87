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
