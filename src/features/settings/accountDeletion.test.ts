import { forgetUnsettled } from '#/api/lostAnswers/stored';
import { accessToken } from '#/api/token/accessToken';
import type { RootState } from '#/app/reducers';
import { watchers } from '#/app/watchers';
import { AppActions } from '#/core/app/appSlice';
import { isLoggedIn } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { demoUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { until } from '#test/until';
import { startWholeApp, type WholeApp } from '#test/wholeApp';

const on = 'POST /users/deleteAccount';
const isDeleted = () => !app.sandbox.state.users.some(({ id }) => id === demoUser.id);

let app: WholeApp;
beforeAll(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  app = await startWholeApp();
});
afterAll(() => app.sandbox.stop());

beforeEach(async () => {
  const { sandbox, store, signIn, signOut, untilSettled } = app;
  signOut();
  await untilSettled();
  sandbox.steer.reset();
  forgetUnsettled();
  signIn(demoUser);
  store.dispatch(AppSettingsActions.setSavedUserEmail(demoUser.email));
  store.dispatch(AppActions.setStatusTokenExpiredPopup(false));
  await untilSettled();
});

const deletion = () => app.ask(UserActions.deleteAccount, { reasons: [] })();
const goOn = () => void app.store.dispatch(BalanceActions.refresh());

/** What a user finds who is sent to the welcome screen. */
function welcome() {
  const state = app.store.getState();
  const { appSettings, app: status } = state;
  return { isIn: isLoggedIn()(state), greets: appSettings.savedUserEmail, isExpired: status.showTokenExpiredPopup };
}

test.each<[string, () => unknown]>([
  [
    'got lost',
    () => {
      app.sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
      return deletion();
    },
  ],
  [
    'got lost with the network, which then comes back',
    async () => {
      app.sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true });
      app.sandbox.steer.disturb({ on: 'GET /users/email/exists', times: 3, drop: true });
      expect(await deletion()).toBe('unknown');
      goOn();
    },
  ],
  [
    'got lost on its way to a client that sends again, to a service without keys',
    () => {
      app.sandbox.steer.disturb({ on, times: 1, drop: true, afterwards: true, silently: true });
      Object.assign(app.network, { sendsAgain: true, losesKeys: true });
      return deletion().finally(() => Object.assign(app.network, { sendsAgain: false, losesKeys: false }));
    },
  ],
  [
    'is late, while the app goes on',
    async () => {
      const answer = app.sandbox.hold({ on, times: 1, afterwards: true });
      const end = deletion();
      while (!isDeleted()) await new Promise((resolve) => setTimeout(resolve, 5));
      goOn();
      await end;
      answer();
    },
  ],
])('a deletion whose answer %s ends as any other', async (_case, happen) => {
  await happen();
  await app.untilSettled();
  expect(isDeleted()).toBe(true);
  expect(welcome()).toEqual({ isIn: false, greets: null, isExpired: false });
});

test('who wants to delete the account after the session has expired is told that', async () => {
  app.sandbox.steer.refuseTokens();
  await deletion();
  await app.untilSettled();
  expect(isDeleted()).toBe(false);
  expect(welcome()).toEqual({ isIn: false, greets: demoUser.email, isExpired: true });
});

test('a session that expires after a refused deletion ends as any other', async () => {
  app.sandbox.steer.disturb({ on, times: 1, status: 400, error: 'Withdraw your money first' });
  expect(await deletion()).toBe('Withdraw your money first');
  const answer = app.sandbox.hold({ on: 'GET /users/email/exists' });
  app.sandbox.steer.refuseTokens();
  goOn();
  await until(() => !welcome().isIn);
  expect(welcome()).toEqual({ isIn: false, greets: demoUser.email, isExpired: true });
  answer();
});

const told = (state: RootState) => state.appNotification.notifications.length;

test.each([
  ['has done it', true, { isIn: false, greets: null, isExpired: false }],
  ['never got it', false, { isIn: true, greets: demoUser.email, isExpired: false }],
])('who ends the app before the answer finds the account as it is: the service %s', async (_case, isDone, found) => {
  const { sandbox, store } = app;
  const answer = isDone ? sandbox.hold({ on, times: 1, afterwards: true }) : () => undefined;
  if (!isDone) sandbox.steer.disturb({ on, times: 1, drop: true });
  void deletion();
  await until(() => isDeleted() === isDone && sandbox.state.disturbances.length === 0);
  const { user, appSettings } = store.getState();
  const token = accessToken.value;
  store.end();
  accessToken.value = ''; // the next run is another session
  answer();
  await app.untilSettled();

  accessToken.value = token;
  const next = makeStore({ watchers, preloadedState: { user, appSettings } });
  app.store = next;
  await until(() => next.getState().app.isOnline);
  next.dispatch(UserActions.autoLogin());
  await app.untilSettled();
  const seen = [welcome(), told(next.getState())];
  next.end();
  await sandbox.stop();
  app = await startWholeApp();
  expect(seen).toEqual([found, 0]);
});
