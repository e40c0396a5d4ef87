import type { Action } from '@reduxjs/toolkit';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { ageInYears } from '#/core/user/ageInYears';
import { loginType } from '#/core/user/loginType';
import { getInitialState } from '#/core/user/UserState';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { profileDataWatchers } from '#/features/profile/profileDataWorkflows';
import { openAlerts } from '#/platform/alert/index.web';
import { AuthorizationStatus, cloudMessaging, simulatePushAuthorization } from '#/platform/cloudMessaging/index.web';
import { deviceFacts } from '#/platform/deviceFacts';
import { imageTools } from '#/platform/imageTools';
import { recordedMarketing } from '#/platform/marketing/index.web';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { issueToken } from '#sandbox/auth';
import { friendUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { accountDeletionWatchers } from './deletionWorkflows';
import { profilePictureWatchers } from './pictureWorkflows';
import { profilePreferenceWatchers } from './settingsWorkflows';

const sandbox = serveSandbox();
let sent: { body: unknown; headers: Headers; answer: Promise<Response> }[];

/** What the service says to the next pictures. A connection breaks where that is nothing. */
const verdicts: (object | undefined)[] = [];

const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  if (options?.body instanceof FormData) {
    const verdict = verdicts.shift();
    if (!verdict) throw new Error('Aborted');
    return Response.json(verdict);
  }
  const body = JSON.parse(String(options?.body));
  const answer = fetch(address, options);
  sent.push({ body, headers: new Headers(options?.headers), answer });
  return answer;
};

type Ends = [resolve: (result: unknown) => void, reject: (refusal?: unknown) => void];

function startApp() {
  const watchers = [
    ...profilePreferenceWatchers(),
    ...profileDataWatchers(),
    ...profilePictureWatchers(),
    ...accountDeletionWatchers(),
  ];
  const user = { ...getInitialState(), id: friendUser.id, emailVerified: true };
  const store = makeStore({ watchers, preloadedState: { user } });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  const ask = <Args extends unknown[]>(creator: (...args: [...Args, ...Ends]) => Action, ...args: Args) =>
    new Promise((...ends: Ends) => store.dispatch(creator(...args, ...ends)));
  return { store, ask, user: () => store.getState().user };
}

const onServer = () => sandbox.state.users.find(({ id }) => id === friendUser.id);

beforeEach(() => {
  sent = [];
  updateAPIHeaders({ authorization: issueToken(sandbox.state, friendUser) });
});
afterEach(async () => {
  await Promise.allSettled(sent.map(({ answer }) => answer)); // or they would change what the next test finds
  jest.restoreAllMocks();
});

test('a saved profile is stored as it was sent, and its age goes with the next request', async () => {
  const attributes = jest.spyOn(AnalyticsService, 'updateUserAttributes');
  const { ask, user, store } = startApp();
  await ask(UserActions.updateProfile, { first_name: 'Green', date_of_birth: '05-17-1990' });
  expect(user()).toMatchObject({ first_name: 'Green', dateOfBirth: '05-17-1990' });
  expect(attributes.mock.calls[0]?.[0]).toMatchObject({ id: friendUser.id, first_name: 'Green' });

  await ask(UserActions.updateProfile, { first_name: 'Greener' });
  expect(user()).toMatchObject({ first_name: 'Greener', dateOfBirth: '05-17-1990' });

  await ask(UserActions.updateEmail, { email: 'green@example.com' });
  expect(sent[2]?.headers.get('Accept-Age')).toBe(String(ageInYears('05-17-1990')));
  expect(user()).toMatchObject({ email: 'green@example.com', emailVerified: false });
  expect(store.getState().appSettings.savedUserEmail).toBe('green@example.com');
});

test('a name that is changed back reaches the marketing service too', async () => {
  const { ask, store } = startApp();
  store.dispatch(AppSettingsActions.setLastSavedUserObject({ id: friendUser.id, first_name: 'Anna' }));
  recordedMarketing.length = 0;
  for (const first_name of ['Anma', 'Anna']) await ask(UserActions.updateProfile, { first_name });
  expect(recordedMarketing).toEqual([
    ['setFirstName', 'Anma'],
    ['setFirstName', 'Anna'],
  ]);
});

test('the next sign-in greets by the new name, address and picture, and begins the same way', async () => {
  const { ask, store } = startApp();
  const saved = { email: friendUser.email, fullname: friendUser.fullname, lastLoginMethod: loginType.GOOGLE };
  store.dispatch(AppSettingsActions.setSavedUserData(saved));
  await ask(UserActions.updateProfile, { fullname: 'Green Neighbour' });
  await ask(UserActions.updateEmail, { email: 'green@example.com' });
  const result = { img: { source: 'https://example.com/me.png' } };
  jest.spyOn(imageTools, 'toBase64').mockResolvedValue('AAAA');
  verdicts.push({ success: true, result });
  await ask(UserActions.updateImage, { uri: 'file:///me.png' });
  expect(store.getState().appSettings.savedUserData).toEqual({
    email: 'green@example.com',
    fullname: 'Green Neighbour',
    lastLoginMethod: loginType.GOOGLE,
    ...result,
  });
});

