import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { InputText } from './InputText';

function Entry(props: Partial<ComponentProps<typeof InputText>>) {
  const [value, setValue] = useState('');
  return <InputText label="Name" input={{ value, onChange: setValue }} {...props} />;
}

const entry = () => screen.getByLabelText('Name');

test('shows the normalised text at once, and keeps the old one when a change is refused', () => {
  render(<Entry normalizator={(text) => text.trim()} onChangeMiddleware={(text) => text.length < 4} />);
  fireEvent.changeText(entry(), ' abc ');
  expect(entry().props.value).toBe('abc');
  fireEvent.changeText(entry(), 'abcd');
  expect(entry().props.value).toBe('abc');
});

test('the eye shows and hides a password, also of a disabled field', () => {
  render(<Entry passwordField secureTextEntry={false} disabled />);
  const isHidden = () => entry().props.secureTextEntry;
  expect(isHidden()).toBe(true);
  fireEvent.press(screen.getByRole('button'));
  expect(isHidden()).toBe(false);
  fireEvent.press(screen.getByRole('button'));
  expect(isHidden()).toBe(true);
});

test('takes the focus after a moment, unless it has gone by then', () => {
  jest.useFakeTimers();
  const focus = jest.spyOn(TextInput.prototype, 'focus');
  render(<Entry autoFocusProgrammatically />).unmount();
  act(() => jest.advanceTimersByTime(1000));
  expect(focus).not.toHaveBeenCalled();
  render(<Entry autoFocusProgrammatically />);
  act(() => jest.advanceTimersByTime(300));
  expect(focus).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

test.each([
  [{ error: 'No.' }, {}, false],
  [{ error: 'No.', touched: true }, {}, true],
  [{ error: 'No.' }, { errorNoTouchedNeeded: true }, true],
  [{ error: 'No.', touched: true }, { showErrorText: false }, false],
])('with %j and %j the error shows: %s', (meta, props, isShown) => {
  render(<Entry meta={meta} {...props} />);
  expect(Boolean(screen.queryByText('No.'))).toBe(isShown);
});
