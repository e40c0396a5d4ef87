import { grpcAuthClient } from '#/api/grpc/clients';
import { GrpcFailure } from '#/api/grpc/GrpcFailure';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { accessToken } from '#/api/token/accessToken';
import { readRefusal } from '#/api/rest/readRefusal';
import { getAccessToken, saveToken } from '#/api/token/tokenStore';
import { refreshTokenIfNeeded } from '#/api/token/tokenWorkflows';
import { selectIsAuthSuccess } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { FormActions } from '#/core/form/formSlice';
import { selectRequestStatus } from '#/core/store/phases';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { GuidesActions } from '#/features/guides/guidesSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { signInAppData } from '#/features/signIn/signInAppData';
import { attribution } from '#/platform/attribution';
import { recordedAttribution } from '#/platform/attribution/index.web';
import { chat } from '#/platform/chat';
import { recordedChat } from '#/platform/chat/index.web';
import { crashReporter } from '#/platform/crashReporter';
import { keychain } from '#/platform/keychain';
import { marketing } from '#/platform/marketing';
import { recordedMarketing } from '#/platform/marketing/index.web';
import { productAnalytics } from '#/platform/productAnalytics';
import { recordedProductAnalytics } from '#/platform/productAnalytics/index.web';
import type { Recorded } from '#/platform/shared/standIn';
import { issueToken } from '#sandbox/auth';
import { demoUser, friendUser } from '#sandbox/seed/users';
import { makeStore, recordActions } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { watchers } from './watchers';

/** The races of signing out, renewing and starting, with all of the app's workflows at work. */

const RENEWAL = 'GET /tokens/renew';
const PROFILE = 'GET /users/profile';
const GUIDES = 'GET /guides';

/** The token checks that are on their way, for the test to end. */
const checks: { answer: (status: string) => void; refuse: () => void }[] = [];
jest.spyOn(grpcAuthClient.client, 'checkToken').mockImplementation(
  () =>
    new Promise((resolve, reject) =>
      checks.push({
        answer: (status) => resolve({ response: { status }, status: { code: '0' } }),
        refuse: () => reject(new GrpcFailure(16, 'The access token is not valid.')),
      }),
    ) as never,
);
const notify = jest.spyOn(crashReporter, 'notify');

const sandbox = serveSandbox();
const requests: string[] = [];
const { fetch } = globalThis;
globalThis.fetch = (address, options) => {
  requests.push(`${options?.method} ${String(address)}`);
  return fetch(address, options);
};
const timesAsked = (call: string) => requests.filter((request) => request.includes(call.split(' ')[1]!)).length;

const { actions, record, timesOf } = recordActions();

const startApp = () => makeStore({ watchers, onFailure: crashReporter.notify, middleware: record });
let app: ReturnType<typeof startApp>;

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const seen = (creator: { type: string }, times = 1) => until(() => timesOf(creator) >= times);
const goOnline = () => app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));

async function signIn() {
  app.dispatch(TokenActions.setAuthToken({ accessToken: issueToken(sandbox.state, demoUser) }));
  await seen(TokenActions.setAuthTokenSuccess);
}

beforeEach(async () => {
  getOfflineQueue().clear();
  await saveToken('');
  accessToken.value = undefined;
  for (const list of [actions, requests, checks]) list.length = 0;
  notify.mockClear();
  app = startApp();
  await until(() => app.getState().app.isOnline);
});
afterEach(() => app.end());

describe('after a logout', () => {
  test('nothing signs the user in again while the keychain is still deleting', async () => {
    await signIn();
    sandbox.steer.expireTokens();
    const remove = keychain.delete;
    jest.spyOn(keychain, 'delete').mockImplementationOnce((service) => pause(300).then(() => remove(service)));
    app.dispatch(UserActions.logout());
    app.dispatch(UserActions.autoLogin());
    await seen(UserActions.logoutError);
    await seen(TokenActions.removeAuthTokenSuccess);
    expect([timesAsked('POST /users/logout'), timesAsked(RENEWAL), checks.length]).toEqual([1, 0, 0]);
    expect([accessToken.value, await getAccessToken()]).toEqual(['', undefined]);
    expect(selectIsAuthSuccess()(app.getState())).toBe(false);
  });

  test('late answers and kept form values reach nobody', async () => {
    await signIn();
    sandbox.steer.disturb({ on: GUIDES, delay: 100 });
    sandbox.steer.disturb({ on: 'GET /transactions/balance', delay: 100 });
    const { guides, balance } = app.getState();
    app.dispatch(FormActions.change('bank', 'iban', 'SE45'));
    app.dispatch(ScannerActions2.sendRecycleEvents());
    await until(() => timesAsked('GET /transactions/balance'));
    app.dispatch(GuidesActions.getGuides());
    app.dispatch(UserActions.logout());
    await pause(300);
    expect([app.getState().guides, app.getState().balance, app.getState().form]).toEqual([guides, balance, {}]);
  });
});

