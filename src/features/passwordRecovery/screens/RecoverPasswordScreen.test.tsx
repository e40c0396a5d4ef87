import type { Action } from '@reduxjs/toolkit';
import { act, screen } from '@testing-library/react-native';
import { AUTH_RECOVER_PASSWORD_CODE } from '#/core/routes';
import { UserActions, userReducer } from '#/core/user/userSlice';
import { getInitialState, type UserState } from '#/core/user/UserState';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { EmailVerifyScreen } from './RecoverPasswordScreen';

const HOUR = 3_600_000;
const ask = UserActions.recoverPassword({ email: 'anna@example.com' });
const sent = UserActions.recoverPasswordSuccess();

test.each<[when: string, past: Action[], age: number, count: number]>([
  ['the code that the user has looked up is still good', [ask, sent], 0, 0],
  ['the code is good still, and another was refused', [ask, sent, ask, UserActions.recoverPasswordError('')], 0, 0],
  ['the code is too old', [ask, sent], HOUR, 1],
  ['the code was refused', [ask, sent, UserActions.validatePasswordCodeFail('expired')], 0, 1],
  ['nobody knows whether a code was sent', [ask], 0, 1],
  ['the code went to another address', [UserActions.recoverPassword({ email: 'bo@example.com' }), sent], 0, 1],
])('the page that asks to look into the inbox, opened anew when %s', async (_case, past, age, count) => {
  const { record, timesOf } = recordActions();
  const user = past.reduce<UserState>(userReducer, getInitialState());
  const store = makeStore({ middleware: record, preloadedState: { user } });
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + age);
  renderIn(store, <EmailVerifyScreen linkRecoverPasswordCode={AUTH_RECOVER_PASSWORD_CODE} email="anna@example.com" />);
  await act(async () => undefined);
  expect(screen.getByText(/anna@example.com/)).toBeVisible();
  expect(timesOf(UserActions.recoverPassword)).toBe(count);
});
