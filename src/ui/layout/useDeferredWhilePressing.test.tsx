import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Touchable } from '../button/Touchable';
import { useDeferredWhilePressing } from './useDeferredWhilePressing';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const WithButton = ({ children }: PropsWithChildren) => (
  <>
    <Touchable accessibilityLabel="Tick" onPress={() => undefined} />
    {children}
  </>
);

const follow = (rows: string) =>
  renderHook((given: { rows: string }) => useDeferredWhilePressing(given.rows, (shown) => shown !== ''), {
    initialProps: { rows },
    wrapper: WithButton,
  });

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

test('rows lie still until a second after the last press, wherever that was', () => {
  const { result, rerender } = follow('ab');
  rerender({ rows: 'ba' });
  pass(900);
  fireEvent.press(screen.getByLabelText('Tick'));
  pass(900);
  expect(result.current).toBe('ab');
  pass(100);
  expect(result.current).toBe('ba');
});

test('what no press has moved shows at once', () => {
  const { result, rerender } = follow('');
  rerender({ rows: 'ab' });
  expect(result.current).toBe('ab');
});