test('a language that was changed without a network is told when there is one', async () => {
  const { store, ask, user } = startApp();
  await ask(UserActions.updateLanguage, { lang: 'en' });
  store.dispatch(TokenActions.setAuthTokenSuccess());
  store.dispatch(AppActions.setIsOffline());
  store.dispatch(AppSettingsActions.setLocale('sv'));
  await expect(ask(UserActions.updateLanguage, { lang: 'sv' })).rejects.toBeDefined();
  expect(onServer()?.lang).toBe('en');

  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  await until(() => user().lang === 'sv');
  expect(onServer()?.lang).toBe('sv');
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  expect(sent).toHaveLength(2);
});

test('a move that the service has not heard of is told at the next start, and once', async () => {
  const { store, user } = startApp();
  onServer()!.app_data.country = 'SE';
  store.dispatch(TokenActions.setAuthTokenSuccess());
  store.dispatch(AppSettingsActions.setCountry('DE'));
  sandbox.steer.disturb({ on: 'PATCH /users/appData', status: 500, times: 1 });
  store.dispatch(UserActions.updateAppData({ app_data: { country: 'DE' } }));
  await until(() => store.getState().app.showMaintenancePopup);
  expect(onServer()?.app_data.country).toBe('SE');

  store.dispatch(UserActions.autoLoginSuccess({ appCountry: 'SE' }));
  await until(() => user().appCountry === 'DE');
  expect(onServer()?.app_data.country).toBe('DE');
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  expect(sent).toHaveLength(2);
});

test('a new password reaches the service and nothing else', async () => {
  const events = jest.spyOn(AnalyticsService, 'sendEvent');
  const { ask, store } = startApp();
  const told = await ask(UserActions.updatePassword, { password: 'very-secret-1' });
  expect(onServer()?.password).toBe('very-secret-1');
  expect(JSON.stringify([told, store.getState(), events.mock.calls])).not.toContain('very-secret-1');
});

test('the recycling habit is left out until it is known, and kept from then on', async () => {
  const { ask } = startApp();
  onServer()!.preferences.recycling_habit = 'weekly';
  await ask(UserActions.updatePreferences, { enabledEmailNotifications: true });
  expect(onServer()?.preferences).toMatchObject({ recycling_habit: 'weekly', enable_email: true });

  await ask(UserActions.updatePreferences, { recycling_habit: 'daily' });
  await ask(UserActions.updatePreferences, { preferred_station: 'private', enabledEmailNotifications: undefined });
  expect(sent[2]?.body).toMatchObject({ recycling_habit: 'daily', preferred_station: 'private', enable_email: true });
});

test('push is switched on only with permission, keeps its token if no other comes, and always goes off', async () => {
  const { ask, user } = startApp();
  simulatePushAuthorization(AuthorizationStatus.NOT_DETERMINED, AuthorizationStatus.DENIED);
  await expect(ask(UserActions.updateNotifications, true, true)).rejects.toBeUndefined();
  expect(sent).toEqual([]);

  simulatePushAuthorization(AuthorizationStatus.AUTHORIZED);
  await ask(UserActions.updateNotifications, true, false);
  jest.spyOn(cloudMessaging, 'getToken').mockRejectedValue(new Error('No token'));
  await ask(UserActions.updateNotifications, true, true);
  expect(onServer()?.push_notification_token).toBe('browser-push-token');

  const deletion = jest.spyOn(cloudMessaging, 'deleteToken').mockRejectedValue(new Error('Stuck'));
  sandbox.steer.disturb({ on: 'PATCH /users/preferences', status: 400, times: 1 });
  await expect(ask(UserActions.updateNotifications, false, true)).rejects.toBeDefined();
  expect(deletion).not.toHaveBeenCalled();
  await ask(UserActions.updateNotifications, false, true);
  expect(onServer()).toMatchObject({ push_notification_token: '', preferences: { enable_push: false } });
  expect(user().pushNotificationsToken).toBe('');
});

test('the marketing service sends pushes only to who has them on', async () => {
  const { ask } = startApp();
  simulatePushAuthorization(AuthorizationStatus.AUTHORIZED);
  recordedMarketing.length = 0;
  for (const isOn of [true, false]) await ask(UserActions.updateNotifications, isOn, false);
  expect(recordedMarketing).toEqual([
    ['setPushNotificationSubscriptionType', 'optedin'],
    ['setPushNotificationSubscriptionType', 'unsubscribed'],
  ]);
});

test('the wish for e-mails is saved also on a phone that refuses push, which stays on', async () => {
  const { ask } = startApp();
  simulatePushAuthorization(AuthorizationStatus.AUTHORIZED);
  await ask(UserActions.updateNotifications, true, true);
  simulatePushAuthorization(AuthorizationStatus.DENIED);
  await ask(UserActions.updateNotifications, true, false);
  expect(onServer()).toMatchObject({
    push_notification_token: 'browser-push-token',
    preferences: { enable_push: true, enable_email: false },
  });
});

