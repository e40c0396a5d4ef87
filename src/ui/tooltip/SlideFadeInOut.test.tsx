import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { SlideFadeInOut, type SlideFadeHandle } from './SlideFadeInOut';

// Its way of hiding is the one that queries know.
jest.mock('#/platform/focus', () => jest.requireActual('#/platform/focus/index.native'));

const wait = (duration: number) => act(() => new Promise((resolve) => setTimeout(resolve, duration)));

test('a notice moves when its visibility changes, and when it is told to', async () => {
  const onAnimationFinish = jest.fn();
  const handle = createRef<SlideFadeHandle>();
  const notice = (isVisible: boolean, duration = 40) => (
    <SlideFadeInOut ref={handle} {...{ isVisible, duration, onAnimationFinish }}>
      <Text>Saved</Text>
    </SlideFadeInOut>
  );
  const { rerender } = render(notice(false));
  rerender(notice(false, 30));
  await wait(100);
  expect(onAnimationFinish).not.toHaveBeenCalled();
  expect(screen.queryByText('Saved', { includeHiddenElements: false })).toBeNull();

  rerender(notice(true));
  await wait(100);
  expect(onAnimationFinish).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Saved', { includeHiddenElements: false })).toBeTruthy();

  let result: unknown;
  await act(async () => {
    result = await handle.current!.animate(false, 10);
  });
  expect(result).toEqual({ visibility: false });
  expect(screen.queryByText('Saved', { includeHiddenElements: false })).toBeNull();
});
