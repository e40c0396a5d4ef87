import { act, render, screen } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { ProgressBar } from '#/ui/progress/ProgressBar';
import { ProgressBarControllable, STATUSES, type CountdownHandle } from './ProgressBarControllable';

jest.mock('./InfoBanner', () => ({
  InfoBanner: ({ progressBarComponent }: { progressBarComponent: ReactNode }) => progressBarComponent,
}));

const { IDLE, RUNNING } = STATUSES;

function fillAfter(milliseconds: number) {
  act(() => jest.advanceTimersByTime(milliseconds));
  return parseFloat(screen.UNSAFE_getByType(ProgressBar).props.value.value);
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a pause holds the bar, however often it is asked for, and what was left runs afterwards', () => {
  const bar = createRef<CountdownHandle>();
  render(<ProgressBarControllable ref={bar} duration={4000} status={RUNNING} scanData={{}} />);
  expect(fillAfter(1000)).toBeCloseTo(75, -1);
  bar.current!.setProgressBarStatus(IDLE);
  expect(fillAfter(2000)).toBeCloseTo(75, -1);
  bar.current!.setProgressBarStatus(IDLE);
  bar.current!.setProgressBarStatus(RUNNING);
  expect(fillAfter(2000)).toBeCloseTo(25, -1);
  expect(fillAfter(1100)).toBe(0);
});
