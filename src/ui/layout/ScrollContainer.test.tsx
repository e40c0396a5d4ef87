import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { TextInput, type ScrollView } from 'react-native';
import { simulateKeyboard } from '#/platform/keyboard/index.web';
import { windowSize } from '#/platform/windowSize';
import { ScrollContainer } from './ScrollContainer';

test('a field that the keyboard would cover moves above it', () => {
  const measureInWindow = (tell: (x: number, y: number, width: number, height: number) => void) =>
    tell(0, windowSize.height - 200, 300, 40);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({ measureInWindow } as never);
  const ref = createRef<ScrollView>();
  render(<ScrollContainer ref={ref} keyboardAware extraScrollHeight={50} />);
  const scrollTo = jest.spyOn(ref.current!, 'scrollTo');
  act(() => simulateKeyboard(300));
  expect(scrollTo).toHaveBeenCalledWith({ y: -200 + 40 + 50 + 300 });
  act(() => simulateKeyboard(0));
  expect(scrollTo).toHaveBeenCalledTimes(1);
});