describe('two users of one phone', () => {
  const users = [demoUser, friendUser];
  const services: [Recorded[], naming: string][] = [
    [recordedMarketing, 'changeUser'],
    [recordedProductAnalytics, 'identify'],
    [recordedAttribution, 'setCustomerUserId'],
  ];

  async function signInByHand({ email, password }: typeof demoUser) {
    const timesTold = () => recordedMarketing.filter(([, name]) => name === 'balanceCash').length;
    const before = timesTold();
    app.dispatch(UserActions.login({ username: email, password, lang: 'en', app_data: signInAppData('SE') }));
    await until(() => timesTold() > before);
  }

  /** What a service was told while it took the phone for a user's. */
  const toldOf = ({ id }: typeof demoUser, [recorded, naming]: (typeof services)[number]) => {
    let isMeant = false;
    const told = recorded.filter(([call, name]) => (isMeant = call === naming ? name === String(id) : isMeant));
    return JSON.stringify(told);
  };

  test('are not mixed up by outside services that are slow', async () => {
    const answers: (() => void)[] = [];
    const slowly =
      (tell: (...args: never[]) => Promise<void>) =>
      async (...args: never[]) => {
        await tell(...args);
        await new Promise<void>((resolve) => answers.push(resolve));
      };
    const doubles = [chat, productAnalytics, attribution, marketing];
    const usual = doubles.map((double) => ({ ...double }));
    const { changeUser } = marketing;
    const knownBefore: unknown[] = [];
    Object.assign(chat, { loginUserWithUserAttributes: slowly(chat.loginUserWithUserAttributes) });
    Object.assign(productAnalytics, { identify: slowly(productAnalytics.identify) });
    Object.assign(attribution, { setUserEmail: slowly(attribution.setUserEmail) });
    marketing.changeUser = (id) => {
      knownBefore.push(app.getState().appSettings.lastSavedUserObject.id);
      changeUser(id);
    };
    for (const recorded of [recordedChat, ...services.map(([each]) => each)]) recorded.length = 0;

    await signInByHand(demoUser);
    app.dispatch(UserActions.logout());
    await signInByHand(friendUser);
    for (const answer of answers) answer();
    await until(() => recordedChat.some(([call]) => call === 'updateUser'));
    app.dispatch(UserActions.logout());
    doubles.forEach((double, index) => Object.assign(double, usual[index]));

    const identity = ({ id, email }: typeof demoUser) => new RegExp(`${id}|${email}`);
    for (const service of services) {
      for (const user of users) {
        const other = users.find((each) => each !== user)!;
        expect(toldOf(user, service)).toMatch(identity(user));
        expect(toldOf(user, service)).not.toMatch(identity(other));
      }
    }
    for (const user of users) expect(toldOf(user, services[0]!)).toContain('balanceCash');
    // Or a restart would take the user for one whom the service knows.
    expect(knownBefore).toEqual([undefined, undefined]);
    expect(recordedChat.map(([call, user]) => [call, Object(user).userId])).toEqual([
      ['loginUserWithUserAttributes', String(demoUser.id)],
      ['logout', undefined],
      ['loginUserWithUserAttributes', String(friendUser.id)],
      ['showInAppMessages', undefined],
      ['updateUser', String(friendUser.id)],
      ['logout', undefined],
    ]);
  });
});

describe('one token is renewed once', () => {
  test('when its check is refused', async () => {
    await signIn();
    app.run(refreshTokenIfNeeded);
    checks[0]!.refuse();
    await seen(TokenActions.renewTokenSuccess);
    expect(timesAsked(RENEWAL)).toBe(1);
  });

  test('when a call is refused after the renewal has ended', async () => {
    await signIn();
    app.run(refreshTokenIfNeeded);
    app.dispatch(TokenActions.renewToken());
    await seen(TokenActions.renewTokenSuccess);
    checks[0]!.refuse();
    await until(() => checks.length === 2);
    checks[1]!.answer('VALID');
    await seen(TokenActions.checkAuthTokenSuccess);
    expect(timesAsked(RENEWAL)).toBe(1);
  });

  test('when a slow check has not seen the renewal, which does not bring the old one back', async () => {
    await signIn();
    const check = app.run(refreshTokenIfNeeded).toPromise();
    app.dispatch(TokenActions.renewToken());
    await seen(TokenActions.renewTokenSuccess);
    const renewed = accessToken.value;
    checks[0]!.answer('VALID');
    await check;
    expect([accessToken.value, await getAccessToken()]).toEqual([renewed, renewed]);
  });
});

