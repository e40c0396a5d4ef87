import { fireEvent, screen } from '@testing-library/react-native';
import type { FormValues } from '#/core/form/formSlice';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Field } from '../../form/Field';
import { Form } from '../../form/Form';
import { InputPhoneWrapped } from './InputPhone';

jest.mock('../../sheet/DynamicBottomModal', () => {
  const { FlatList } = jest.requireActual('react-native');
  return {
    DynamicBottomModal: ({ isVisible, list }: { isVisible: boolean; list: object }) =>
      isVisible && <FlatList {...list} />,
  };
});

let values: FormValues;

function open(phone?: string, props: { allowedCountries?: string[]; disabled?: boolean } = {}) {
  const form = (
    <Form name="phone" initialValues={{ phone }} onSubmit={() => undefined}>
      {(status) => {
        values = status.values;
        return (
          <Field
            name="phone"
            component={InputPhoneWrapped}
            label="Phone"
            modalTitle="Country"
            fallbackCountryCode="SE"
            {...props}
          />
        );
      }}
    </Form>
  );
  return renderIn(makeStore(), form);
}

const number = () => screen.getByLabelText('Phone');
const code = () => screen.getByRole('button', { name: /^Country/ });
const state = () => [code().props.accessibilityLabel, number().props.value, values.phone];

test.each([
  [undefined, 'Country, SE +46', '', undefined],
  ['+46701234567', 'Country, SE +46', '701234567', '46701234567'],
  ['46701234567', 'Country, SE +46', '701234567', '46701234567'],
  ['4532123456', 'Country, DK +45', '32123456', '4532123456'],
  ['+18765551234', 'Country, JM +1876', '5551234', '18765551234'],
  ['+0701', 'Country', '0701', '+0701'],
])('starts from %s', (phone, ...expected) => {
  open(phone);
  expect(state()).toEqual(expected);
});

test.each([
  ['+46701234', 'Country, SE +46', '701234'],
  ['+4532123', 'Country, DK +45', '32123'],
])('a number that lacks a digit, %s, is put right in its own country', (phone, country, shown) => {
  open(phone);
  expect(state().slice(0, 2)).toEqual([country, shown]);
  fireEvent.changeText(number(), '7701234567');
  expect(values.phone).toBe(`${country.slice(-2)}7701234567`);
});

test('a stored number is taken apart again when the form comes back', () => {
  const { unmount } = open();
  fireEvent.changeText(number(), '701234567');
  fireEvent(number(), 'blur', { nativeEvent: { text: '701234567' } });
  expect(values.phone).toBe('46701234567');
  unmount();
  open(values.phone as string);
  expect(state()).toEqual(['Country, SE +46', '701234567', '46701234567']);
});

test('a chosen dial code goes before the typed number', () => {
  open(undefined, { allowedCountries: ['DK', 'SE', 'GLOBAL'] });
  fireEvent.changeText(number(), '7');
  fireEvent.press(code());
  expect(screen.getAllByText(/^[A-Z]+ \+\d+$/).map(({ props }) => props.children)).toEqual([
    'GLOBAL +1',
    'SE +46',
    'DK +45',
  ]);
  fireEvent.press(screen.getByText('DK +45'));
  expect(state()).toEqual(['Country, DK +45', '7', '457']);
  expect(number().props.placeholder).toBe('32 123 456');
  expect(screen.queryByText('SE +46')).toBeNull();
});

test('a pasted number brings its dial code, if that is allowed', () => {
  open(undefined, { allowedCountries: ['SE', 'DK'] });
  fireEvent.changeText(number(), '+358412345678');
  expect(state()).toEqual(['Country, SE +46', '+358412345678', '46+358412345678']);
  fireEvent.changeText(number(), '0044 7712 345678');
  expect(state()).toEqual(['Country, SE +46', '0044 7712 345678', '46+447712345678']);
  fireEvent.changeText(number(), '\u202a(+45) 32 12 34 56');
  expect(state()).toEqual(['Country, DK +45', '32123456', '4532123456']);
  fireEvent.changeText(number(), '0046 701 23 45 67');
  expect(state()).toEqual(['Country, SE +46', '701234567', '46701234567']);
});

test.each([
  ['+46', '701234567', 'SE +46', '46701234567'],
  ['0046', '070 123 45 67', 'SE +46', '46701234567'],
  ['+44', '7712345678', 'GB +44', '447712345678'],
  ['+45', '70123456', 'DK +45', '4570123456'],
  ['+358', '401234', 'FI +358', '358401234'],
])('%s, typed before %s, chooses no other country on the way', (prefix, typed, country, value) => {
  open();
  fireEvent.changeText(number(), typed);
  [...prefix].reduce((before, key, at) => {
    expect(code().props.accessibilityLabel).toBe('Country, SE +46');
    const written = before + key;
    fireEvent.changeText(number(), written + typed);
    expect(number().props.value).toBe(at < prefix.length - 1 ? written + typed : value.slice(country.length - 4));
    return written;
  }, '');
  expect(state()).toEqual([`Country, ${country}`, expect.any(String), value]);
});

test.each([
  ['+', '46701234567', 'SE +46', '701234567'],
  ['+', '4799999999', 'NO +47', '99999999'],
  ['00', '4799999999', 'NO +47', '99999999'],
])('%s, typed before %s, makes the number whole', (prefix, typed, country, rest) => {
  open();
  fireEvent.changeText(number(), typed);
  [...prefix].forEach((_key, at) => fireEvent.changeText(number(), prefix.slice(0, at + 1) + typed));
  expect(values.phone).toBe(typed);
  fireEvent(number(), 'blur', { nativeEvent: {} });
  expect(state()).toEqual([`Country, ${country}`, rest, typed]);
});

test('a number that is typed with its calling code brings its country', () => {
  open('46701234567');
  fireEvent.changeText(number(), '');
  for (const key of '+4740612345') fireEvent.changeText(number(), number().props.value + key);
  expect(state()).toEqual(['Country, NO +47', '40612345', '4740612345']);
});

test.each([
  ['70 174 06 99', '46701740699'],
  ['(070) 174-06-99', '460701740699'],
  ['70.174/06\u201199\u202c', '46701740699'],
  ['٧٠ ١٧٤ ٠٦ ٩٩', '46701740699'],
  ['70 174 06 9x', '4670174069x'],
  ['70,174', '4670,174'],
])('the form gets "%s" without its separators', (typed, value) => {
  open();
  fireEvent.changeText(number(), typed);
  expect(values.phone).toBe(value);
});

test('a disabled input can neither be pressed nor edited', () => {
  open('46701234567', { disabled: true });
  fireEvent.press(code());
  expect(screen.queryByText('SE +46')).toBeNull();
  expect(number().props.editable).toBe(false);
});
