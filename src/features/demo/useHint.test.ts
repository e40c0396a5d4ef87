import { act, renderHook } from '@testing-library/react-native';
import { STEP_PAUSE, useHint } from './useHint';

jest.useFakeTimers();

test('a hint comes after its moment, and what was read doesn’t come over the next one', () => {
  const { result } = renderHook(useHint);
  const ask = () => {
    act(() => result.current.showSoon());
    expect(result.current.isShown).toBe(false);
    act(() => jest.advanceTimersByTime(STEP_PAUSE));
  };
  ask();
  expect(result.current.isShown).toBe(true);
  act(() => result.current.hide());
  ask();
  expect(result.current.isShown).toBe(false);
});
