import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import api from '#/api/rest/Api';
import { selectShowMaintenancePopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { selectCountryCode } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { AppConfig } from '#/core/config/AppConfig';
import { DOMAINS } from '#/core/config/markets';
import { dayjs } from '#/core/dates/dayjs';
import * as navigation from '#/core/navigation/navigationService';
import { UserActions } from '#/core/user/userSlice';
import { recordedAttribution } from '#/platform/attribution/index.web';
import { simulateNetwork } from '#/platform/network';
import { IntercomService } from '#/services/chat/IntercomService';
import type { Market } from '#sandbox/seed/markets';
import { changeTimeouts } from '#test/changeTimeouts';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { appStartWatchers } from './appStartWorkflows';
import { countryLanguageWatchers } from './countryLanguageWorkflows';
import { lifecycleWatchers } from './lifecycleWatchers';

Object.assign(AppConfig, { version: '3.4.0' });
const navigate = jest.spyOn(navigation, 'navigate').mockImplementation(() => undefined);

const sandbox = serveSandbox();

const { fetch } = globalThis;
const request = jest.spyOn(globalThis, 'fetch');
const reachService = () => request.mockImplementation(fetch);

let begin = 0;
const actions: (UnknownAction & { at: number })[] = [];
const record: Middleware = () => (next) => (action) => {
  actions.push({ ...(action as UnknownAction), at: Date.now() - begin });
  return next(action);
};
const sent = ({ type }: { type: string }) => actions.filter((action) => action.type === type);

const startApp = () =>
  makeStore({
    watchers: [...lifecycleWatchers(), ...appStartWatchers(), ...countryLanguageWatchers()],
    middleware: record,
  });
let app: ReturnType<typeof startApp>;

async function start() {
  app.dispatch(AppActions.setAppStateLoaded());
  await until(() => app.getState().app.isAppReady);
}

beforeEach(() => {
  reachService();
  simulateNetwork(true);
  actions.length = 0;
  navigate.mockClear();
  app = startApp();
  app.dispatch(AppSettingsActions.setCountry('SE'));
});
afterEach(() => app.end());

const setMarket = (parameters: Partial<Market>) => Object.assign(sandbox.state.markets.SE!, parameters);

test('a saved market that this build lacks leaves the first host', async () => {
  const setUrl = jest.spyOn(api, 'setUrl');
  app.dispatch(AppSettingsActions.setCountry('XX'));
  await start();
  expect(setUrl).toHaveBeenLastCalledWith(DOMAINS[0]!.endpoint);
  expect(selectCountryCode()(app.getState())).toBe('GLOBAL');
});

describe('an update', () => {
  test.each([
    ['3.4.1', undefined, undefined, 'forced'],
    ['3.3.9', '3.5.0', undefined, 'offered'],
    ['3.3.9', '3.5.0', '3.5.0', 'none'],
    ['3.3.9', '3.6.0', '3.5.0', 'offered'],
    ['3.4', undefined, undefined, 'none'],
    ['3.5.0', '3.5.0', undefined, 'forced'],
    ['2.10.9', '3.4.0', undefined, 'none'],
  ])('with at least %s, better %s and %s put off is %s', async (android, soft_android, dismissed, update) => {
    setMarket({ app_version: { android, soft_android } });
    app.dispatch(AppInfoActions.setSoftVersion({ android: dismissed }));
    await start();
    expect(app.getState().app).toMatchObject({
      showAppUpdatePopup: update === 'forced',
      showSoftUpdatePopup: update === 'offered',
    });
  });
});

describe('a market that is switched off', () => {
  const popIfOnTop = jest.spyOn(navigation, 'popIfOnTop').mockImplementation(() => undefined);
  let restoreTimeouts = () => {};
  afterEach(() => restoreTimeouts());

  /** Whoever waits before the screen asks every 20 seconds. A next question before the answer would take its place. */
  const hurry = () => void (restoreTimeouts = changeTimeouts((ms) => (ms === 20_000 ? 1000 : ms)));

  test.each([
    ['while they wait', hurry, () => undefined],
    ['when they come back', () => undefined, () => app.dispatch(AppActions.stateIsActive())],
  ])('has the maintenance screen and no sign-in, and lets its users in %s', async (_case, prepare, comeBack) => {
    prepare();
    popIfOnTop.mockClear();
    setMarket({ disable_server: true });
    const { lastOpenTime } = app.getState().appSettings;
    await start();
    expect(app.getState().app.isAppServerDisabled).toBe(true);
    expect(navigate).toHaveBeenCalledWith('MAINTENANCE');

    sandbox.steer.disturb({ on: 'GET /apps/info', status: 503, times: 3 });
    comeBack();
    await until(() => sent(AppInfoActions.getApplicationInfoError).length);
    expect(selectShowMaintenancePopup()(app.getState())).toBe(false);
    expect([popIfOnTop.mock.calls, sent(UserActions.autoLogin)]).toEqual([[], []]);

    setMarket({ disable_server: false });
    comeBack();
    await until(() => sent(UserActions.autoLogin).length);
    expect(app.getState().app.isAppServerDisabled).toBe(false);
    expect(popIfOnTop.mock.calls).toEqual([['MAINTENANCE']]);
    expect(app.getState().appSettings.prevLastOpenTime).toBe(lastOpenTime); // what began since then is still new
  });
});

test.each([
  ['versions', { app_version: undefined }],
  ['help articles', { intercom_articles: null }],
])('without %s the sign-in goes on', async (_part, parameters) => {
  setMarket(parameters);
  await start();
  expect(sent(UserActions.autoLogin)).toHaveLength(1);
  expect(IntercomService.IntercomArticles).toBeDefined();
});

test.each([{ status: 500 }, { drop: true }, { until: new Promise<void>(() => undefined) }])(
  'the start goes on without a list of countries, and without a word: %j',
  async (fault) => {
    sandbox.steer.disturb({ on: 'GET /apps/countries', ...fault });
    await start();
    if (!fault.until) await until(() => sent(AppInfoActions.getAppCountriesError).length);
    const { showMaintenancePopup, showCheckNetworkPopup } = app.getState().app;
    expect([showMaintenancePopup, showCheckNetworkPopup]).toEqual([false, false]);
  },
);

describe('an answer that does not come', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test('is asked for again after growing pauses, and at once when the network is back', async () => {
    request.mockRejectedValue(new TypeError('There is no way to the service'));
    begin = Date.now();
    app.dispatch(AppActions.setAppStateLoaded());
    await jest.advanceTimersByTimeAsync(8000);
    expect(sent(AppActions.getAppInfo).map(({ at }) => at)).toEqual([0, 1000, 3000, 7000]);

    simulateNetwork(false);
    await jest.advanceTimersByTimeAsync(600_000);
    begin = Date.now();
    actions.length = 0;
    simulateNetwork(true);
    await jest.advanceTimersByTimeAsync(10);
    expect(sent(AppActions.getAppInfo).map(({ at }) => at)).toEqual([0]);
    expect(sent(AppInfoActions.getAppCountries).map(({ at }) => at)).toContain(0);
  });

  test('is told as a lost connection after 8 seconds, also while it is asked for again', async () => {
    request.mockImplementation(() => new Promise(() => undefined));
    app.dispatch(AppActions.setAppStateLoaded());
    await jest.advanceTimersByTimeAsync(7900);
    expect(app.getState().app.showCheckNetworkPopup).toBe(false);
    await jest.advanceTimersByTimeAsync(200);
    expect(app.getState().app.showCheckNetworkPopup).toBe(true);
    await jest.advanceTimersByTimeAsync(22_000);
    expect(sent(AppActions.getAppInfo)).toHaveLength(2);
    expect(app.getState().app.showCheckNetworkPopup).toBe(true);
  });

  test('is told as trouble of the service only once that has answered', async () => {
    const told = () => {
      const { showCheckNetworkPopup, showMaintenancePopup } = app.getState().app;
      return { showCheckNetworkPopup, showMaintenancePopup };
    };
    request.mockImplementation(
      (_, { signal } = {}) => new Promise((_resolve, reject) => signal?.addEventListener('abort', reject)),
    );
    app.dispatch(AppActions.setAppStateLoaded());
    await jest.advanceTimersByTimeAsync(32_000);
    expect(told()).toEqual({ showCheckNetworkPopup: true, showMaintenancePopup: false });
    request.mockImplementation(async () => new Response('', { status: 503 }));
    await jest.advanceTimersByTimeAsync(60_000);
    expect(told()).toEqual({ showCheckNetworkPopup: false, showMaintenancePopup: true });
  });
});

