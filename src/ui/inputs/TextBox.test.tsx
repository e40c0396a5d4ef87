import { fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler, useState } from 'react';
import { Portal, SheetHost } from '../sheet/SheetHost';
import { TextBox } from './TextBox';

test.each([
  [{ keyboardType: 'number-pad' }, '0123456789.50'],
  [{ inputMode: 'numeric' }, '0123456789.50'],
  [{}, '٠١٢٣٤٥٦٧٨٩٫۵۰'],
] as const)('the owner of a box with %j hears %s', (props, heard) => {
  const onChangeText = jest.fn();
  render(<TextBox {...props} testID="box" value="" onChangeText={onChangeText} />);
  fireEvent.changeText(screen.getByTestId('box'), '٠١٢٣٤٥٦٧٨٩٫۵۰');
  expect(onChangeText).toHaveBeenCalledWith(heard);
});

test.each([
  ['مثل "حليب"', '', 'rtl'],
  ['مثل "حليب"', 'Milk', undefined],
  ['701 234 567', '', undefined],
])('a box with the hint %j and the value %j is read from %s', (placeholder, value, dir) => {
  render(<TextBox testID="box" placeholder={placeholder} value={value} />);
  expect(screen.getByTestId('box').props.dir).toBe(dir);
});

test.each([
  ['text', 'done'],
  ['numeric', undefined],
] as const)('an iPhone hears of the Enter key of a box for %s: %s', (inputMode, returnKeyType) => {
  render(<TextBox testID="box" inputMode={inputMode} returnKeyType="done" />);
  expect(screen.getByTestId('box').props.returnKeyType).toBe(returnKeyType);
});

test("in a sheet a box is never handed the old text after a key, and its owner's word is the last", () => {
  const drawn: string[] = [];
  let isTyping = false;
  function Owner() {
    const [text, setText] = useState('a');
    return (
      <Portal>
        <Profiler id="box" onRender={() => isTyping && drawn.push(screen.getByTestId('box').props.value)}>
          <TextBox testID="box" value={text} onChangeText={(typed) => setText(typed.replace(/\d/g, ''))} />
        </Profiler>
      </Portal>
    );
  }
  render(<Owner />, { wrapper: SheetHost });
  isTyping = true;
  fireEvent.changeText(screen.getByTestId('box'), 'ab');
  expect(new Set(drawn)).toEqual(new Set(['ab']));
  fireEvent.changeText(screen.getByTestId('box'), 'ab1');
  expect(screen.getByTestId('box')).toHaveDisplayValue('ab');
});
