import type { Action } from '@reduxjs/toolkit';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { nothing } from '#/api/records/normalizer';
import api from '#/api/rest/Api';
import { accessToken } from '#/api/token/accessToken';
import { getAccessToken, saveToken } from '#/api/token/tokenStore';
import { lostAnswerWatchers } from '#/api/lostAnswers/outcome/lostAnswerWatchers';
import { tokenWatchers } from '#/api/token/tokenWorkflows';
import { replayOfflineQueue, syncQueue } from '#/app/start/offlineQueueWorkflows';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { FormActions } from '#/core/form/formSlice';
import { navigationRef } from '#/core/navigation/navigationService';
import { AUTH_LOGIN, AUTH_REGISTER } from '#/core/routes';
import { TokenActions } from '#/core/token/tokenSlice';
import { ageInYears } from '#/core/user/ageInYears';
import { UserActions } from '#/core/user/userSlice';
import { Cancelled } from '#/core/workflow/Cancelled';
import { every, onceAtStart } from '#/core/workflow/watch';
import { passwordWatchers } from '#/features/passwordRecovery/passwordWorkflows';
import { registerWatchers } from '#/features/registration/registerWorkflows';
import { appleSignIn } from '#/platform/appleSignIn';
import { cloudMessaging } from '#/platform/cloudMessaging';
import { facebookSignIn } from '#/platform/facebookSignIn';
import { googleSignIn } from '#/platform/googleSignIn';
import { keychain } from '#/platform/keychain';
import { recordedMarketing } from '#/platform/marketing/index.web';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import { makeStore, recordActions } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { onUserSignIn } from './onUserSignIn';
import { signInAppData } from './signInAppData';
import { signInWatchers } from './signInWatchers';

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;
let hidesToken = false;

const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  const answer = await fetch(address, options);
  return hidesToken ? new Response(answer.body, { status: answer.status }) : answer;
};

const { actions, record } = recordActions();

function startApp() {
  const queue = [onceAtStart(syncQueue), every(AppActions.setIsOnline, replayOfflineQueue)];
  const signIns = [...signInWatchers(), ...registerWatchers(), ...passwordWatchers()];
  const watchers = [...signIns, ...tokenWatchers(), ...lostAnswerWatchers(), ...queue];
  const store = makeStore({ watchers, middleware: record });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  return store;
}

const dispatched = ({ type }: { type: string }) => actions.find((action) => action.type === type);
const seen = (creator: { type: string }) => until(() => dispatched(creator));

const login = (password = demoUser.password) =>
  new Promise((resolve, reject) => {
    const data = { username: demoUser.email, password, lang: 'en', app_data: signInAppData('SE') };
    app.dispatch(UserActions.login(data, resolve, reject));
  });

beforeEach(async () => {
  hidesToken = false;
  getOfflineQueue().clear();
  await saveToken('');
  accessToken.value = undefined;
  app = startApp();
  actions.length = 0;
});
afterEach(() => jest.restoreAllMocks());

describe('signing in by hand', () => {
  test('the user is known, the phone remembers who it was, and the token is in the keychain alone', async () => {
    await login();
    const { user, appSettings } = app.getState();
    const token = await getAccessToken();
    expect(user).toMatchObject({ id: demoUser.id, inProgress: '' });
    expect(appSettings).toMatchObject({
      savedUserEmail: demoUser.email,
      savedUserData: { fullname: demoUser.fullname, lastLoginMethod: 'VY_LOGIN_TYPE_PASSWORD' },
      lastSavedUserObject: { id: demoUser.id, countryCode: 'SE' },
    });
    expect(token).toBeTruthy();
    expect(JSON.stringify(app.getState())).not.toContain(token);
    expect(api.getHeader('Accept-Age')).toBe(String(ageInYears(user.dateOfBirth)));
    await seen(UserActions.autoLoginSuccess);
  });

  test.each([
    ['a 400', () => undefined],
    ['a 401', () => sandbox.steer.disturb({ on: 'POST /users/login', status: 401, errorCode: 'bad_password' })],
    ...[
      'Unauthorized',
      '{"status":401,"error":"Unauthorized"}',
      '{"error":"invalid_grant"}',
      '{"error":{"message":"Bad credentials"}}',
      '{"success":false,"error":"","error_code":"","errors":{}}',
    ].map((text): [string, () => unknown] => [
      `a bare 401 (${text})`,
      () => jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(text, { status: 401 })),
    ]),
  ])('a wrong password says so when it gets %s, and nothing is kept', async (_answer, prepare) => {
    const before = app.getState().appSettings;
    const text = 'Please double-check email and password';
    prepare();
    await expect(login('recycle2')).rejects.toMatchObject({ errors: { _error: text } });
    expect(app.getState()).toMatchObject({ user: { id: 0, inProgress: '' }, appSettings: before });
    expect(await getAccessToken()).toBeUndefined();
  });

  test('a recovery code that gets a bare 401 was refused', async () => {
    jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response('Unauthorized', { status: 401 }));
    app.dispatch<Action>(UserActions.validatePasswordCode({ email: demoUser.email, code: '1234', app_data: {} }));
    await seen(UserActions.validatePasswordCodeFail);
  });

  test('an answer without a token is a failure', async () => {
    hidesToken = true;
    const text = 'Something went wrong. Please try again.';
    await expect(login()).rejects.toMatchObject({ errors: { _error: text } });
    expect(app.getState().user.id).toBe(0);
    expect(await getAccessToken()).toBeUndefined();
  });

  test('a phone that can’t say whether it takes push messages signs in all the same', async () => {
    jest.spyOn(cloudMessaging, 'hasPermission').mockRejectedValue(new Error('no such service'));
    await login();
    expect(app.getState().user.id).toBe(demoUser.id);
  });
});

