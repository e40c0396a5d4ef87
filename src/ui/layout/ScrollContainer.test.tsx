import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { TextInput, type ScrollView } from 'react-native';
import { simulateKeyboard } from '#/platform/keyboard/index.web';
import { windowSize } from '#/platform/windowSize';
import { ScrollContainer } from './ScrollContainer';

afterEach(() => jest.clearAllMocks());

/** A view that lies so far above the window's lower edge. */
const viewAt = (fromBelow: number) => ({
  measureInWindow: (tell: (x: number, y: number, width: number, height: number) => void) =>
    tell(0, windowSize.height - fromBelow, 300, 40),
});

test.each([
  ['moves above it', 600, -200 + 40 + 50 + 300],
  ['stays in sight where there is little room', 330, 330 - 200 - 8],
])('a field that the keyboard would cover %s', (_case, screenTop, way) => {
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(viewAt(200) as never);
  const ref = createRef<ScrollView>();
  render(<ScrollContainer ref={ref} keyboardAware extraScrollHeight={50} />);
  Object.assign(ref.current!, viewAt(screenTop));
  const scrollTo = jest.spyOn(ref.current!, 'scrollTo');
  act(() => simulateKeyboard(300));
  expect(scrollTo).toHaveBeenCalledWith({ y: way });
  act(() => simulateKeyboard(0));
  expect(scrollTo).toHaveBeenCalledTimes(1);
});
