import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button, Platform, TextInput } from 'react-native';
import { Field } from '#/ui/form/Field';
import { Form } from '#/ui/form/Form';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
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
  render(<InputSixDigitsNew input={{ value: '', onChange }} />); // which its owner never changes
  for (const [box, typed] of changes.flatMap(Object.entries)) {
    fireEvent.changeText(screen.getByLabelText(`Digit ${box} of 6`), typed);
  }
  expect(onChange).toHaveBeenLastCalledWith(code);
});

test.each<[string, number[], { key: string; text?: string }]>([
  ['another digit', [3], { key: '7', text: '7' }],
  ['the same digit, of which Android tells no change,', [3], { key: '2' }],
  ['a letter beside the digit', [], { key: 'x', text: '2x' }],
])('on a phone %s in a filled box moves the cursor to %j', (_case, boxes, { key, text }) => {
  jest.replaceProperty(Platform, 'OS', text ? 'ios' : 'android');
  render(<InputSixDigitsNew />);
  fireEvent.changeText(screen.getByLabelText('Digit 1 of 6'), '123456');
  const focus = jest.spyOn(TextInput.prototype, 'focus').mockClear();
  const box = screen.getByLabelText('Digit 2 of 6');
  fireEvent(box, 'keyPress', { nativeEvent: { key } });
  if (text) fireEvent.changeText(box, text);
  const focused = focus.mock.contexts.map((context) => (context as unknown as TextInput).props['aria-label']);
  expect(focused).toEqual(boxes.map((position) => `Digit ${position} of 6`));
});

/** What a phone tells of a key in a box: of the key itself, as `<9`, and of the box's new text. */
test.each([
  ['another digit', ['9'], '12349'],
  ['the digit of the box before, on an iPhone', ['<4', '4'], '12344'],
  ['the digit of the box before, on Android, which tells of no change', ['<4'], '12344', 'android'],
  ['a digit of which Android tells last', ['9', '<9'], '12349', 'android'],
  ['a digit beside the old one', ['49'], '12349'],
  ['a whole code', ['987 654'], '987654'],
  ['another deletion, told twice', ['<Backspace', '<Backspace', ''], '123'],
])('after a deletion, %s gets its place', (_case, events, result, system = 'ios') => {
  jest.replaceProperty(Platform, 'OS', system as 'ios');
  const onChange = jest.fn();
  render(<InputSixDigitsNew input={{ value: '', onChange }} />);
  const box = (position: number) => screen.getByLabelText(`Digit ${position} of 6`);
  for (const [at, typed] of [...'12345'].entries()) fireEvent.changeText(box(at + 1), typed);
  fireEvent.changeText(box(5), '');
  for (const event of events) {
    const key = event.startsWith('<') && event.slice(1);
    if (key) fireEvent(box(4), 'keyPress', { nativeEvent: { key }, preventDefault: () => undefined });
    else fireEvent.changeText(box(4), event);
  }
  expect(onChange).toHaveBeenLastCalledWith(result);
});

test('a new code begins in empty boxes', () => {
  renderIn(
    makeStore(),
    <Form name="code" onSubmit={() => undefined}>
      {({ reset }) => (
        <>
          <Field name="code" component={InputSixDigitsNew} />
          <Button title="Send a new code" onPress={reset} />
        </>
      )}
    </Form>,
  );
  const digits = () => screen.getAllByLabelText(/^Digit/).map(({ props }) => props.value as string);
  fireEvent.changeText(screen.getByLabelText('Digit 1 of 6'), '123456');
  expect(digits().join('')).toBe('123456');
  fireEvent.press(screen.getByText('Send a new code'));
  expect(digits().join('')).toBe('');
});