describe('signing in by itself', () => {
  const keepToken = () => saveToken(JSON.stringify({ accessToken: issueToken(sandbox.state, demoUser) }));
  const rememberUser = () => app.dispatch(UserActions.autoLoginSuccess({ id: demoUser.id, email: 'old@example.com' }));
  const autoLogin = () => new Promise((resolve, reject) => void app.dispatch(UserActions.autoLogin(resolve, reject)));

  test('the profile is fetched anew', async () => {
    await keepToken();
    rememberUser();
    app.dispatch(AppSettingsActions.setSavedUserData({ fullname: 'Old name', lastLoginMethod: 'VY_LOGIN_TYPE_APPLE' }));
    await autoLogin();
    expect(app.getState().user).toMatchObject({ email: demoUser.email, isAutoLoginSuccess: true });
    expect(app.getState().appSettings).toMatchObject({
      lastSavedUserObject: { id: demoUser.id },
      savedUserEmail: demoUser.email,
      savedUserData: { fullname: demoUser.fullname, lastLoginMethod: 'VY_LOGIN_TYPE_APPLE' },
    });
  });

  test.each([
    ['no token is stored', async () => undefined, ''],
    ['the stored record has none', () => saveToken('{}'), 'No accessToken in the keychain'],
    [
      'the service refuses the user',
      async () => {
        await keepToken();
        sandbox.steer.disturb({ on: 'GET /users/profile', status: 400, errorCode: 'user_blocked', error: 'Blocked' });
      },
      'Blocked',
    ],
  ])('when %s the session is over', async (_case, prepare, error) => {
    await prepare();
    rememberUser();
    app.dispatch(UserActions.autoLogin());
    await seen(UserActions.logout);
    expect(dispatched(UserActions.autoLoginFail)).toMatchObject({ error });
    expect(app.getState().user.id).toBe(0);
    await until(async () => !(await getAccessToken()));
  });

  test('a keychain that can’t be read at first keeps its token', async () => {
    await keepToken();
    rememberUser();
    jest.spyOn(keychain, 'read').mockRejectedValueOnce(new Error('Busy'));
    await autoLogin();
    expect(app.getState().user).toMatchObject({ id: demoUser.id, email: demoUser.email });
    expect(await getAccessToken()).toBeTruthy();
  });

  test('a service that ends a token with its renewal signs nobody out whom the new one doesn’t reach', async () => {
    await keepToken();
    rememberUser();
    sandbox.steer.setServiceMode({ mode: 'strict' });
    sandbox.steer.expireTokens();
    sandbox.steer.disturb({ on: 'GET /tokens/renew', times: 3, drop: true, afterwards: true });
    app.dispatch(UserActions.autoLogin());
    await until(() => app.getState().user.email === demoUser.email);
    expect(sandbox.state.tokens.renewed.size).toBe(1);
    expect(dispatched(UserActions.logout)).toBeUndefined();
  });

  test('a profile that the service won’t give is the stored one, and the session goes on', async () => {
    await keepToken();
    rememberUser();
    actions.length = 0;
    sandbox.steer.disturb({ on: 'GET /users/profile', status: 400, error: 'Not this one' });
    app.dispatch(UserActions.autoLogin());
    await seen(UserActions.autoLoginSuccess);
    const { user, app: status } = app.getState();
    expect(user).toMatchObject({ id: demoUser.id, email: 'old@example.com' });
    expect([status.authHeaderSet, await getAccessToken()]).toEqual([true, expect.any(String)]);
  });

  test('without a network the last user stays, and the sign-in waits for one', async () => {
    await keepToken();
    rememberUser();
    app.dispatch(AppActions.setIsOffline());
    app.dispatch(UserActions.autoLogin());
    await until(() => getOfflineQueue().size());
    expect(getOfflineQueue().peek()).toBe(UserActions.autoLogin);
    expect(app.getState().user).toMatchObject({ id: demoUser.id, email: 'old@example.com', inProgress: '' });

    app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    await until(() => app.getState().user.email === demoUser.email);
    expect(app.getState().app.authHeaderSet).toBe(true);
  });

  test('preferences that the service refuses cost nobody the session', async () => {
    await keepToken();
    rememberUser();
    app.dispatch(
      UserActions.updatePreferencesSuccess({ enabledPushNotifications: true, enabledEmailNotifications: true }),
    );
    sandbox.steer.disturb({ on: 'PATCH /users/preferences', status: 400, error: 'Not now' });
    await autoLogin();
    expect(app.getState().user.id).toBe(demoUser.id);
    expect(await getAccessToken()).toBeTruthy();
  });

  test.each([
    [{ enable_push: true }, ['optedin'], ['optedin']],
    [{ enable_push: false }, ['unsubscribed'], ['unsubscribed']],
    [undefined, [], ['unsubscribed']],
  ])('with %j marketing learns of pushes %j by hand, and %j at a start', async (preferences, byHand, atStart) => {
    const told = () => recordedMarketing.splice(0).filter(([call]) => call === 'setPushNotificationSubscriptionType');
    const record = sandbox.state.users.find(({ id }) => id === demoUser.id)!;
    jest.replaceProperty(record, 'preferences', preferences as never);
    told();
    await login();
    expect(told().map(([, type]) => type)).toEqual(byHand);
    await autoLogin();
    expect(told().map(([, type]) => type)).toEqual(atStart);
  });

  test('the language is left alone until the market’s languages are known', async () => {
    app.dispatch(AppSettingsActions.setLocale('sv'));
    await keepToken();
    rememberUser();
    await autoLogin();
    expect(app.getState().appSettings.locale).toBe('sv');
  });

  test('a profile that comes after the logout is nobody’s', async () => {
    await keepToken();
    rememberUser();
    sandbox.steer.disturb({ on: 'GET /users/profile', delay: 50 });
    app.dispatch(UserActions.autoLogin());
    await seen(TokenActions.renewTokenSuccess);
    app.dispatch(UserActions.logout());
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(app.getState().user.id).toBe(0);
    expect(app.getState().appSettings.lastSavedUserObject).toEqual({});
  });
});

