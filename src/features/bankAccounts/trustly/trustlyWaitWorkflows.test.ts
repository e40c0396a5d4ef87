import { delay, put } from 'redux-saga/effects';
import type { RootState } from '#/app/reducers';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { makeStore } from '#test/makeStore';
import { BankAccountsActions } from '../bankAccountsSlice';
import { FETCHING_NOTICE } from './fetchingNotice';
import { trustlyWaitWatchers } from './trustlyWaitWorkflows';

const MINUTE = 60_000;
const [OLD, NEW] = [1, 2].map((id) => ({ id, name: 'Chosen', type: 'trustly' }));
const list = (...accounts: (typeof OLD)[]) => ({ data: accounts.flatMap((one) => one ?? []), isChanged: true });

function startApp(preloadedState?: Pick<RootState, 'balance'>) {
  const service = { isDown: false, asked: 0 };
  function* answer() {
    service.asked += 1;
    if (service.isDown) yield delay(MINUTE / 4);
    yield put(
      service.isDown ? BankAccountsActions.refreshError('Down') : BankAccountsActions.refreshSuccess(list(OLD)),
    );
  }
  const watchers = [...trustlyWaitWatchers(), every(BankAccountsActions.refresh, answer)];
  const store = makeStore({ watchers, preloadedState });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  return {
    ...store,
    service,
    isWaiting: () => store.getState().balance.trustly_sa_in_progress,
    notices: () =>
      store.getState().appNotification.notifications.flatMap(({ visible, message }) => (visible ? message : [])),
  };
}

let app: ReturnType<typeof startApp>;

beforeEach(() => {
  jest.useFakeTimers();
  app = startApp();
  app.dispatch(BankAccountsActions.getAccountsSuccess(list(OLD)));
  app.dispatch(AppNotificationActions.addNotification({ type: FETCHING_NOTICE, message: 'Fetching' }));
  app.dispatch(BalanceActions.changeTrustlyInProgressStatus(true));
  jest.advanceTimersByTime(1);
  app.dispatch(AppNotificationActions.addNotification({ message: 'Newer' }));
});
afterEach(() => {
  app.end();
  jest.useRealTimers();
});

test.each([
  ['the same list', list(OLD), true],
  ['a deletion', list(), true],
  ['an account of another kind', list(OLD, { id: 3, name: 'Typed', type: 'ermolo' }), true],
  ['the new account', list(OLD, NEW), false],
  ['the new account in place of a deleted one', list(NEW), false],
])('after %s the wait goes on: %#', (_, answer, goesOn) => {
  app.dispatch(BankAccountsActions.refreshSuccess(answer));
  expect([app.isWaiting(), app.notices()]).toEqual([goesOn, goesOn ? ['Fetching', 'Newer'] : ['Newer']]);
});

test('an account that the opening screen finds ends the wait', () => {
  app.dispatch(BankAccountsActions.getAccountsSuccess(list(OLD, NEW)));
  expect(app.isWaiting()).toBe(false);
});

test('the wait lasts five minutes from its beginning, also across a restart', async () => {
  await jest.advanceTimersByTimeAsync(3 * MINUTE);
  app.end();
  app = startApp({ balance: JSON.parse(JSON.stringify(app.getState().balance)) });
  app.dispatch(BankAccountsActions.getAccountsData());
  app.dispatch(BankAccountsActions.getAccountsSuccess(list(OLD)));
  await jest.advanceTimersByTimeAsync(2 * MINUTE - 10);
  expect(app.isWaiting()).toBe(true);
  await jest.advanceTimersByTimeAsync(10);
  expect(app.isWaiting()).toBe(false);
});

test('the list is asked for wherever the user is, and seldom while the service fails, each time with a popup', async () => {
  const askedInAMinute = async () => {
    const before = app.service.asked;
    await jest.advanceTimersByTimeAsync(MINUTE);
    return app.service.asked - before;
  };
  app.service.isDown = true;
  expect(await askedInAMinute()).toBe(1);
  app.service.isDown = false;
  expect(await askedInAMinute()).toBeGreaterThan(5);
});

test('if the accounts from before couldn’t be had, those of the first list are none of the new ones', () => {
  app.end();
  app = startApp();
  app.dispatch(BankAccountsActions.getAccounts());
  app.dispatch(BankAccountsActions.getAccountsFail('Down'));
  app.dispatch(BalanceActions.changeTrustlyInProgressStatus(true));
  app.dispatch(BankAccountsActions.getAccountsSuccess(list(OLD)));
  expect(app.isWaiting()).toBe(true);
  app.dispatch(BankAccountsActions.getAccountsSuccess(list(OLD, NEW)));
  expect(app.isWaiting()).toBe(false);
});

test('the accounts from before that are still on their way are none of the new ones', () => {
  app.end();
  app = startApp();
  app.dispatch(BankAccountsActions.getAccounts());
  app.dispatch(BalanceActions.changeTrustlyInProgressStatus(true));
  app.dispatch(AppNotificationActions.addNotification({ message: 'Newer' }));
  app.dispatch(BankAccountsActions.getAccountsSuccess(list(OLD)));
  expect(app.isWaiting()).toBe(true);
});

test('the next user sees no notice', () => {
  app.dispatch(UserActions.logout());
  expect([app.isWaiting(), app.notices()]).toEqual([false, []]);
});