test.each([
  ['is refused', () => sandbox.steer.refuseTokens()],
  ['fails', () => sandbox.steer.disturb({ on: RENEWAL, status: 503 })],
])('when the renewal %s, the requests that need it are rejected without a crash report', async (_case, goWrong) => {
  await signIn();
  sandbox.steer.expireTokens();
  goWrong();
  const reject = jest.fn();
  for (let i = 0; i < 5; i++) app.dispatch({ ...RedeemsActions.getRedeems(), reject });
  await until(() => reject.mock.calls.length === 5);
  await pause(100);
  expect(notify).not.toHaveBeenCalled();
});

test('of a service that renews no token the user hears once, and again when they ask for something', async () => {
  await signIn();
  sandbox.steer.expireTokens();
  sandbox.steer.disturb({ on: RENEWAL, status: 503 });
  const ask = () =>
    new Promise<string>((resolve) => {
      const reject = (refusal: unknown) => resolve(readRefusal(refusal).message);
      app.dispatch({ ...RedeemsActions.getRedeems(), reject });
    });
  expect(await ask()).toBe('');
  app.dispatch(AppActions.setStatusMaintenancePopup(false));
  expect(await ask()).toBe('Something went wrong. Please try again.');
  expect(app.getState().app.showMaintenancePopup).toBe(false);

  sandbox.steer.endDisturbances();
  app.dispatch(RedeemsActions.getRedeems());
  await seen(RedeemsActions.getRedeemsSuccess);
  sandbox.steer.expireTokens();
  sandbox.steer.disturb({ on: RENEWAL, status: 503 });
  await ask();
  expect(app.getState().app.showMaintenancePopup).toBe(true);
});

describe('a queued job', () => {
  async function queueGuides() {
    await signIn();
    app.dispatch(AppActions.setIsOffline());
    app.dispatch(GuidesActions.getGuides());
  }

  test('is sent again with the renewed token', async () => {
    await queueGuides();
    sandbox.steer.disturb({ on: GUIDES, status: 401, times: 1 });
    goOnline();
    await seen(GuidesActions.getGuidesSuccess);
  });

  test('that loses its connection is due again with the next network, for who shows it', async () => {
    await queueGuides();
    sandbox.steer.disturb({ on: GUIDES, drop: true });
    goOnline();
    await seen({ type: 'QUEUE_JOB_END' });
    await seen(GuidesActions.getGuidesError, 2);
    goOnline();
    expect([selectRequestStatus(GuidesActions.getGuides)(app.getState()), getOfflineQueue().size()]).toEqual([
      'due',
      0,
    ]);
  });
});

describe('the automatic sign-in', () => {
  async function begin() {
    app.dispatch(UserActions.autoLoginSuccess({ id: demoUser.id, email: 'old@example.com' }));
    app.dispatch(UserActions.autoLogin());
    await until(() => checks.length);
  }
  const isSignedIn = () => app.getState().user.email === demoUser.email && selectIsAuthSuccess()(app.getState());
  beforeEach(() => saveToken(JSON.stringify({ accessToken: issueToken(sandbox.state, demoUser) })));

  test('needs no word from the token check', async () => {
    await begin();
    await until(isSignedIn);
    expect(checks).toHaveLength(1);
  });

  test('goes on by itself when the service is back, and the stream waits for it', async () => {
    sandbox.steer.disturb({ status: 503 });
    await begin();
    checks[0]!.answer('INVALID');
    await seen(UserActions.autoLoginError);
    await pause(5500);
    // Of the renewal and of the first try.
    expect(timesOf(AppActions.setStatusMaintenancePopup)).toBe(2);
    expect(timesOf(LevelsActions.getGamificationUpdateStream)).toBe(0);
    sandbox.steer.endDisturbances();
    await until(isSignedIn);
    expect(timesOf(LevelsActions.getGamificationUpdateStream)).toBe(1);
  });

  test.each([408, 429])('keeps token and user at status %i, and asks again when online', async (status) => {
    sandbox.steer.disturb({ on: PROFILE, status, error: 'Not now', times: 1 });
    await begin();
    checks[0]!.answer('VALID');
    await seen(UserActions.autoLoginError);
    goOnline();
    await pause(0);
    expect(timesAsked(PROFILE)).toBe(2);
    await until(isSignedIn);
    expect(timesOf(UserActions.logout)).toBe(0);
  });

  test('follows an app information without versions', async () => {
    Object.assign(sandbox.state.markets.SE!, { app_version: null });
    app.dispatch(AppActions.getAppInfo({ forceUpdate: true }));
    await seen(UserActions.autoLogin);
    expect(notify).not.toHaveBeenCalled();
  });
});
