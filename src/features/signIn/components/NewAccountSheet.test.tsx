import { act, fireEvent, screen } from '@testing-library/react-native';
import { UserActions } from '#/core/user/userSlice';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Window } from '#test/sheetStage';
import { NewAccountSheet } from './NewAccountSheet';

const token = { accessToken: 'from-google' };

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

function open(withToken: boolean) {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  renderIn(
    store,
    <Window>
      <SheetHost>
        <NewAccountSheet />
      </SheetHost>
    </Window>,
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
