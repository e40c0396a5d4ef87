import { combineReducers, configureStore, createListenerMiddleware, Tuple, type Action } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { UserActions } from '#/core/user/userSlice';
import { PushNotificationsBlock } from './PushNotificationsBlock';

const saved = (enabledPushNotifications: boolean) =>
  UserActions.updatePreferencesSuccess({ enabledPushNotifications, enabledEmailNotifications: true });

const requests: ReturnType<typeof UserActions.updateNotifications>[] = [];
const listener = createListenerMiddleware();
listener.startListening({
  type: UserActions.updateNotifications.type,
  effect: (action: Action) => void requests.push(action as (typeof requests)[number]),
});

const createStore = () =>
  configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple(listener.middleware) });

const show = (store: ReturnType<typeof createStore>) =>
  render(
    <Provider store={store}>
      <PushNotificationsBlock />
    </Provider>,
  );

test('it offers notifications until they are on', async () => {
  const store = createStore();
  store.dispatch(saved(false));
  show(store);
  const button = () => screen.getByRole('button', { name: 'Enable notifications' });
  await act(async () => void fireEvent.press(button()));
  expect(requests).toMatchObject([{ pushNotificationsEnabled: true, emailNotificationsEnabled: true }]);
  expect(button()).toBeDisabled();

  await act(async () => requests[0]!.reject?.({} as never));
  expect(button()).toBeEnabled();

  act(() => void store.dispatch(saved(true)));
  expect(screen.getByText('Push notifications enabled')).toBeVisible();
});

test('who had them on sees nothing, not even later', () => {
  const store = createStore();
  store.dispatch(saved(true));
  show(store);
  act(() => void store.dispatch(saved(false)));
  expect(screen.toJSON()).toBeNull();
});
