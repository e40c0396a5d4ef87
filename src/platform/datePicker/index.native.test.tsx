import { render } from '@testing-library/react-native';
import { DatePickerDialog } from './index.native';

const mockPicker = jest.fn((_props: { value: Date }) => null);
jest.mock('@react-native-community/datetimepicker', () => (props: { value: Date }) => mockPicker(props));

test('the wheels start at noon, where an hour more or less is the same day', () => {
  const now = new Date(2024, 4, 7, 23, 30);
  const texts = { language: 'tr', confirmText: 'OK', cancelText: 'Cancel' };
  render(<DatePickerDialog value={now} minimumDate={now} maximumDate={now} onClose={jest.fn()} {...texts} />);
  const noon = new Date(2024, 4, 7, 12);
  expect(mockPicker.mock.lastCall![0]).toMatchObject({ value: noon, minimumDate: noon, maximumDate: noon });
});
