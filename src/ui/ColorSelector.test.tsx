import { fireEvent, render, screen } from '@testing-library/react-native';
import { ColorSelector } from './ColorSelector';

test('colours without names can be chosen', () => {
  const onPress = jest.fn();
  render(<ColorSelector data={['#285F3C', '#FFD646']} onPress={onPress} />);
  const [first, second] = screen.getAllByRole('radio');
  expect(second).toBeChecked();
  fireEvent.press(first!);
  expect(first).toBeChecked();
  expect(onPress.mock.calls).toEqual([['#285F3C']]);
});
