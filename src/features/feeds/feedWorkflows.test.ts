import { getOfflineQueue } from '#/api/rest/offlineQueue';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { UserActions } from '#/core/user/userSlice';
import { issueToken } from '#sandbox/auth';
import { newEntry } from '#sandbox/ledger';
import { demoUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { infiniteScrollWatchers } from './feedWorkflows';

const { getIsData, loadMoreIs, refreshIs } = ISActions;
const on = 'GET /users/history';

const sandbox = serveSandbox();
let app: ReturnType<typeof startApp>;
/** The next answer waits for this. */
let gate: Promise<void> | undefined;

const { fetch } = globalThis;
globalThis.fetch = async (address, options) => {
  const opened = gate;
  gate = undefined;
  const answer = await fetch(address, options);
  await opened;
  return answer;
};

function startApp() {
  const store = makeStore({ watchers: infiniteScrollWatchers() });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  return store;
}

function feed() {
  const { data, page, inProgress, refreshing, currentlyLoadingMore, noMoreItems } = app.getState().infiniteScroll;
  return {
    ids: data.history.map(({ id }) => id),
    page: page.history,
    isBusy: inProgress.history || refreshing.history || currentlyLoadingMore.history,
    hasEnded: noMoreItems.history,
  };
}

type Request = typeof getIsData | typeof loadMoreIs | typeof refreshIs;

/** Waits until the caller is answered, either way. */
const ask = (request: Request, year: string) =>
  new Promise((answered) => void app.dispatch(request('history', { year }, answered, answered)));

/** Gives the way to let the answer through. */
async function askSlowly(request: Request, year: string) {
  let open = () => {};
  gate = new Promise((resolve) => (open = resolve));
  const answered = ask(request, year);
  await until(() => !gate);
  return () => (open(), answered);
}

const idle = () => new Promise<void>((resolve) => app.subscribe(() => feed().isBusy || resolve()));

const idsOf = (year: string, length: number) => Array.from({ length }, (_, index) => `${year}/${index}`);

beforeEach(() => {
  sandbox.state.history = [...idsOf('2022', 45), ...idsOf('2021', 7)]
    .map((id) => newEntry(demoUser.id, 'gift_reward', { id, date: `${id.slice(0, 4)}-06-01T12:00:00Z` }))
    .reverse();
  accessToken.value = issueToken(sandbox.state, demoUser);
  getOfflineQueue().clear();
  app = startApp();
});

test('the pages bring every entry once, also across failures, and an empty one ends the feed', async () => {
  await ask(getIsData, '2022');
  await ask(loadMoreIs, '2022');
  sandbox.steer.disturb({ on, times: 2, status: 400 });
  await ask(loadMoreIs, '2022');
  await ask(refreshIs, '2022');
  await ask(loadMoreIs, '2022');
  expect(feed()).toEqual({ ids: idsOf('2022', 45), page: 3, isBusy: false, hasEnded: false });
  void ask(loadMoreIs, '2022');
  await idle();
  expect(feed()).toMatchObject({ page: 3, hasEnded: true });
});

test.each<[string, Request, Request]>([
  ['a first load after a first load', getIsData, getIsData],
  ['a refresh after a first load', getIsData, refreshIs],
  ['a first load after a refresh', refreshIs, getIsData],
  ['a refresh after a refresh', refreshIs, refreshIs],
  ['a refresh after a next page', loadMoreIs, refreshIs],
])('the late answer for another year is dropped: %s', async (_name, slow, quick) => {
  const arrive = await askSlowly(slow, '2022');
  await ask(quick, '2021');
  await arrive();
  expect(feed()).toEqual({ ids: idsOf('2021', 7), page: 1, isBusy: false, hasEnded: quick === getIsData });
});

test('a next page that fails once another year is shown is not missed there', async () => {
  await ask(getIsData, '2022');
  sandbox.steer.disturb({ on, times: 1, status: 400 });
  const fail = await askSlowly(loadMoreIs, '2022');
  await ask(getIsData, '2021');
  expect(feed()).toMatchObject({ ids: idsOf('2021', 7), isBusy: false });
  await fail();
  expect(app.getState().infiniteScroll.loadingMoreFailed.history).toBe(false);
});

test('a next page is dropped when the list has begun anew below it', async () => {
  await ask(getIsData, '2022');
  await ask(loadMoreIs, '2022');
  const firstPage = await askSlowly(getIsData, '2022');
  const thirdPage = await askSlowly(loadMoreIs, '2022');
  await firstPage();
  await thirdPage();
  expect(feed()).toEqual({ ids: idsOf('2022', 20), page: 1, isBusy: false, hasEnded: false });
});

test.each([getIsData, refreshIs])('a failed change of year leaves nothing of the old year (%#)', async (request) => {
  await ask(getIsData, '2022');
  await ask(loadMoreIs, '2022');
  sandbox.steer.disturb({ on, times: 1, status: 400 });
  await ask(request, '2021');
  expect(feed()).toEqual({ ids: [], page: 1, isBusy: false, hasEnded: false });
});

test('an outdated answer leaves the loader to the load that still runs', async () => {
  const first = await askSlowly(getIsData, '2022');
  const second = await askSlowly(getIsData, '2021');
  await first();
  expect(feed()).toMatchObject({ ids: [], isBusy: true });
  await second();
});

test('offline, a first load waits in the queue and a next page does not', async () => {
  app.dispatch(AppActions.setIsOffline());
  await ask(getIsData, '2021');
  await ask(loadMoreIs, '2021');
  expect([feed().isBusy, getOfflineQueue().size()]).toEqual([false, 1]);

  app.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  app.dispatch(getOfflineQueue().peek()!()!);
  await idle();
  expect(feed().ids).toEqual(idsOf('2021', 7));
});

test('nothing reaches the store after a logout', async () => {
  const arrive = await askSlowly(getIsData, '2022');
  app.dispatch(UserActions.logout());
  await arrive();
  // Asked later, so answered later.
  await new Promise((answered) => void app.dispatch(getIsData('historyPending', {}, answered, answered)));
  expect(feed().ids).toEqual([]);
});
