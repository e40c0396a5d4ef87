import { waitFor } from '@testing-library/react-native';
import { accessToken } from '#/api/token/accessToken';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { ISActions } from '#/core/infiniteScroll/infiniteScrollSlice';
import { infiniteScrollWatchers } from '#/features/feeds/feedWorkflows';
import { issueToken } from '#sandbox/auth';
import { demoUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { checkNewNews } from './newsWorkflows';

const A_MINUTE_AGO = new Date(Date.now() - 60_000).toISOString();

const sandbox = serveSandbox();

beforeEach(() => {
  accessToken.value = issueToken(sandbox.state, demoUser);
});

function startApp(lastCheck?: string) {
  const store = makeStore({ watchers: infiniteScrollWatchers() });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  if (lastCheck) store.dispatch(AppSettingsActions.setLastNewNewsCheckDate(lastCheck));
  async function check() {
    await store.run(checkNewNews).toPromise();
    const { app, appSettings } = store.getState();
    expect(app.inProgressCheckNews).toBe(false);
    return { isLit: appSettings.newNewsExists, date: appSettings.lastNewNewsCheckDate };
  }
  return { store, check };
}

test('a phone that has never fetched the news gets the dot', async () => {
  expect(await startApp().check()).toEqual({ isLit: true, date: null });
});

test('without anything new only the date moves, and after a failure not even that', async () => {
  const { check } = startApp(A_MINUTE_AGO);
  sandbox.steer.disturb({ on: 'GET /notifications', times: 1, status: 400 });
  expect(await check()).toEqual({ isLit: false, date: A_MINUTE_AGO });
  const { isLit, date } = await check();
  expect([isLit, date! > A_MINUTE_AGO]).toEqual([false, true]);
});

test('the dot leads to the new item, also when the list was loaded before', async () => {
  const { store, check } = startApp();
  store.dispatch(ISActions.getIsDataSuccess('news', [{ id: 'old' }]));
  store.dispatch(AppSettingsActions.setLastNewNewsCheckDate(A_MINUTE_AGO));
  sandbox.steer.publishNews();
  expect((await check()).isLit).toBe(true);
  await waitFor(() => expect(store.getState().infiniteScroll.data.news[0]?.title).toMatch('Fresh news'), {
    timeout: 10_000,
  });
});
