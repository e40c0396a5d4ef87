import { act, render, screen } from '@testing-library/react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { FadeInWrapper } from './FadeInWrapper';

jest.mock('#/platform/motion', () => jest.requireActual('#/platform/motion/index.native'));
jest.useFakeTimers();

test('content appears once, at the pace that it was mounted with', async () => {
  const block = (duration: number) => (
    <FadeInWrapper testID="block" delay={100} duration={duration} style={{ opacity: 0.3 }} />
  );
  const opacityAfter = async (time: number) => {
    await act(() => jest.advanceTimersByTimeAsync(time));
    return getAnimatedStyle(screen.getByTestId('block')).opacity;
  };
  const { rerender } = render(block(400));
  expect(await opacityAfter(80)).toBe(0);
  rerender(block(5000));
  expect(await opacityAfter(500)).toBe(1);
});
