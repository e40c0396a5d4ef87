import { combineReducers, configureStore, Tuple, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { UserActions } from '#/core/user/userSlice';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { NewAccountSheet } from './NewAccountSheet';

const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const token = { accessToken: 'from-google' };

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

function open(withToken: boolean) {
  const actions: UnknownAction[] = [];
  const record: Middleware = () => (next) => (action) => {
    actions.push(action as UnknownAction);
    return next(action);
  };
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple(record) });
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <Provider store={store}>
        <SheetHost>
          <NewAccountSheet />
        </SheetHost>
      </Provider>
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
