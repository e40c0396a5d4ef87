import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { grpcGamificationStreamClient } from '#/api/grpc/clients';
import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectIsFailureSilent } from '#/core/store/phases';
import * as jitter from '#/core/time/jitter';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { onceAtStart } from '#/core/workflow/watch';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { useFetchedBag } from '#/features/scanner/useFetchedBag';
import { simulateAppState } from '#/platform/appState';
import { simulateNetwork } from '#/platform/network';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { makeStore } from '#test/makeStore';
import { inStore } from '#test/renderIn';
import { watchAppState } from './appStateWorkflows';
import { lifecycleWatchers } from './lifecycleWatchers';

jest.useFakeTimers();
jest.spyOn(globalThis, 'fetch').mockImplementation(() => new Promise(() => undefined));

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
let begin = 0;
const actions: (UnknownAction & { at: number })[] = [];
const record: Middleware = () => (next) => (action) => {
  actions.push({ ...(action as UnknownAction), at: Date.now() - begin });
  return next(action);
};
const timesOf = ({ type }: { type: string }) => actions.filter((action) => action.type === type).map(({ at }) => at);

const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

async function start() {
  const store = makeStore({ watchers: [onceAtStart(watchAppState), ...lifecycleWatchers()], middleware: record });
  await pass();
  return store;
}
let store: Awaited<ReturnType<typeof start>>;

const signIn = () => {
  store.dispatch(UserActions.loginSuccess({ id: 7 } as never));
  store.dispatch(TokenActions.setAuthTokenSuccess());
  store.dispatch(BrandsActions.getBrandsSuccess({ data: [], isChanged: true }));
};

/** From now on actions are recorded, with their distance to this moment. */
function beginRecord() {
  actions.length = 0;
  begin = Date.now();
}

beforeEach(async () => {
  jest.setSystemTime(new Date(2026, 5, 10, 12));
  simulateNetwork(false);
  simulateAppState('active');
  getOfflineQueue().clear();
  store = await start();
  beginRecord();
});
afterEach(() => store.end());

const jobs = ['a', 'b', 'c'].map((type) => () => ({ type }));
const jobTimes = () => jobs.map((job) => timesOf(job()));

test('what failed while offline is repeated in order, one job each 1300 ms, and then the stream opens', async () => {
  signIn();
  getOfflineQueue().enqueue(...jobs);
  simulateNetwork(true);
  await pass(MINUTE);
  expect(jobTimes()).toEqual([[0], [1300], [2600]]);
  expect(timesOf(LevelsActions.getGamificationUpdateStream)).toEqual([3900 + 5000]);
});

test('who comes back has a new stream at once, since the old one may have died without a word', async () => {
  const { abortStream } = grpcGamificationStreamClient;
  // Nobody answers the question whether the service still accepts it.
  accessToken.value = `.${btoa(JSON.stringify({ expires_in: Date.now() + HOUR * 24 }))}.`;
  signIn();
  store.dispatch(AppSettingsActions.setLastOpenTime(Date.now()));
  simulateNetwork(true);
  await pass(MINUTE);
  grpcGamificationStreamClient.abortStream = new AbortController();
  simulateAppState('background');
  await pass(MINUTE);
  begin = Date.now();
  actions.length = 0;
  simulateAppState('active');
  await pass(MINUTE);
  expect(timesOf(LevelsActions.getGamificationUpdateStream)).toEqual([0]);
  grpcGamificationStreamClient.abortStream = abortStream;
  accessToken.value = undefined;
});

test('a network that is lost while jobs are repeated leaves the rest of them for the next one', async () => {
  getOfflineQueue().enqueue(...jobs);
  simulateNetwork(true);
  await pass(1000);
  simulateNetwork(false);
  await pass(9000);
  simulateNetwork(true);
  await pass(MINUTE);
  expect(jobTimes()).toEqual([[0], [10_000], [11_300]]);
});

test('two online signals that overlap share the queue of jobs', async () => {
  getOfflineQueue().enqueue(...jobs);
  simulateNetwork(true);
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  await pass(MINUTE);
  expect(jobTimes()).toEqual([[0], [1300], [2600]]);
});

