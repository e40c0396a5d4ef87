import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { ProgressBarTimer, type ProgressBarTimerHandle } from './ProgressBarTimer';

jest.useFakeTimers();

const advance = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

test('a run resolves at its end, unless a newer one takes over', async () => {
  const timer = createRef<ProgressBarTimerHandle>();
  render(<ProgressBarTimer ref={timer} duration={1000} />);
  const [first, second] = [jest.fn(), jest.fn()];

  void timer.current!.animate({}).then(first);
  await advance(500);
  void timer.current!.animate({ toValue: 100, duration: 300 }).then(second);
  await advance(200);
  expect(second).not.toHaveBeenCalled();
  await advance(2000);
  expect(second).toHaveBeenCalledTimes(1);
  expect(first).not.toHaveBeenCalled();
});

test('a run ends also when nobody names its length', async () => {
  const timer = createRef<ProgressBarTimerHandle>();
  render(<ProgressBarTimer ref={timer} />);
  const onEnd = jest.fn();
  void timer.current!.animate({}).then(onEnd);
  await advance(2000);
  expect(onEnd).toHaveBeenCalled();
});