describe('pushes that go to another phone', () => {
  const { AUTHORIZED, DENIED, NOT_DETERMINED } = AuthorizationStatus;
  const preferences = { enabledPushNotifications: true, enabledEmailNotifications: false };
  const user = { id: friendUser.id, preferences, pushNotificationsToken: 'old phone' };

  beforeEach(() => {
    Object.assign(onServer()!, { push_notification_token: 'old phone' });
    Object.assign(onServer()!.preferences, { enable_push: true });
  });

  async function enter(action: Action) {
    const { ask, store } = startApp();
    store.dispatch(action);
    await new Promise((resolve) => setTimeout(resolve)); // the phone gives its token
    await ask(UserActions.updatePreferences, { preferred_station: 'private' }); // which every change sends again
    expect(openAlerts).toEqual([]);
    return onServer()?.push_notification_token;
  }

  test.each([
    ['a start', UserActions.autoLoginSuccess(user), AUTHORIZED, 'browser-push-token'],
    ['a sign-in', UserActions.loginSuccess(user), AUTHORIZED, 'browser-push-token'],
    [
      'a sign-in on an iPhone that was never asked',
      UserActions.loginSuccess(user),
      NOT_DETERMINED,
      'browser-push-token',
    ],
    ['a start, for which nobody is asked,', UserActions.autoLoginSuccess(user), NOT_DETERMINED, 'old phone'],
    ['a sign-in where they were refused', UserActions.loginSuccess(user), DENIED, 'old phone'],
  ])('after %s go to the right one', async (_case, action, status, token) => {
    jest.replaceProperty(deviceFacts, 'os', 'ios');
    simulatePushAuthorization(status, status === DENIED ? DENIED : AUTHORIZED);
    expect(await enter(action)).toBe(token);
  });

  test.each([
    ['the connection is lost', { drop: true }],
    ['the service fails', { status: 500 }],
  ])('come with the next start if %s, of which the user hears nothing', async (_case, fault) => {
    simulatePushAuthorization(AUTHORIZED);
    sandbox.steer.disturb({ on: 'PATCH /users/preferences', times: 1, ...fault });
    const { store } = startApp();
    const { app } = store.getState();
    const start = () => store.dispatch(UserActions.autoLoginSuccess(user));
    start();
    await until(() => !sandbox.state.disturbances.length);
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(store.getState()).toMatchObject({ app, appNotification: { notifications: [] } });
    expect(onServer()?.push_notification_token).toBe('old phone');
    start();
    await until(() => onServer()?.push_notification_token === 'browser-push-token');
  });

  test('stay where they are for who has switched them off', async () => {
    simulatePushAuthorization(AUTHORIZED);
    const off = { ...user, preferences: { ...preferences, enabledPushNotifications: false } };
    expect(await enter(UserActions.loginSuccess(off))).toBe('old phone');
  });
});

test('an answer that comes after the logout is not stored', async () => {
  const { ask, user, store } = startApp();
  const answer = ask(UserActions.updateCurrency, { currency: 'GBP' });
  store.dispatch(UserActions.logout());
  await expect(answer).rejects.toBeInstanceOf(Cancelled);
  expect(user().currency).not.toBe('GBP');
});

test('an upload is done when the service says so and no more', async () => {
  jest.spyOn(imageTools, 'toBase64').mockResolvedValue('AAAA');
  verdicts.push({ success: true });
  await expect(startApp().ask(UserActions.updateImage, { uri: 'file:///me.png' })).resolves.toBeUndefined();
});

test('every failed upload ends the spinner and counts once', async () => {
  const { ask, user, store } = startApp();
  const picture = { uri: 'file:///me.png' };
  jest.spyOn(imageTools, 'toBase64').mockResolvedValue('AAAA');
  const refusal = { success: false, error: 'Too dark' };
  verdicts.push(refusal, refusal, undefined);

  await expect(ask(UserActions.updateImage, picture)).rejects.toThrow('Too dark');
  await expect(ask(UserActions.updateImage, picture)).rejects.toThrow('Too dark');
  await expect(ask(UserActions.updateImage, picture)).rejects.toBeDefined();
  expect(user().img).toMatchObject({ inProgress: false, failures: 3 });

  store.dispatch(AppActions.setIsOffline());
  store.dispatch<Action>(UserActions.updateImage(picture));
  expect(user().img).toMatchObject({ inProgress: false, failures: 4, error: 'Please check your internet connection' });
  expect(store.getState().app.showCheckNetworkPopup).toBe(true);
});

test('a deletion that was asked for offline is never sent', async () => {
  const { ask, store } = startApp();
  const queued = jest.spyOn(getOfflineQueue(), 'push');
  store.dispatch(AppActions.setIsOffline());
  await expect(ask(UserActions.deleteAccount, { reasons: [] })).rejects.toBeDefined();
  expect(queued).not.toHaveBeenCalled();
  expect(sent).toEqual([]);
});