test('what most screens live on comes with the next network when it has failed, without another word of a failure', async () => {
  simulateNetwork(true);
  signIn();
  await pass(MINUTE);
  const { getHouseholdAccounts, getHouseholdAccountsError } = HouseholdActions;
  store.dispatch(getHouseholdAccountsError('lost'));
  beginRecord();
  simulateNetwork(false);
  simulateNetwork(true);
  await pass();
  expect([timesOf(getHouseholdAccounts), timesOf(BrandsActions.getBrandsData)]).toEqual([[0], []]);
  expect(selectIsFailureSilent(getHouseholdAccountsError())(store.getState())).toBe(true);
});

test('a donation campaign is asked for as soon as the market has one', async () => {
  simulateNetwork(true);
  signIn();
  await pass(MINUTE);
  const accessLevels = { SHOW_DONATION_CAMPAIGN: { type: 'access' } };
  store.dispatch(AppInfoActions.setAppInfo({ accessLevels, params: {} } as never, null));
  beginRecord();
  simulateNetwork(false);
  simulateNetwork(true);
  await pass();
  expect(timesOf(CharitiesActions.getCharityButtonDetails)).toEqual([0]);
});

test('who shows a bag that has failed asks for it before the app does, and without its loader', async () => {
  simulateNetwork(true);
  signIn();
  await pass(MINUTE);
  const { unmount } = renderHook(() => useFetchedBag(), inStore(store));
  act(() => void store.dispatch(ScannerActions2.getRecyclingBagError('lost')));
  beginRecord();
  act(() => simulateNetwork(false));
  act(() => simulateNetwork(true));
  await pass();
  expect([ScannerActions2.refreshRecyclingBag, ScannerActions2.getRecyclingBag].map(timesOf)).toEqual([[0], []]);
  unmount();
});

test.each([
  ['after a minute has a new token first', 0, 0],
  ['after hours has it fetched with all the rest, once the rights are known', 2 * HOUR, 5000],
])('who comes back to what has failed %s', async (_case, away, wait) => {
  accessToken.value = `.${btoa(JSON.stringify({ expires_in: Date.now() }))}.`;
  simulateNetwork(true);
  signIn();
  await pass(MINUTE);
  store.dispatch(HouseholdActions.getHouseholdAccountsError('lost'));
  simulateAppState('background');
  store.dispatch(AppSettingsActions.setLastOpenTime(Date.now() - away));
  beginRecord();
  simulateAppState('active');
  await pass(MINUTE);
  const types = actions.map(({ type }) => type);
  const asked = HouseholdActions.getHouseholdAccounts.type;
  expect(timesOf(HouseholdActions.getHouseholdAccounts)).toEqual([wait]);
  expect(types.indexOf(TokenActions.renewToken.type)).toBeLessThan(types.indexOf(asked));
  accessToken.value = undefined;
});

test('a report that knows nothing yet changes nothing', async () => {
  simulateNetwork(true);
  await pass();
  simulateNetwork({ isInternetReachable: null });
  expect(store.getState().app).toMatchObject({ isOnline: true, showCheckNetworkPopup: false });
});

test('the loss of the network is told once; it is over with the network or when the app leaves the front', async () => {
  const isTold = () => store.getState().app.showCheckNetworkPopup;
  simulateNetwork(true);
  await pass();
  simulateNetwork(false);
  store.dispatch(AppActions.setIsOffline());
  expect(isTold()).toBe(true);
  simulateNetwork(true);
  expect(isTold()).toBe(false);
  simulateNetwork(false);
  simulateAppState('inactive');
  expect(isTold()).toBe(false);
});

test.each([
  [59, true, true, [], []],
  [61, true, true, [0], [1000]],
  [61, true, false, [0], [5000]],
  [61, false, true, [0], []],
])(
  'back after %d minutes, signed in: %s, told of the rights: %s',
  async (minutes, isUser, isTold, appInfo, userData) => {
    simulateNetwork(true);
    if (isUser) signIn();
    store.dispatch(AppSettingsActions.setLastOpenTime(Date.now()));
    await pass(MINUTE);
    simulateAppState('background');
    await pass((minutes - 1) * MINUTE);
    beginRecord();
    simulateAppState('active');
    await pass(1000);
    if (isTold) store.dispatch(AppInfoActions.setAppInfo({ accessLevels: {}, params: {} } as never, null));
    await pass(MINUTE);
    expect(timesOf(AppActions.getAppInfo)).toEqual(appInfo);
    expect(timesOf(BrandsActions.getBrandsData)).toEqual(userData);
  },
);

