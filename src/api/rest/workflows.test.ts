import type { Saga } from 'redux-saga';
import { selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import type { FetchResult } from '#/core/store/fetchState';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { deviceStore } from '#/platform/keyValueStore';
import { keychain } from '#/platform/keychain';
import { makeStore, recordActions } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { grpcGamificationClient } from '../grpc/clients';
import { accessToken } from '../token/accessToken';
import { getAccessToken, getToken, saveToken } from '../token/tokenStore';
import { refreshTokenIfNeeded, tokenWatchers } from '../token/tokenWorkflows';
import api, { analyticsApi } from './Api';
import { endpointImageSagaCreator } from './endpointImageSagaCreator';
import { endpointSagaCreator } from './endpointSagaCreator';
import { deleteAccountApi, getGuidesData, getProfile, login, updatePicture } from './endpoints';
import { handleError } from './handleError';
import { getOfflineQueue } from './offlineQueue';
import { request } from './request';
import type { RequestFailure } from './RequestFailure';

const sandbox = serveSandbox();

const { actions, record, timesOf } = recordActions();

function startApp() {
  const store = makeStore({ watchers: tokenWatchers(), middleware: record });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  return store;
}
let app: ReturnType<typeof startApp>;

async function signIn() {
  const { header } = await login({ username: 'demo@example.com', password: 'recycle1' });
  app.dispatch(TokenActions.setAuthToken({ accessToken: header.authorization }));
  await until(() => timesOf(TokenActions.setAuthTokenSuccess));
  return header.authorization!;
}

beforeEach(() => {
  actions.length = 0;
  app = startApp();
});

/** Runs a workflow as its action would, and gives what the caller receives. */
const ask = <Result>(saga: Saga, data?: object) =>
  new Promise<Result>((resolve, reject) => void app.run(saga, { data, resolve, reject }));

const profileSaga = endpointSagaCreator({ endpoint: getProfile });

describe('a request', () => {
  test('ends in the success action, the reports, the follow-up and the caller, in this order', async () => {
    const steps: unknown[] = [];
    jest.spyOn(AnalyticsService, 'sendEvent').mockImplementation(async (event) => {
      if (event === ANALYTICS_EVENTS.APP_START) steps.push('event');
      return null;
    });
    const saga = endpointSagaCreator({
      endpoint: getGuidesData,
      success: (data) => ({ type: 'success', data }),
      *analyticsGenerator() {
        steps.push('report');
      },
      analyticsSuccessEvent: ANALYTICS_EVENTS.APP_START,
      *successSaga() {
        steps.push('follow-up');
      },
    });
    const data = { limit: 1, etag: null };
    await new Promise<void>((resolve) =>
      app.run(saga, {
        data,
        resolve: (guides, sent) => {
          steps.push([guides.length, sent]);
          resolve();
        },
      }),
    );
    jest.restoreAllMocks();
    expect(actions.at(-1)).toMatchObject({ type: 'success', data: { isChanged: true, etag: expect.any(String) } });
    expect(steps).toEqual(['report', 'event', 'follow-up', [5, { limit: 1 }]]);
  });

  test('asks with the stored etag, unless its data carries one', async () => {
    let result: FetchResult<unknown> | undefined;
    let stored: string | null = null;
    const saga = endpointSagaCreator({
      endpoint: getGuidesData,
      etagSelector: () => () => stored,
      success: (data) => ({ type: 'success', data: (result = data) }),
    });
    await ask(saga);
    stored = result!.etag!;
    await ask(saga);
    expect(result).toEqual({ data: undefined, etag: stored, isChanged: false });
    await ask(saga, { etag: null });
    expect(result).toMatchObject({ isChanged: true });
  });

  test('that fails in a step of its own rejects the caller', async () => {
    const extractResult = () => {
      throw new Error('unexpected form');
    };
    const success = jest.fn();
    const saga = endpointSagaCreator({ endpoint: getGuidesData, extractResult, success });
    await expect(ask(saga)).rejects.toMatchObject({ errors: { _error: expect.stringContaining('went wrong') } });
    expect(success).not.toHaveBeenCalled();
  });

  test('is queued while offline, each time that it is asked for', async () => {
    app.dispatch(AppActions.setIsOffline());
    const reloadAction = UserActions.getProfile;
    const saga = endpointSagaCreator({ endpoint: getGuidesData, reloadAction });
    await expect(ask(saga)).rejects.toMatchObject({ errors: { _error: '' } });
    await expect(ask(saga)).rejects.toBeDefined();
    expect(getOfflineQueue().dequeue(3)).toEqual([reloadAction, reloadAction]);
  });
});

describe('an upload', () => {
  const bytes = Buffer.from([0xff, 0xd8, 0, 13, 10, 45, 45, 0xff, 0xd9]);
  const photo = { fileName: 'me.jpg', data: bytes.toString('base64') };
  const saga = endpointImageSagaCreator({
    endpoint: updatePicture,
    success: (data) => ({ type: 'success', data }),
  });

  test('arrives whole', async () => {
    await signIn();
    const user = await ask<{ img: { source: string } }>(saga, photo);
    const picture = await fetch(user.img.source);
    expect(picture.headers.get('content-type')).toBe('image/jpeg');
    expect(Buffer.from(await picture.arrayBuffer())).toEqual(bytes);
    expect(actions.at(-1)).toEqual({ type: 'success', data: { data: user } });
  });

  test('that is refused rejects the caller', async () => {
    await signIn();
    sandbox.steer.disturb({ status: 400, error: 'Too dark' });
    await expect(ask(saga, photo)).rejects.toMatchObject({ errors: { _error: 'Too dark' } });
    expect(timesOf({ type: 'success' })).toBe(0);
  });

  test('arrives with an expired token too', async () => {
    await signIn();
    sandbox.steer.expireTokens();
    await expect(ask(saga, photo)).resolves.toHaveProperty('img');
    expect(timesOf(TokenActions.renewToken)).toBe(1);
  });

  test.each([
    ['loses its connection', { drop: true }, undefined],
    ['takes too long', { delay: 200 }, 20],
  ])('that %s shows the network notice', async (_case, fault, timeout) => {
    await signIn();
    sandbox.steer.disturb(fault);
    const form = { file: { name: 'me.jpg', base64: photo.data }, timeout };
    const err: unknown = await app
      .run(request<unknown>, updatePicture, {}, form)
      .toPromise()
      .catch((failure: unknown) => failure);
    await app.run(handleError, { err }).toPromise();
    expect(selectShowCheckNetworkPopup()(app.getState())).toBe(true);
  });
});

const RENEWAL = 'GET /tokens/renew';
const MINUTE = 60000;

describe('the access token', () => {
  const clients = [api, analyticsApi, grpcGamificationClient];

  test('is renewed once for ten requests that it was refused for, one of them late, and nobody notices', async () => {
    const old = await signIn();
    sandbox.steer.expireTokens();
    sandbox.steer.disturb({ on: 'GET /users/profile', delay: 100, times: 1 });
    const outcomes = await Promise.allSettled(Array.from({ length: 10 }, () => ask(profileSaga)));
    expect(outcomes.map(({ status }) => status)).toEqual(Array(10).fill('fulfilled'));
    expect(timesOf(TokenActions.renewToken)).toBe(1);

    const renewed = await getAccessToken();
    expect(renewed).not.toBe(old);
    expect(clients.map((client) => client.getHeader('authorization'))).toEqual([renewed, renewed, renewed]);
  });

  test('reaches the requests that wait for its renewal', async () => {
    await signIn();
    sandbox.steer.expireTokens();
    app.dispatch(TokenActions.renewToken());
    await expect(Promise.all([ask(profileSaga), ask(profileSaga)])).resolves.toMatchObject([
      { id: 1001 },
      { id: 1001 },
    ]);
  });

  test.each([
    ['fails, but goes on with the old token', 'fulfilled', () => sandbox.steer.disturb({ on: RENEWAL, status: 500 })],
    ['is lost, but goes on with the old token', 'fulfilled', () => sandbox.steer.disturb({ on: RENEWAL, drop: true })],
    ['is refused', 'rejected', () => sandbox.steer.refuseTokens()],
    ['is cut short by a logout', 'rejected', () => void setTimeout(() => app.dispatch(UserActions.logout()))],
  ])('leaves no request waiting when its renewal %s', async (_case, status, goWrong) => {
    await signIn();
    goWrong();
    app.dispatch(TokenActions.renewToken());
    const outcomes = await Promise.allSettled([ask(profileSaga), ask(profileSaga)]);
    expect(outcomes).toMatchObject([{ status }, { status }]);
  });

  test('of another user never carries a request that was refused before', async () => {
    await signIn();
    sandbox.steer.expireTokens();
    sandbox.steer.disturb({ on: RENEWAL, delay: 50 });
    const deletion = Promise.resolve(deleteAccountApi()).catch(({ status }: RequestFailure) => status);
    await until(() => timesOf(TokenActions.renewToken));
    app.dispatch(UserActions.logout());
    sandbox.steer.endDisturbances();
    const { header } = await login({ username: 'friend@example.com', password: 'recycle2' });
    app.dispatch(TokenActions.setAuthToken({ accessToken: header.authorization }));
    expect(await deletion).toBe(401);
    expect(sandbox.state.deletedAccounts).toEqual([]);
  });

  test('is not renewed offline, and nothing waits for it', async () => {
    await signIn();
    app.dispatch(AppActions.setIsOffline());
    app.dispatch(TokenActions.renewToken());
    expect(app.getState().token.isRenewTokenProgress).toBe(false);
  });

  test('is nowhere after a logout, also when a renewal answers late', async () => {
    await signIn();
    deviceStore.set('Ermoloven/authorizationToken', '{"accessToken":"of the key-value store"}');
    sandbox.steer.disturb({ on: RENEWAL, delay: 60 });
    app.dispatch(TokenActions.renewToken());
    await new Promise((resolve) => setTimeout(resolve, 20));
    app.dispatch(UserActions.logout());
    await until(() => timesOf(TokenActions.removeAuthTokenSuccess));
    await new Promise((resolve) => setTimeout(resolve, 80));
    expect(await getToken()).toBeFalsy();
    expect(clients.map((client) => client.getHeader('authorization'))).toEqual(['', '', '']);
  });

  test('counts as removed when the keychain cannot delete', async () => {
    await saveToken('{"accessToken":"a"}');
    jest.spyOn(keychain, 'delete').mockRejectedValueOnce(new Error('busy'));
    await saveToken('');
    expect(await getToken()).toBeFalsy();
    await saveToken('{"accessToken":"b"}');
    expect(await getAccessToken()).toBe('b');
  });

  test.each([
    { life: 59 * MINUTE, renewals: 1 },
    { life: 62 * MINUTE, renewals: 0 },
  ])('that lives for $life ms more is renewed $renewals times', async ({ life, renewals }) => {
    sandbox.steer.setTokenLife(life);
    await signIn();
    await app.run(refreshTokenIfNeeded).toPromise();
    await until(() => timesOf(TokenActions.renewTokenSuccess));
    expect(timesOf(TokenActions.renewToken)).toBe(renewals);
  });

  test('stays as it is when there is none to take its place', async () => {
    const token = await signIn();
    app.dispatch(TokenActions.setAuthToken({}));
    await until(() => timesOf(TokenActions.setAuthTokenError));
    expect([await getAccessToken(), api.getHeader('authorization')]).toEqual([token, token]);
  });

  test('that is missing is not renewed', async () => {
    accessToken.value = undefined;
    await app.run(refreshTokenIfNeeded).toPromise();
    expect(timesOf(TokenActions.renewTokenError)).toBe(1);
    expect(timesOf(TokenActions.renewToken)).toBe(0);
  });
});