test('logging out ends the session here and at the service', async () => {
  await login();
  const token = (await getAccessToken())!;
  const household = { id: 'h1', name: 'Our bag', type: 'HOUSEHOLD', color: '#fff', data: {} };
  app.dispatch(AppSettingsActions.setSelectedRecyclingBag(household));
  getOfflineQueue().push(UserActions.getProfile);

  app.dispatch(UserActions.logout());
  expect(getOfflineQueue().isEmpty()).toBe(true);
  await until(async () => !(await getAccessToken()));
  expect(app.getState()).toMatchObject({
    user: { id: 0, email: '' },
    appSettings: { selectedRecyclingBag: { id: '', name: 'Your bag' }, lastSavedUserObject: {} },
  });
  const askWithOldToken = () => fetch(`${sandbox.apiUrl}/users/profile`, { headers: { authorization: token } });
  await until(async () => (await askWithOldToken()).status === 401);
});

describe('registration', () => {
  const register = (email = 'new@example.com') =>
    new Promise((resolve, reject) => {
      const names = { fullname: 'Flitt', first_name: '', last_name: 'Flitt' };
      const preferences = { enable_push: false, enable_email: true };
      const data = { ...names, email, password: 'secret1', lang: 'en', app_data: {}, preferences };
      app.dispatch<Action>(UserActions.register(data, resolve, reject));
    });

  test('signs the new user in and remembers them', async () => {
    expect(await register()).not.toHaveProperty('accessToken');
    expect(await getAccessToken()).toBeTruthy();
    expect(sandbox.state.users.at(-1)?.app_data).toEqual({ referral_data: null });
    expect(app.getState().appSettings).toMatchObject({
      savedUserEmail: 'new@example.com',
      savedUserData: { email: 'new@example.com', lastLoginMethod: 'VY_LOGIN_TYPE_PASSWORD' },
    });
  });

  test('who finds an account there is new to the app if it is', async () => {
    sandbox.steer.disturb({ on: 'POST /users/signup', times: 1, drop: true, afterwards: true });
    await register();
    expect(app.getState().user.socialWasRegistered).toBe(true);

    sandbox.state.users.at(-1)!.created = '2026-01-01T12:00:00.000Z';
    app.dispatch(UserActions.logout());
    await register();
    expect(app.getState().user).toMatchObject({ email: 'new@example.com', socialWasRegistered: false });
  });

  test.each([
    ['answer', {}],
    ['refusal', { status: 400 }],
  ])('a late %s is for nobody once the user has signed in another way', async (_what, outcome) => {
    sandbox.steer.disturb({ on: 'POST /users/signup', times: 2, delay: 100, ...outcome });
    const left = [register('typo@example.com'), register()].map((answer) => expect(answer).rejects.toThrow(Cancelled));
    await login();
    const { user } = app.getState();
    await Promise.all(left);
    expect(app.getState().user).toEqual(user);
    expect(user).toMatchObject({ id: demoUser.id, inProgress: '' });
  });

  test('makes an account without pushes, also if its answer doesn’t say that it is new', async () => {
    recordedMarketing.length = 0;
    await app.run(onUserSignIn, { results: { id: 7, socialWasRegistered: false }, method: 'register' }).toPromise();
    expect(recordedMarketing).toContainEqual(['setPushNotificationSubscriptionType', 'unsubscribed']);
  });

  test('fails on an answer without a token', async () => {
    hidesToken = true;
    await expect(register()).rejects.toThrow('Something went wrong. Please try again.');
    expect(app.getState().user).toMatchObject({ id: 0, inProgress: '' });
  });
});

