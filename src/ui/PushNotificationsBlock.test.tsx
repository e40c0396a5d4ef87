import { createListenerMiddleware, type Action, type Store } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { UserActions } from '#/core/user/userSlice';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { PushNotificationsBlock } from './PushNotificationsBlock';

const saved = (enabledPushNotifications: boolean) =>
  UserActions.updatePreferencesSuccess({ enabledPushNotifications, enabledEmailNotifications: true });

const requests: ReturnType<typeof UserActions.updateNotifications>[] = [];
const listener = createListenerMiddleware();
listener.startListening({
  type: UserActions.updateNotifications.type,
  effect: (action: Action) => void requests.push(action as (typeof requests)[number]),
});

const startStore = () => makeStore({ middleware: listener.middleware });
const show = (store: Store) => renderIn(store, <PushNotificationsBlock />);

test('the block offers notifications until they are on', async () => {
  const store = startStore();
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

test('who had notifications on sees no block, not even later', () => {
  const store = startStore();
  store.dispatch(saved(true));
  show(store);
  act(() => void store.dispatch(saved(false)));
  expect(screen.toJSON()).toBeNull();
});
