import { fireEvent, render, screen } from '@testing-library/react-native';
import { dayjs } from '#/core/dates/dayjs';
import { VyCheckboxGreenFilled } from '../checkbox/VyCheckboxGreenFilled';
import { CheckboxLine, DefaultDateSeparator, RadioItem } from '.';

test('a choice is only reported: the owner makes it', () => {
  const onPress = jest.fn();
  render(
    <>
      <RadioItem text="Sweden" onPress={onPress} />
      <CheckboxLine label="Full" onPress={onPress} />
      <VyCheckboxGreenFilled value accessibilityLabel="News" onChange={onPress} />
      <VyCheckboxGreenFilled value accessibilityLabel="Shown only" />
    </>,
  );
  const controls = [
    screen.getByRole('radio', { name: 'Sweden', checked: false }),
    screen.getByRole('checkbox', { name: 'Full', checked: false }),
    screen.getByRole('checkbox', { name: 'News', checked: true }),
  ];
  controls.forEach((control) => fireEvent.press(control));
  expect(onPress).toHaveBeenCalledTimes(3);
  expect(onPress).toHaveBeenLastCalledWith(false);
  expect(controls.map(({ props }) => props.accessibilityState.checked)).toEqual([false, false, true]);
  expect(screen.queryByLabelText('Shown only')).toBeNull();
});

test("a day is written in the app's language", () => {
  const { rerender } = render(<DefaultDateSeparator date="2024-03-05" />);
  expect(screen.getByText('05 March, 2024')).toBeTruthy();
  dayjs.locale('sv');
  rerender(<DefaultDateSeparator date="2024-03-06" />);
  expect(screen.getByText('6 mars 2024')).toBeTruthy();
  dayjs.locale('en');
});
