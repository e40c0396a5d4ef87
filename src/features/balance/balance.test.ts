import type { Balance } from '#/api/records/balance';
import { accessToken } from '#/api/token/accessToken';
import type { RootState } from '#/app/reducers';
import { refetchWatchers } from '#/app/start/refetch';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { UserActions } from '#/core/user/userSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { levelWatchers } from '#/features/levels/levelsWorkflows';
import { recordedMarketing } from '#/platform/marketing/index.web';
import { issueToken } from '#sandbox/auth';
import { balanceOf, bookEntries, newEntry } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { stateAfter } from '#test/stateAfter';
import { until } from '#test/until';
import * as select from './balanceSelectors';
import { BalanceActions, balanceReducer, getInitialState } from './balanceSlice';
import { balanceWatchers } from './balanceWorkflows';

test.each([
  [1000, { Lamp: 2.86, HairDrying: 40, Bottles: 12.5, Vacuuming: 12.5, Showering: 6.67, Car: 7.14 }],
  [349.5, { Lamp: 1 }],
  [0.4, { Lamp: 0, HairDrying: 0 }],
])('%d g of carbon dioxide equal %j', (co2, units) => {
  const state: RootState = { ...stateAfter(), balance: getInitialState({ co2 }) };
  for (const [unit, amount] of Object.entries(units)) {
    expect(select[`selectCarbonStat${unit as keyof typeof units}`]()(state)).toBe(amount);
  }
});

test('money is written in the user’s own currency, and none of it that can’t be spent; nothing is a plain 0', () => {
  const rated = stateAfter(AppInfoActions.setAppInfo({ exchangeRates: { SEK: 2 } } as never, null));
  const state: RootState = { ...rated, balance: getInitialState({ cash: 6.2549 }) };
  state.user = { ...state.user, currency: 'SEK' };
  expect(select.selectConvertedBalanceAmount()(state)).toBe('12.50 SEK');
  expect(select.selectConvertedDonationsAmount()(state)).toBe(0);
});

test('a failure says why and keeps the amounts', () => {
  const running = { ...getInitialState({ cash: 5 }), inProgress: true, inRefresh: true };
  const ended = { cash: 5, inProgress: false, inRefresh: false };
  expect(balanceReducer(running, BalanceActions.getBalanceError(new Error('down')))).toMatchObject({
    ...ended,
    error: 'down',
  });
  expect(balanceReducer(running, BalanceActions.getBalanceError(404))).toMatchObject({ ...ended, error: '404' });
  expect(balanceReducer(running, BalanceActions.refreshFail('refused'))).toMatchObject({
    ...ended,
    inProgress: true,
    error: 'refused',
  });
});

test('a newer balance keeps what it does not tell', () => {
  const newer = { points: 3, treasure: undefined } as Balance;
  const state = balanceReducer(getInitialState({ treasure: 2 }), BalanceActions.getBalanceSuccess({ data: newer }));
  expect(state).toMatchObject({ points: 3, treasure: 2, currency: 'SEK' });
});

describe('against the service', () => {
  const sandbox = serveSandbox();
  let app: ReturnType<typeof startApp>;

  function startApp() {
    const store = makeStore({ watchers: [...balanceWatchers(), ...refetchWatchers(), ...levelWatchers()] });
    store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
    return store;
  }

  const getBalance = () =>
    new Promise((resolve, reject) => void app.dispatch(BalanceActions.getBalance(undefined, resolve, reject)));

  beforeEach(() => {
    accessToken.value = issueToken(sandbox.state, demoUser);
    recordedMarketing.splice(0);
    app = startApp();
  });

  test('the balance arrives', async () => {
    await getBalance();
    const { points, cash } = balanceOf(sandbox.state, demoUser);
    expect(app.getState().balance).toMatchObject({ accountId: demoUser.id, points, cash, inProgress: false });
  });

  test('marketing is told what has changed, and after a logout everything', async () => {
    const told = () => recordedMarketing.splice(0).map(([, name]) => name);
    await getBalance();
    expect(told()).toHaveLength(11);
    await getBalance();
    expect(told()).toEqual([]);
    bookEntries(sandbox, newEntry(demoUser.id, 'system', { points: 5 }));
    await getBalance();
    expect(told()).toEqual(['balancePoints']);

    app.dispatch(UserActions.logout());
    expect(app.getState().balance).toEqual(getInitialState());
    await getBalance();
    expect(told()).toHaveLength(11);
  });

  test('an answer that comes after the logout is nobody’s', async () => {
    sandbox.steer.disturb({ on: 'GET /transactions/balance', delay: 30 });
    app.dispatch(UserActions.autoLoginSuccess());
    app.dispatch(BalanceActions.getBalance());
    app.dispatch(BalanceActions.refresh());
    await new Promise((resolve) => setTimeout(resolve, 10));
    app.dispatch(UserActions.logout());
    await new Promise((resolve) => setTimeout(resolve, 80));
    expect(app.getState().balance).toEqual(getInitialState());
  });

  test('a sign-in fetches it, unless a screen has just done so', async () => {
    await getBalance();
    bookEntries(sandbox, newEntry(demoUser.id, 'system', { points: 5 }));
    const { points } = balanceOf(sandbox.state, demoUser);
    const pointsAfterSignIn = async () => {
      app.dispatch(UserActions.autoLoginSuccess());
      await new Promise((resolve) => setTimeout(resolve, 80));
      return app.getState().balance.points;
    };
    expect(await pointsAfterSignIn()).toBe(points - 5);
    app.dispatch(AppActions.dataHaveAged());
    expect(await pointsAfterSignIn()).toBe(points);
  });

  test('an answer that the update stream has overtaken takes nothing back', async () => {
    await getBalance();
    const letThrough = sandbox.hold({ on: 'GET /transactions/balance', times: 1, afterwards: true });
    const answered = getBalance();
    await until(() => !sandbox.state.disturbances.length);
    bookEntries(sandbox, newEntry(demoUser.id, 'donations', { points: -5 }));
    const { points: totalPoints } = balanceOf(sandbox.state, demoUser);
    const payload = { oneofKind: 'balancePayload', balancePayload: { totalPoints } };
    app.dispatch(LevelsActions.getGamificationUpdateStreamSuccess({ type: 'balance', action: '', payload } as never));
    const shown = new Set<number>();
    app.subscribe(() => shown.add(app.getState().balance.points));
    letThrough();
    await answered;
    expect([...shown]).toEqual([totalPoints]);
  });

  test('what changes the balance brings a new one without showing it as loading', async () => {
    await getBalance();
    bookEntries(sandbox, newEntry(demoUser.id, 'system', { points: 5 }));
    const loading: boolean[] = [];
    app.subscribe(() => loading.push(app.getState().balance.inProgress));
    app.dispatch(AppActions.refetch(['getBalance']));
    const { points } = balanceOf(sandbox.state, demoUser);
    await until(() => app.getState().balance.points === points);
    expect(loading).not.toContain(true);
  });
});
