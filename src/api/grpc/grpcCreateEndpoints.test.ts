import type { Middleware, UnknownAction } from '@reduxjs/toolkit';
import { AppActions } from '#/core/app/appSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { issueToken } from '#sandbox/auth';
import { updateStreams } from '#sandbox/grpc/updateStreams';
import { demoUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import * as gamification from '../proto/tobrin/gamification/v1/service';
import { GamificationServiceClient } from '../proto/tobrin/gamification/v1/service.client';
import { accessToken } from '../token/accessToken';
import { GRPC_ENDPOINTS, type GrpcEndpointRules } from './endpoints';
import { grpcCreateEndpoints } from './grpcCreateEndpoints';
import { GrpcTobrinClient } from './GrpcTobrinClient';

const sandbox = serveSandbox();
let client: GrpcTobrinClient<GamificationServiceClient>;
let app: ReturnType<typeof startApp>;

/** What happens, in order: actions with what they carry, and what the caller is told. */
let events: [name: string, value?: unknown][] = [];
const values = (name: string) => events.filter(([other]) => other === name).map(([, value]) => value);

function startApp() {
  const record: Middleware = () => (next) => (action) => {
    const { type, value } = action as UnknownAction;
    events.push([type, value]);
    return next(action);
  };
  const store = makeStore({ middleware: record });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  events = [];
  return store;
}

const outcome = (type: string) => (value: unknown) => ({ type, value });

function start<const Rules extends GrpcEndpointRules>(endpointRules: Rules, data?: object) {
  const saga = grpcCreateEndpoints({
    client,
    clientMethod: client[endpointRules.type] as never,
    endpointRules,
    success: outcome('success'),
    fail: outcome('fail'),
    error: outcome('error'),
  });
  return app.run(saga, {
    data: data as never,
    resolve: (value) => events.push(['resolve', value]),
    reject: (value) => events.push(['reject', value]),
  });
}

beforeAll(() => {
  const headers = { authorization: issueToken(sandbox.state, demoUser) };
  accessToken.value = headers.authorization;
  client = new GrpcTobrinClient(new URL(sandbox.url).host, headers, () => ({
    ServiceClient: GamificationServiceClient,
    messages: gamification,
  }));
});
beforeEach(() => {
  jest.spyOn(AnalyticsService, 'sendEvent').mockClear().mockResolvedValue(null);
  app = startApp();
});

const { getLevels, getActiveStreaks, gamificationUpdatesStream } = GRPC_ENDPOINTS;

test('a reply reaches the store normalized and the caller whole, and the report has no token', async () => {
  await start(getActiveStreaks, { deviceUID: 'phone' }).toPromise();
  expect(events.map(([name]) => name)).toEqual(['success', 'resolve']);
  expect(values('success')).toMatchObject([[{ id: 'streak-SCAN_DAILY', status: 'IN_PROGRESS' }, {}, {}]]);
  expect(values('resolve')).toMatchObject([{ response: { success: true }, status: { detail: 'OK' } }]);

  const [event, report] = jest.mocked(AnalyticsService.sendEvent).mock.calls[0]!;
  expect(event).toMatchObject({ eventName: 'TOBRIN: API' });
  expect(report).toMatchObject({ endpointName: 'getUserStreaks', type: 'gRPC', method: 'unaryCall', resStatus: '0' });
  expect(JSON.stringify(report)).not.toContain(client.getHeader('authorization'));
});

test('offline nothing is sent', async () => {
  app.dispatch(AppActions.setIsOffline());
  await start(getLevels).toPromise();
  expect(values('reject')[0]).toMatchObject({ message: 'NO_INTERNET_CONNECTION' });
  expect(values(AppActions.setStatusCheckNetworkPopup.type)).toContain(true);
  expect(AnalyticsService.sendEvent).not.toHaveBeenCalledWith(expect.objectContaining({ eventName: 'TOBRIN: API' }));
});

test.each([
  ['the levels', getLevels],
  ['the update stream', gamificationUpdatesStream],
])('a call for %s whose token is refused goes once more under the new one', async (_name, endpoint) => {
  sandbox.steer.expireTokens();
  client.token.requestRenewal = () => {
    client.token.value = issueToken(sandbox.state, demoUser);
    client.token.beginRenewal()();
  };
  const run = start(endpoint);
  await until(() => values('success').length);
  run.cancel();
  expect([values('error'), values('reject')]).toEqual([[], []]);
});

test('a service that is down shows the maintenance popup, and the report names the call', async () => {
  sandbox.steer.disturb({ on: 'GetLevels', status: 503 });
  await start(getLevels).toPromise();
  expect(values(AppActions.setStatusMaintenancePopup.type)).toHaveLength(1);
  const report = expect.objectContaining({ name: 'getLevels', statusCode: 14 });
  expect(AnalyticsService.sendEvent).toHaveBeenCalledWith('TOBRIN: ERROR', report);
  expect(values('error')[0]).toMatchObject({ isGrpcErrors: true });
  expect(values('success')).toEqual([]);
});

test('a lost connection shows the bar that tells of the network', async () => {
  sandbox.steer.disturb({ on: 'GetLevels', drop: true });
  await start(getLevels).toPromise();
  expect(values(AppActions.setStatusCheckNetworkPopup.type)).toContain(true);
  expect(values(AppActions.setStatusMaintenancePopup.type)).toEqual([]);
});

test('a code that the caller handles itself shows nothing', async () => {
  sandbox.steer.disturb({ on: 'GetLevels', status: 503 });
  await start({ ...getLevels, errorCodes: [14] }).toPromise();
  expect(events.map(([name]) => name)).toEqual(['error', 'reject', 'reject']);
  expect(values('error')).toMatchObject([{ error: { code: 14 } }]);
});

describe('the update stream', () => {
  const openStream = async () => {
    const known = values('success').length;
    const run = start(gamificationUpdatesStream, { initTimeStamp: Date.now() });
    await until(() => values('success').length > known);
    return run;
  };

  test('hands on its messages in their order, and its end as an error that says OK', async () => {
    const run = await openStream();
    const types = [...'abcdefgh'];
    updateStreams(sandbox).push(demoUser, ...types.map((type) => ({ type })));
    updateStreams(sandbox).end();
    await run.toPromise();
    expect(values('success')).toMatchObject(['level', ...types].map((type) => ({ type, action: expect.any(String) })));
    expect(values('error')).toMatchObject([{ isGrpcErrors: true, message: 'OK' }, { error: { detail: 'OK' } }]);
  });

  test('a lost connection is told without a popup', async () => {
    const run = await openStream();
    updateStreams(sandbox).drop();
    await run.toPromise();
    expect(values('error')).toMatchObject([{ code: 14 }]);
    expect(values(AppActions.setStatusMaintenancePopup.type)).toEqual([]);
  });

  test('a second stream takes over in silence', async () => {
    const earlier = await openStream();
    const later = await openStream();
    await earlier.toPromise();
    await until(() => updateStreams(sandbox).countOf(demoUser) === 1);
    updateStreams(sandbox).push(demoUser, { type: 'once' });
    await until(() => values('success').length === 3);
    expect([values('error'), values('fail'), values('reject')]).toEqual([[], [], []]);

    later.cancel();
    await until(() => updateStreams(sandbox).countOf(demoUser) === 0);
  });
});
