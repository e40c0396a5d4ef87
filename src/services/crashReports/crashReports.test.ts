import { errorHandling } from '#/api/grpc/errorHandling';
import { GrpcCode, GrpcFailure } from '#/api/grpc/GrpcFailure';
import { connectionLost, timedOut } from '#/api/rest/RequestFailure';
import { AppActions } from '#/core/app/appSlice';
import { DeviceActions } from '#/core/device/deviceSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { UserActions } from '#/core/user/userSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { recordedCrashlytics } from '#/platform/crashlytics/index.web';
import { recordedCrashReporter } from '#/platform/crashReporter/index.web';
import { LOCATION_ERRORS, simulateLocation } from '#/platform/location/index.web';
import { makeStore } from '#test/makeStore';
import { getUserLocation } from '../geolocation/getUserLocation';
import { crashReportWatchers } from './crashReportWorkflows';

const settled = () => new Promise((resolve) => setTimeout(resolve, 10));

const start = () => makeStore({ watchers: crashReportWatchers() });

beforeEach(() => {
  recordedCrashReporter.splice(0);
  recordedCrashlytics.splice(0);
});

test('a program error is reported with where the app was, and without secrets', async () => {
  const store = start();
  const error = new TypeError('undefined is no function');
  const failed = { type: 'User/LOGIN_ERROR', error, data: { email: 'anna@example.com', password: 'secret' } };
  store.dispatch(failed);
  await settled();
  expect(recordedCrashReporter).toEqual([]);

  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(failed);
  await settled();
  const action = {
    type: 'User/LOGIN_ERROR',
    data: { email: 'anna@example.com' },
    countryCode: 'SE',
    networkType: 'wifi',
  };
  expect(recordedCrashReporter).toEqual([['notify', error, { action: expect.objectContaining(action) }]]);
  expect(JSON.stringify(recordedCrashReporter)).not.toContain('secret');
  expect(recordedCrashlytics).toEqual([['recordError', error]]);
});

test.each([
  ['an answer of the server', 'User/LOGIN_ERROR', Object.assign(new Error('refused'), { status: 500 })],
  ['an empty status', 'User/LOGIN_ERROR', Object.assign(new Error('refused'), { status: 0 })],
  ['a lost connection', 'User/LOGIN_ERROR', connectionLost(new Error('Network request failed'))],
  ['silence', 'User/LOGIN_ERROR', timedOut(10_000)],
  ['a lost stream', 'Levels/GET_GAMIFICATION_UPDATE_STREAM_ERROR', new GrpcFailure(GrpcCode.INTERNAL, 'It has ended')],
  ['a closed sheet', 'User/APPLE_TOKEN_ERROR', Object.assign(new Error('Canceled'), { code: 'ERR_REQUEST_CANCELED' })],
  ['a text', 'User/LOGIN_ERROR', 'refused'],
  ['a refusal', 'User/LOGIN_FAIL', new Error('refused')],
  ['another action', 'User/CLEAN_ERRORS', new Error('refused')],
])('%s is no program error', async (_name, type, error) => {
  const store = start();
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch({ type, error });
  await settled();
  expect(recordedCrashReporter).toEqual([]);
});

test('a phone that knows no position is no program error', async () => {
  const store = start();
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  simulateLocation(LOCATION_ERRORS.POSITION_UNAVAILABLE);
  const error = await getUserLocation().catch((failure) => failure);
  store.dispatch(DeviceActions.updateLocationError(error));
  await settled();
  expect([error.message, recordedCrashReporter]).toEqual(['LOCATION_UNAVAILABLE', []]);
});

test('a program error in the workflow of a gRPC call is reported once', async () => {
  const store = start();
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  const error = new TypeError('undefined is no function');
  const { getLevelsError, getLevelsFail } = LevelsActions;
  await store.run(errorHandling, getLevelsError, getLevelsFail, () => undefined, error).toPromise();
  await settled();
  expect(recordedCrashReporter).toEqual([['notify', error, expect.anything()]]);
  expect(recordedCrashlytics).toEqual([['recordError', error]]);
});

test('reports name the user as soon as a first sign-in knows them', async () => {
  const store = start();
  store.dispatch(TokenActions.setAuthTokenSuccess());
  await settled();
  expect(recordedCrashReporter).toEqual([]);
  store.dispatch(UserActions.loginSuccess({ id: 7 }));
  await settled();
  expect(recordedCrashReporter).toEqual([['setUser', { id: '7' }]]);
  expect(recordedCrashlytics).toEqual([['setUserId', '7']]);
});