test.each([
  ['is away for hours', 2 * HOUR, 0, 1, 1],
  ['comes back after hours, and stays for hours', 2 * HOUR, 2 * HOUR, 2, 1],
  ['is away for a minute', MINUTE, 0, 0, 0],
  ['is away for a minute, and stays for hours', MINUTE, 2 * HOUR, 1, 0],
  ['stays for hours', 0, 2 * HOUR, 0, 0],
])('a network turned on over an iPhone’s app, whose user %s', async (_case, away, stay, refreshes, returns) => {
  const sendEvent = jest.spyOn(AnalyticsService, 'sendEvent');
  const noteOpening = () => store.dispatch(AppSettingsActions.setLastOpenTime(Date.now()));
  async function turnOnNetwork() {
    simulateAppState('inactive');
    simulateNetwork(true);
    await pass(1000);
    if (timesOf(AppActions.getAppInfo).length) noteOpening();
    simulateAppState('active');
    await pass(MINUTE);
  }
  noteOpening();
  if (away) {
    simulateAppState('background');
    await pass(away);
    simulateAppState('active');
    await pass(MINUTE);
    await turnOnNetwork();
  }
  if (stay) {
    await pass(stay);
    simulateNetwork(false);
    await turnOnNetwork();
  }
  expect(timesOf(AppActions.getAppInfo)).toHaveLength(refreshes);
  const events = sendEvent.mock.calls.filter(([event]) => event === ANALYTICS_EVENTS.APP_OPEN_APP_AFTER_X_TIME);
  expect(events).toHaveLength(returns);
  sendEvent.mockRestore();
});

describe('what the user sees is fetched anew', () => {
  beforeEach(() => {
    simulateNetwork(true);
    signIn();
    store.dispatch(AppSettingsActions.setLastOpenTime(Date.now()));
    simulateAppState('background');
    beginRecord();
  });
  const timesOfRenewal = () => [AppActions.dataHaveAged, BrandsActions.getBrandsData].map(timesOf);

  async function comeBack() {
    simulateAppState('active');
    await pass(1000);
    store.dispatch(AppInfoActions.setAppInfo({ accessLevels: {}, params: {} } as never, null));
    await pass(MINUTE);
  }

  test('when another day begins, and not before, by each phone in a second of its own', async () => {
    const chance = jest.spyOn(jitter, 'jitter').mockImplementation((most) => most / 2);
    simulateAppState('active');
    await pass(20 * HOUR);
    chance.mockRestore();
    expect(timesOfRenewal()).toEqual(Array(2).fill([12 * HOUR + 15_000]));
  });

  test.each([
    ['on another day', 20 * HOUR, 20 * HOUR + 1000],
    ['days later', 70 * HOUR, 70 * HOUR + 1000],
  ])('once for who comes back %s', async (_when, away, renewal) => {
    await pass(away);
    await comeBack();
    expect(timesOfRenewal()).toEqual(Array(2).fill([renewal]));
  });

  test('at once for who was away at midnight', async () => {
    await pass(12 * HOUR - 10 * MINUTE);
    store.dispatch(AppSettingsActions.setLastOpenTime(Date.now()));
    await pass(20 * MINUTE);
    await comeBack();
    expect(timesOfRenewal()).toEqual(Array(2).fill([12 * HOUR + 10 * MINUTE]));
  });

  test('for who comes back after the phone’s clock was set back', async () => {
    jest.setSystemTime(Date.now() - 5 * HOUR);
    beginRecord();
    await comeBack();
    expect(timesOfRenewal()).toEqual(Array(2).fill([1000]));
  });
});

test.each([
  ['comes back in time', true, AppActions.setIsOnline],
  ['stays away', false, AppActions.setIsOffline],
])('back in front the network %s', async (_case, isReachable, signal) => {
  simulateAppState('background');
  simulateNetwork({ isInternetReachable: false });
  simulateAppState('active');
  await pass(1000);
  actions.length = 0;
  simulateNetwork({ isInternetReachable: isReachable });
  await pass(1000);
  expect(timesOf(signal)).toContain(2000);
});
