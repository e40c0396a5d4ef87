import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { AppActions } from '#/core/app/appSlice';
import { selectPhase } from '#/core/store/phases';
import { useFetched } from '#/core/store/useFetched';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { getInitialState } from '#/core/user/UserState';
import { profileDataWatchers } from '#/features/profile/profileDataWorkflows';
import { simulateAlertPress } from '#/platform/alert/index.web';
import { AuthorizationStatus, simulatePushAuthorization } from '#/platform/cloudMessaging/index.web';
import { issueToken } from '#sandbox/auth';
import { friendUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { serveSandbox } from '#test/serveSandbox';
import { profilePreferenceWatchers } from '../settingsWorkflows';
import { NotificationsForm } from './NotificationsForm';

const { AUTHORIZED, DENIED, NOT_DETERMINED } = AuthorizationStatus;
const sandbox = serveSandbox();

const switches = () => screen.getAllByRole('switch');
const shown = () => switches().map(({ props }) => Boolean(props.accessibilityState?.checked));
const isBusy = () => Boolean(screen.getByTestId('button-submit').props.accessibilityState?.busy);

function Settings() {
  useFetched(UserActions.getProfile);
  return <NotificationsForm />;
}

test.each([
  ['saved', AUTHORIZED, ['Yes'], {}, true],
  ['refused by the user at the system’s question', NOT_DETERMINED, ['Yes'], {}, false],
  ['refused for good, and they stay in the app', DENIED, ['Yes', 'Cancel'], {}, false],
  ['refused for good, and they go to the settings', DENIED, ['Yes', 'Open Settings'], {}, false],
  ['turned away by the service', AUTHORIZED, ['Yes'], { status: 500 }, false],
  ['lost on the way', AUTHORIZED, ['Yes'], { drop: true }, false],
  ['saved without an answer', AUTHORIZED, ['Yes'], { drop: true, afterwards: true }, true],
])('once a change is %s, the switches show what the account has', async (_end, push, answers, fault, isSaved) => {
  simulatePushAuthorization(push, push === AUTHORIZED ? AUTHORIZED : DENIED);
  updateAPIHeaders({ authorization: issueToken(sandbox.state, friendUser) });
  if (Object.keys(fault).length) sandbox.steer.disturb({ on: 'PATCH /users/preferences', ...fault });
  const preferences = { enabledPushNotifications: false, enabledEmailNotifications: false };
  const user = { ...getInitialState(), id: friendUser.id, preferences };
  const watchers = [...profilePreferenceWatchers(), ...profileDataWatchers()];
  const store = makeStore({ watchers, preloadedState: { user } });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(TokenActions.setAuthTokenSuccess());
  renderIn(store, <Settings />);
  await waitFor(() => expect(selectPhase(UserActions.getProfile)(store.getState())).toBe('ready'));

  for (const each of switches()) fireEvent.press(each);
  expect(shown()).toEqual([true, true]);
  fireEvent.press(screen.getByText('Update notification settings'));
  for (const answer of answers) await act(async () => simulateAlertPress(answer));
  await waitFor(() => expect(isBusy()).toBe(false));
  await waitFor(() => expect(shown()).toEqual([isSaved, isSaved]));
  expect(store.getState().user.preferences).toMatchObject({ enabledPushNotifications: isSaved });
});
