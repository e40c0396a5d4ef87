import { act, fireEvent, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { UserActions } from '#/core/user/userSlice';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { NewAccountSheet } from './NewAccountSheet';

const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const token = { accessToken: 'from-google' };

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

function open(withToken: boolean) {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  renderIn(
    store,
    <SafeAreaProvider initialMetrics={metrics}>
      <SheetHost>
        <NewAccountSheet />
      </SheetHost>
    </SafeAreaProvider>,
  );
  const waiting = { email: 'new@example.com', service: 'google', token: withToken ? token : undefined } as const;
  act(() => void store.dispatch(UserActions.userExistsSuccess(waiting)));
  return { actions, user: () => store.getState().user };
}

test('who agrees gets an account with the service that they came from', () => {
  const { actions } = open(true);
  expect(screen.getByText(/create a new account with the email new@example.com/)).toBeTruthy();
  fireEvent.press(screen.getByText('Yes, create new account'));
  expect(actions.at(-1)).toEqual(UserActions.googleTokenSuccess(token));
});

test('a question whose token is gone is withdrawn', () => {
  const { user } = open(false);
  expect(user().shouldCreateNewAccount).toBe(false);
});
