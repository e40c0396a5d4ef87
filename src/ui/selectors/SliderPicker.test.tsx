import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { colors } from '../theme/theme';
import { SliderPicker } from './SliderPicker';

function Size({ start }: { start: number | number[] }) {
  const [value, setValue] = useState<number | number[]>(start);
  return <SliderPicker value={value} onValueChange={setValue} trackMarks={[1, 2, 3, 4, 5]} />;
}

const slider = () => screen.getByRole('adjustable');
const value = () => slider().props['aria-valuenow'];

/** The marks' colours, with the gap before each. */
const marks = () =>
  screen.UNSAFE_root.findAll(
    ({ type, props }) => type === ('View' as never) && [props.style].flat(9).some((style) => style?.borderWidth === 10),
  )
    .map(({ props }) => Object.assign({}, ...[props.style].flat(9).filter(Boolean)))
    .map(({ borderColor, marginLeft }) => [borderColor, marginLeft]);

test('marks up to the value are green', () => {
  render(<Size start={3} />);
  const [green, grey] = [colors.TEXT_GREEN, colors.BACKGROUND_GREY_DARK];
  expect(marks()).toEqual([
    [green, 0],
    [green, 10],
    [green, 10],
    [grey, 10],
    [grey, 20],
  ]);
});

test('a value of several numbers has no marks', () => {
  render(<Size start={[1, 2]} />);
  expect(marks()).toEqual([]);
});

test('a slider moves by touch, by screen reader and by keyboard, in whole steps and within its ends', () => {
  render(<Size start={1} />);
  fireEvent(slider(), 'layout', { nativeEvent: { layout: { width: 336 } } });
  const steps = [
    () => fireEvent(slider(), 'responderGrant', { nativeEvent: { locationX: 18 + 75 + 20 } }),
    () => fireEvent(slider(), 'responderMove', { nativeEvent: { locationX: 900 } }),
    () => fireEvent(slider(), 'accessibilityAction', { nativeEvent: { actionName: 'increment' } }),
    () => fireEvent(slider(), 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } }),
    () => fireEvent(slider(), 'keyDown', { key: 'ArrowLeft', preventDefault: () => undefined }),
    () => fireEvent(slider(), 'keyDown', { key: 'Tab', preventDefault: () => undefined }),
  ];
  const seen = steps.map((step) => {
    step();
    return value();
  });
  expect(seen).toEqual([2, 5, 5, 4, 3, 3]);
});
