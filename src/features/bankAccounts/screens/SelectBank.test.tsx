import { fireEvent, screen } from '@testing-library/react-native';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { SelectBank } from './SelectBank';

const BANKS = ['Nordea', 'Swedbank', 'Danske Bank', 'Other'];

test.each([
  ['BANK', ['Swedbank', 'Danske Bank']],
  [' nordea ', ['Nordea']],
  ['Zopa', ['Other']],
])('a search for “%s” finds %s', (typed, found) => {
  const options = BANKS.map((label) => ({ label, value: label }));
  renderScreen(makeStore(), <SelectBank options={options} onChange={jest.fn()} />);
  fireEvent.changeText(screen.getByLabelText('Bank'), typed);
  expect(BANKS.filter((label) => screen.queryByText(label))).toEqual(found);
});