describe.each(['google', 'facebook', 'apple'] as const)('a sign-in with %s', (service) => {
  const user = () => app.getState().user;
  const newcomer = `${service}.new@example.com`;

  /** What the service's own question ends with. */
  function answerWith(answer: 'demo' | 'new' | 'cancel' | 'failure') {
    const accessToken = `${service}-${answer}`;
    const email = answer === 'demo' ? demoUser.email.toUpperCase() : newcomer;
    const give = <Account>(account: Account) =>
      answer === 'failure'
        ? Promise.reject(new Error('Broken'))
        : Promise.resolve(answer === 'cancel' ? null : account);
    const identityToken = `e30.${btoa(JSON.stringify({ email }))}.`;
    jest.spyOn(googleSignIn, 'signIn').mockImplementation(() => give({ email, accessToken }));
    jest.spyOn(facebookSignIn, 'logIn').mockImplementation(() => give({ accessToken }));
    jest.spyOn(facebookSignIn, 'graphUrl').mockReturnValue(`${sandbox.url}/sandbox/graph`);
    jest.spyOn(appleSignIn, 'signIn').mockImplementation(async () => {
      const credential = await give({ user: accessToken, email: null, fullName: null, identityToken });
      return credential ?? Promise.reject(new Error('Cancelled'));
    });
  }

  async function press(route: string) {
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: route, name: route });
    app.dispatch(UserActions[`${service}Token`]());
    await until(() => !user().inProgress || user().shouldCreateNewAccount);
  }

  test('lets a known user in at once, with their age and their way remembered', async () => {
    answerWith('demo');
    await press(AUTH_LOGIN);
    expect(user().id).toBe(demoUser.id);
    expect(app.getState().appSettings.savedUserData?.lastLoginMethod).toBe(`VY_LOGIN_TYPE_${service.toUpperCase()}`);
    expect(api.endpoint('getProfile', nothing)().header['Accept-Age']).toBe(String(ageInYears('05-17-1990')));
  });

  test('asks an unknown user on the login screen, and saves no credential', async () => {
    answerWith('new');
    await press(AUTH_LOGIN);
    expect(user()).toMatchObject({ id: 0, shouldCreateNewAccount: true, email: newcomer, signUpService: service });
    expect(JSON.stringify(user())).not.toContain(`${service}-new`);
    expect(sandbox.state.users.map(({ email }) => email)).not.toContain(newcomer);
  });

  test('makes no account unasked for who has left the login screen meanwhile', async () => {
    answerWith('new');
    sandbox.steer.disturb({ on: 'GET /users/email/exists', delay: 100 });
    const answer = press(AUTH_LOGIN);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: AUTH_REGISTER, name: AUTH_REGISTER });
    await answer;
    expect(user()).toMatchObject({ id: 0, shouldCreateNewAccount: false });
    expect(sandbox.state.users.map(({ email }) => email)).not.toContain(newcomer);
  });

  test('creates the account from the registration screen, with its code and its newsletter choice', async () => {
    answerWith('new');
    app.dispatch(FormActions.initialize('register', { referralCode: demoUser.invite_code }));
    app.dispatch(
      UserActions.updatePreferencesSuccess({ enabledPushNotifications: false, enabledEmailNotifications: true }),
    );
    await press(AUTH_REGISTER);
    expect(user()).toMatchObject({ email: newcomer, socialWasRegistered: true });
    expect(sandbox.state.users.at(-1)?.preferences.enable_email).toBe(true);
    expect(sandbox.state.history.at(-1)).toMatchObject({ owner: demoUser.id, type: 'referral' });
  });

  test('creates the account with the code of a friend’s link where no form shows it', async () => {
    answerWith('new');
    app.dispatch(AppActions.setDeepLinkReferralCode(demoUser.invite_code));
    await press('Welcome');
    expect(user()).toMatchObject({ email: newcomer, socialWasRegistered: true });
    expect(sandbox.state.history.at(-1)).toMatchObject({ owner: demoUser.id, type: 'referral' });
  });

  test('changes nothing any more once the user has signed in by hand', async () => {
    answerWith('new');
    sandbox.steer.disturb({ on: 'GET /users/email/exists', delay: 100 });
    const signedIn = login();
    app.dispatch(UserActions[`${service}Token`]());
    await signedIn;
    const { user } = app.getState();
    await seen(UserActions[`${service}TokenSuccess`]);
    await new Promise((resolve) => setTimeout(resolve, 100));
    expect(app.getState().user).toEqual(user);
    expect(sandbox.state.users.map(({ email }) => email)).not.toContain(newcomer);
  });

  test('gives way to another that the user begins after it', async () => {
    answerWith('new');
    sandbox.steer.disturb({ on: 'GET /users/email/exists', delay: 100 });
    sandbox.steer.disturb({ on: 'POST /users/login', delay: 300 });
    app.dispatch(UserActions[`${service}Token`]());
    await login();
    expect(user().id).toBe(demoUser.id);
    expect(dispatched(UserActions[`${service}TokenSuccess`])).toBeUndefined();
  });

  test('is for the account that was chosen last', async () => {
    sandbox.steer.disturb({ on: 'POST /users/signup/social', times: 1, delay: 200 });
    answerWith('new');
    app.dispatch(UserActions[`${service}Token`]());
    await seen(UserActions[`${service}TokenSuccess`]);
    answerWith('demo');
    await press(AUTH_REGISTER);
    expect(user().id).toBe(demoUser.id);
    await new Promise((resolve) => setTimeout(resolve, 250));
    expect(user().id).toBe(demoUser.id);
  });

  test.each(['cancel', 'failure'] as const)('frees the button after a %s', async (answer) => {
    answerWith(answer);
    await press(AUTH_LOGIN);
    expect(user()).toMatchObject({ id: 0, inProgress: '', shouldCreateNewAccount: false });
    // Apple’s own window tells of its failures.
    const isTold = answer === 'failure' && service !== 'apple';
    await until(() => app.getState().appNotification.notifications.length === Number(isTold));
  });
});

test('a credential that Apple has not authorised frees the button', async () => {
  jest
    .spyOn(appleSignIn, 'signIn')
    .mockResolvedValue({ user: 'apple-demo', email: 'a@b.se', fullName: null, identityToken: '' });
  jest.spyOn(appleSignIn, 'isAuthorized').mockResolvedValue(false);
  app.dispatch(UserActions.appleToken());
  await seen(UserActions.appleTokenFail);
  expect(app.getState().user).toMatchObject({ id: 0, inProgress: '' });
});
