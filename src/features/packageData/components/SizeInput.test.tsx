import { fireEvent, render, screen } from '@testing-library/react-native';
import { SizeInput } from './SizeInput';

test('a press on a letter chooses its size', () => {
  const onChange = jest.fn();
  render(<SizeInput label="Size" input={{ value: 's', onChange }} />);
  fireEvent.press(screen.getByText('XL'));
  expect(onChange).toHaveBeenCalledWith('xl');
});
