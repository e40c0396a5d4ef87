import { fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler, useState } from 'react';
import { createLanguage } from '#/i18n/createLanguage';
import { LanguageContext } from '#/i18n/messages';
import { OverApp, SheetHost } from '../sheet/SheetHost';
import { TextBox } from './TextBox';

test.each([
  [{ keyboardType: 'number-pad' }, '0123456789.50'],
  [{ inputMode: 'numeric' }, '0123456789.50'],
  [{}, '٠١٢٣٤٥٦٧٨٩٫۵۰'],
] as const)('with %j its owner hears %s', (props, heard) => {
  const onChangeText = jest.fn();
  render(<TextBox {...props} testID="box" value="" onChangeText={onChangeText} />);
  fireEvent.changeText(screen.getByTestId('box'), '٠١٢٣٤٥٦٧٨٩٫۵۰');
  expect(onChangeText).toHaveBeenCalledWith(heard);
});

test('an Arabic hint is read from the right, what is typed by its own letters', () => {
  const box = (value: string) => (
    <LanguageContext value={createLanguage('ar', {})}>
      <TextBox testID="box" placeholder={'مثل "حليب"'} value={value} />
    </LanguageContext>
  );
  render(box(''));
  expect(screen.getByTestId('box').props.dir).toBe('rtl');
  screen.rerender(box('Milk'));
  expect(screen.getByTestId('box').props.dir).toBeUndefined();
});

test("in a sheet it is never handed the old text after a key, and its owner's word is the last", () => {
  const drawn: string[] = [];
  let isTyping = false;
  function Owner() {
    const [text, setText] = useState('a');
    return (
      <OverApp>
        <Profiler id="box" onRender={() => isTyping && drawn.push(screen.getByTestId('box').props.value)}>
          <TextBox testID="box" value={text} onChangeText={(typed) => setText(typed.replace(/\d/g, ''))} />
        </Profiler>
      </OverApp>
    );
  }
  render(<Owner />, { wrapper: SheetHost });
  isTyping = true;
  fireEvent.changeText(screen.getByTestId('box'), 'ab');
  expect(new Set(drawn)).toEqual(new Set(['ab']));
  fireEvent.changeText(screen.getByTestId('box'), 'ab1');
  expect(screen.getByTestId('box')).toHaveDisplayValue('ab');
});
