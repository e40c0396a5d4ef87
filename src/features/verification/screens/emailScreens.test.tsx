import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { Action } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { navigationRef } from '#/core/navigation/navigationService';
import { APP, BALANCE_MAIN, EMAIL_VERIFY_CODE, EMAIL_VERIFY_SCREEN, TRANSFER_COINS } from '#/core/routes';
import { getInitialState } from '#/core/user/UserState';
import { UserActions } from '#/core/user/userSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { EmailVerifyCodeComponent } from './EmailVerifyCodeComponent';
import { EmailVerifyScreen } from './EmailVerifyScreen';

const mode = 'TRANSFER_POINTS';
const ROUTES = [BALANCE_MAIN, TRANSFER_COINS, EMAIL_VERIFY_SCREEN, EMAIL_VERIFY_CODE];

const Root = createStackNavigator();
const Stack = createStackNavigator();

const Rewards = () => (
  <Stack.Navigator screenOptions={{ animation: 'none' }}>
    <Stack.Screen name={BALANCE_MAIN} component={View} />
    <Stack.Screen name={TRANSFER_COINS} component={View} />
    <Stack.Screen name={EMAIL_VERIFY_SCREEN}>{() => <EmailVerifyScreen mode={mode} />}</Stack.Screen>
    <Stack.Screen name={EMAIL_VERIFY_CODE}>{() => <EmailVerifyCodeComponent mode={mode} />}</Stack.Screen>
  </Stack.Navigator>
);

/** Shows the code's screen to somebody who has come from a transfer. */
function start(emailVerified = false) {
  const { actions, record } = recordActions();
  const user = { ...getInitialState(), id: 1, emailVerified, emailVerifiedMode: mode };
  const store = makeStore({ middleware: record, preloadedState: { user } });
  const state = { routes: ROUTES.map((name) => ({ name })) };
  renderIn(
    store,
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: APP, state }] }}>
      <Root.Navigator>
        <Root.Screen name={APP} component={Rewards} />
      </Root.Navigator>
    </NavigationContainer>,
  );
  return {
    dispatch: (action: Action) => act(async () => void store.dispatch(action)),
    answer: () => act(async () => (actions.at(-2) as { resolve?: () => void }).resolve!()),
    shown: () => navigationRef.getCurrentRoute()?.name,
    told: () => store.getState().appNotification.notifications.map(({ message }) => message),
  };
}

const VERIFIED = ['Email address verified'];

test('a right code returns to the transfer once its answer is there', async () => {
  const { dispatch, answer, shown, told } = start();
  fireEvent.changeText(screen.getByLabelText('Digit 1 of 4'), '1234');
  await act(async () => fireEvent.press(screen.getByText('Continue')));
  await dispatch(UserActions.verifyEmailSuccess());
  // Who is moved on before the answer would be told as somebody who has left.
  expect(shown()).toBe(EMAIL_VERIFY_CODE);
  await answer();
  expect([shown(), told()]).toEqual([TRANSFER_COINS, VERIFIED]);
});

test('so does a link that is followed on another device', async () => {
  const { dispatch, shown, told } = start();
  await dispatch(UserActions.verifyEmailSuccess());
  expect([shown(), told()]).toEqual([TRANSFER_COINS, VERIFIED]);
});

test('the link of an e-mail that was sent again from here leads back to the app, and is told once', async () => {
  const { dispatch, shown, told } = start();
  await dispatch(UserActions.requestEmailCode({}));
  await dispatch(AppNotificationActions.addNotification({ message: VERIFIED[0]!, title: 'By the link' }));
  await dispatch(UserActions.verifyEmailSuccess());
  expect([shown(), told()]).toEqual([BALANCE_MAIN, VERIFIED]);
});

test('who was verified before stays', async () => {
  const { dispatch, shown, told } = start(true);
  await dispatch(UserActions.verifyEmailSuccess());
  expect([shown(), told()]).toEqual([EMAIL_VERIFY_CODE, []]);
});
