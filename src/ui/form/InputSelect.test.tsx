import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { InputSelect } from './InputSelect';
import { InputSelectList } from './InputSelectList';

jest.mock('../sheet/DynamicBottomModal', () => {
  const { FlatList } = jest.requireActual('react-native');
  return {
    DynamicBottomModal: ({ isVisible, list }: { isVisible: boolean; list: object }) =>
      isVisible && <FlatList {...list} />,
  };
});

const accounts = [
  { id: 'a1', name: 'Savings' },
  { id: 'a2', name: 'Salary' },
];
const onChange = jest.fn();
beforeEach(() => onChange.mockClear());

test('reads value and label from the fields that it is told', () => {
  const select = (value?: string) => (
    <InputSelect
      label="Account"
      placeholder="Select"
      options={accounts}
      valueField="id"
      labelField="name"
      input={{ value, onChange }}
    />
  );
  const { rerender } = render(select());
  fireEvent.press(screen.getByRole('button', { name: 'Account, Select' }));
  fireEvent.press(screen.getByText('Salary'));
  expect(onChange).toHaveBeenCalledWith('a2');
  rerender(select('a2'));
  expect(screen.getByRole('button', { name: 'Account, Salary' })).toBeVisible();
  expect(screen.queryByText('Savings')).toBeNull();
});

test('searches once the user pauses, and starts afresh with each opening', () => {
  jest.useFakeTimers();
  const search = jest.fn((text: string | undefined) => (text ? accounts.slice(1) : accounts));
  render(
    <InputSelect
      label="Account"
      options={accounts}
      valueField="id"
      labelField="name"
      withSearchBar
      searchBarFunction={search}
    />,
  );
  const open = () => fireEvent.press(screen.getByRole('button', { name: 'Account' }));
  const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search here'), text);
  open();
  type('S');
  act(() => jest.advanceTimersByTime(400));
  type('Sal');
  act(() => jest.advanceTimersByTime(499));
  expect(screen.getByText('Savings')).toBeVisible();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.queryByText('Savings')).toBeNull();
  expect(search).not.toHaveBeenCalledWith('S', accounts);

  type('Sa');
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  act(() => jest.advanceTimersByTime(1000));
  open();
  expect(screen.getByText('Savings')).toBeVisible();
  jest.useRealTimers();
});

test('a list of check boxes adds, removes, and takes all or none', () => {
  const options = ['a', 'b'].map((value) => ({ value, label: value }));
  const list = (value?: unknown) => <InputSelectList options={options} input={{ value, onChange }} />;
  const { rerender } = render(list(''));
  for (const [value, row, expected] of [
    ['', 'b', ['b']],
    [['b'], 'a', ['b', 'a']],
    [['b', 'a'], 'b', ['a']],
    [['b'], 'All', ['a', 'b']],
    [['b', 'a'], 'All', []],
  ] as const) {
    rerender(list(value));
    fireEvent.press(screen.getByRole('checkbox', { name: row }));
    expect(onChange).toHaveBeenLastCalledWith(expected);
  }
});
