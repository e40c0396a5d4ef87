import { fireEvent, screen } from '@testing-library/react-native';
import { getInitialState } from '#/core/user/UserState';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { AccountSections } from './AccountSections';

let mockIsGlobal = false;
jest.mock('#/core/appInfo/accessLevels', () => ({ selectIsGlobalMarket: () => () => mockIsGlobal }));

function show(form: string | undefined, isGlobal = false) {
  mockIsGlobal = isGlobal;
  const user = { ...getInitialState(), id: 1, email: 'new@example.com', created: new Date().toISOString() };
  const store = makeStore({ preloadedState: { user } });
  renderScreen(store, <AccountSections form={form} />);
  return store;
}

test.each([
  ['PHONE', false, ['updatePhone']],
  ['EMAIL', false, ['updateEmail']],
  ['PROFILE', false, []],
  ['PHONE', true, []],
])('the parameter %s, in the global market: %s, opens %j', (form, isGlobal, forms) => {
  expect(Object.keys(show(form, isGlobal).getState().form)).toEqual(forms);
  expect(screen.queryAllByText(/^(Phone|Language|Change currency)$/)).toHaveLength(isGlobal ? 0 : 3);
});

test('a password that is being typed stays out of the store', () => {
  const store = show('PASSWORD');
  fireEvent.changeText(screen.getByLabelText('New password'), 'very-secret-1');
  expect(JSON.stringify(store.getState())).not.toContain('very-secret-1');
});

test('only the address that the account has can be confirmed', () => {
  show('EMAIL');
  const isDisabled = () => screen.getByTestId('button-verify').props.accessibilityState?.disabled as boolean;
  expect(isDisabled()).toBe(false);
  fireEvent.changeText(screen.getByLabelText('Email'), 'newer@example.com');
  expect(isDisabled()).toBe(true);
});
