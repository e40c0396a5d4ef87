import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { GradientBox } from '../GradientBox';
import { windowWidth } from '../theme/scaling';
import { HorizontalScrollTabBar } from './HorizontalScrollTabBar';

const tabs = (count: number, length: number) =>
  Array.from(
    { length: count },
    (_, index) => ({ name: `${index}`.padEnd(length, 'x'), icon: 'coupon', color: 'red' }) as const,
  );

const strip = () => screen.UNSAFE_getByType(ScrollView);
const hasFade = () => screen.UNSAFE_queryAllByType(GradientBox).length > 0;

test('the strip follows the active tab, further back than forth', () => {
  const tabList = tabs(10, 6);
  const itemLength = (windowWidth - 32) / 10;
  const onItemPress = jest.fn();
  const bar = (activeIndex: number) => (
    <HorizontalScrollTabBar tabList={tabList} activeIndex={activeIndex} onItemPress={onItemPress} />
  );
  const { rerender } = render(bar(2));
  const scrollTo = jest.spyOn(strip().instance, 'scrollTo').mockClear();
  fireEvent.press(screen.getByRole('tab', { name: '8xxxxx' }));
  expect(onItemPress).toHaveBeenCalledWith(8);
  expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName('2xxxxx');
  expect(scrollTo).not.toHaveBeenCalled();

  rerender(bar(8));
  rerender(bar(7));
  rerender(bar(1));
  expect(scrollTo.mock.calls.map(([target]) => (target as { x: number }).x)).toEqual([
    itemLength * 8 - 1,
    expect.closeTo(itemLength * 4 + 20),
    0,
  ]);
});

test('a tab that is active from the start comes wholly into view', () => {
  render(<HorizontalScrollTabBar tabList={tabs(10, 6)} activeIndex={8} />);
  const scrollTo = jest.spyOn(strip().instance, 'scrollTo');
  for (const tab of screen.getAllByRole('tab')) fireEvent(tab, 'layout', { nativeEvent: { layout: { width: 200 } } });
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 9 * 200 + 35 - windowWidth });
});

test('a fade shows that more tabs follow', () => {
  const { rerender } = render(<HorizontalScrollTabBar tabList={tabs(3, 5)} />);
  expect(strip().props.scrollEnabled).toBe(false);
  expect(hasFade()).toBe(false);

  rerender(<HorizontalScrollTabBar tabList={tabs(10, 6)} />);
  expect(strip().props.scrollEnabled).toBe(true);
  const scroll = (x: number) =>
    fireEvent.scroll(strip(), {
      nativeEvent: { contentOffset: { x }, contentSize: { width: 1000 }, layoutMeasurement: { width: 750 } },
    });
  const seen = [0, 239, 240, 250, 100].map((x) => {
    scroll(x);
    return hasFade();
  });
  expect(seen).toEqual([true, true, false, false, true]);
});
