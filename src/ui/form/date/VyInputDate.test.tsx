import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { openDatePickers } from '#/platform/datePicker';
import { VyInputDate } from './VyInputDate';

const onChange = jest.fn();

function Birthday({ start = '', disabled = false }) {
  const [value, setValue] = useState(start);
  const change = (day: string) => {
    onChange(day);
    setValue(day);
  };
  return <VyInputDate label="Birthday" placeholder="Select" disabled={disabled} input={{ value, onChange: change }} />;
}

const open = () => fireEvent.press(screen.getByRole('button', { name: /Birthday/ }));
const calendar = () => screen.UNSAFE_getByType('input' as never);
const choose = (value: string) => {
  fireEvent(calendar(), 'change', { target: { value } });
  fireEvent(screen.UNSAFE_getByType('form' as never), 'submit', { preventDefault: () => undefined });
};

beforeEach(() => {
  onChange.mockClear();
  jest.useFakeTimers({ now: new Date(2024, 4, 7, 23, 30) });
});
afterEach(() => jest.useRealTimers());

test('the same day goes out as came in', () => {
  render(<Birthday start="05-07-1990" />);
  expect(screen.getByText('May 7, 1990')).toBeVisible();
  open();
  expect(calendar().props).toMatchObject({ defaultValue: '1990-05-07', min: '1924-05-07', max: '2024-05-07' });
  choose('2001-01-03');
  expect(onChange).toHaveBeenCalledWith('01-03-2001');
  open();
  expect(calendar().props.defaultValue).toBe('2001-01-03');
});

test('without a value the calendar starts today; a cancel tells nobody', () => {
  render(<Birthday />);
  expect(screen.getByText('Select')).toBeVisible();
  open();
  expect(calendar().props.defaultValue).toBe('2024-05-07');
  act(() => openDatePickers[0]!.onClose());
  expect(openDatePickers).toEqual([]);
  expect(onChange).not.toHaveBeenCalled();
});

test('a disabled date does not open', () => {
  render(<Birthday start="05-07-1990" disabled />);
  open();
  expect(openDatePickers).toEqual([]);
});
