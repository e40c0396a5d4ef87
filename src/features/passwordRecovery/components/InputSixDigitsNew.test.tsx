import { fireEvent, render, screen } from '@testing-library/react-native';
import { InputSixDigitsNew } from './InputSixDigitsNew';

test.each<[string, Record<number, string>[], string]>([
  ['empty boxes add nothing', [{ 1: '1' }, { 3: '3' }], '13'],
  ['a whole code fills all boxes', [{ 2: '9' }, { 1: '123 456' }], '123456'],
  ['a key after the old digit replaces it', [{ 1: '1' }, { 1: '17' }], '7'],
  ['a key before the old digit replaces it', [{ 1: '1' }, { 1: '71' }], '7'],
  ['the same digit again stays', [{ 1: '1' }, { 1: '11' }], '1'],
  ['a digit can be deleted', [{ 1: '123456' }, { 3: '' }], '12456'],
])('%s', (_case, changes, code) => {
  const onChange = jest.fn();
  render(<InputSixDigitsNew input={{ onChange }} />);
  for (const [box, typed] of changes.flatMap(Object.entries)) {
    fireEvent.changeText(screen.getByLabelText(`Digit ${box} of 6`), typed);
  }
  expect(onChange).toHaveBeenLastCalledWith(code);
});
