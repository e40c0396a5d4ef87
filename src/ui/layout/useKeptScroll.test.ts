import { renderHook } from '@testing-library/react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useKeptScroll } from './useKeptScroll';

const at = (y: number) => ({ nativeEvent: { contentOffset: { x: 0, y } } }) as NativeSyntheticEvent<NativeScrollEvent>;

test('a list that was left while it moved begins there, though its end is told as the top', () => {
  const left = renderHook(useKeptScroll, { initialProps: 'news' }).result.current;
  left.ref({ scrollTo: jest.fn() });
  left.onScroll(at(600));
  left.ref(null);
  left.onScroll(at(0));

  const scrollTo = jest.fn();
  renderHook(useKeptScroll, { initialProps: 'news' }).result.current.ref({ scrollTo });
  expect(scrollTo).toHaveBeenCalledWith({ y: 600, animated: false });
});