test('a start request that is refused is told as trouble of the service', async () => {
  request.mockImplementation(async () => Response.json({ success: false }));
  app.dispatch(AppActions.setAppStateLoaded());
  await until(() => sent(AppInfoActions.getAppCountriesError).length);
  expect(selectShowMaintenancePopup()(app.getState())).toBe(true);
});

test('another market brings its rules at once, and its own language when it lacks the chosen one', async () => {
  await start();
  app.dispatch(AppSettingsActions.setLocale('sv'));
  expect(dayjs.locale()).toBe('sv');
  expect(api.getHeader('Accept-Language')).toBe('sv');
  app.dispatch(AppSettingsActions.setLocale('fr'));
  expect(dayjs.locale()).toBe('fr');
  app.dispatch(AppSettingsActions.setLocale('sv'));

  actions.length = 0;
  app.dispatch(AppSettingsActions.setCountry('NO'));
  expect(app.getState().appInfo.appInfo.allowedLanguages).toEqual(['no', 'en']);
  expect(app.getState().appSettings.locale).toBe('no');
  expect(api.getHeader('Accept-Country')).toBe('NO');
  expect(sent(AppActions.getAppInfo)).toHaveLength(2);
  await until(() => sent(AppInfoActions.setAppInfo).length);
});

test('a sign-in opens the update stream, the automatic one leaves that to the network', () => {
  recordedAttribution.length = 0;
  app.dispatch(UserActions.googleLoginSuccess({ id: 7 } as never));
  app.dispatch(UserActions.autoLoginSuccess(undefined));
  expect(sent({ type: 'Levels/GET_GAMIFICATION_UPDATE_STREAM' })).toHaveLength(1);
  expect(recordedAttribution).toEqual(Array(2).fill(['setConsent', true, false]));
});
