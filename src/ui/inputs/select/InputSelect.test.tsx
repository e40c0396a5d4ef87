import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { InputSelectWrapped } from './InputSelect';

/** How the open sheet tells that it has closed. */
let mockDismiss: () => void;

jest.mock('../../sheet/DynamicBottomModal', () => ({
  DynamicBottomModal: (sheet: { isVisible: boolean; onClose: () => void; children: unknown }) => {
    mockDismiss = sheet.onClose;
    return sheet.isVisible ? sheet.children : null;
  },
}));

const options = [
  { value: 'en', label: 'English' },
  { value: 'sv', label: 'Svenska' },
];
const events: unknown[] = [];

function Language({ start }: { start?: unknown }) {
  const [value, setValue] = useState(start);
  const onChange = (option: unknown) => {
    events.push(option);
    setValue(option);
  };
  const input = { value, onChange, onFocus: () => events.push('focus'), onBlur: () => events.push('blur') };
  return <InputSelectWrapped label="Language" placeholder="Select" options={options} input={input} />;
}

const opener = () => screen.getByRole('button', { name: /^Language/ });

beforeEach(() => events.splice(0));

test.each([
  [undefined, 'Select'],
  ['sv', 'Svenska'],
  ['xx', 'Select'],
  [{ value: 'xx', label: 'Not in the list' }, 'Not in the list'],
])('%j shows as "%s"', (value, text) => {
  render(<Language start={value} />);
  expect(opener()).toHaveTextContent(text);
});

test('a choice is a change before it is a blur; a dismissed sheet is only a blur', () => {
  render(<Language />);
  fireEvent.press(opener());
  fireEvent.press(screen.getByText('Svenska'));
  expect(events.slice(0, 3)).toEqual(['focus', options[1], 'blur']);
  expect(screen.queryByText('English')).toBeNull();

  events.splice(0);
  fireEvent.press(opener());
  act(() => mockDismiss());
  expect(events).toEqual(['focus', 'blur']);
  fireEvent.press(opener());
  expect(screen.getByText('English')).toBeVisible();
});
