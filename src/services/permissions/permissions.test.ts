import { runSaga } from 'redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { openAlerts, simulateAlertPress } from '#/platform/alert/index.web';
import { simulatePushAuthorization } from '#/platform/cloudMessaging/index.web';
import { permissions } from '#/platform/permissions';
import { recordedPermissions, simulatePermission } from '#/platform/permissions/index.web';
import { reduceFrom, stateAfter } from '#test/stateAfter';
import { AppTrackingPermissionsService } from './AppTrackingPermissionsService';
import { CameraPermissionsService } from './CameraPermissionsService';
import { CameraRollPermissionsService } from './CameraRollPermissionsService';
import { LocationPermissionsService } from './LocationPermissionsService';
import { appStateIsActive } from './permissionSnapshotWorkflows';
import { PushNotificationsPermissionsService } from './PushNotificationsPermissionsService';

const settled = () => new Promise(setImmediate);

test('the location explains itself from the second refusal on', async () => {
  const { check, request, isBlocked } = LocationPermissionsService;
  simulatePermission('location', 'denied', 'blocked');
  expect(await check()).toBe('denied');
  expect(await request()).toBe('blocked');
  expect(openAlerts).toEqual([]);

  const again = request();
  await settled();
  expect(openAlerts[0]?.title).toBe('Geolocation access');
  simulateAlertPress('Open Settings');
  expect(await again).toBe('blocked');
  expect(isBlocked()).toBe(true);
  expect(recordedPermissions).toEqual([['openSettings']]);
});

test('who allows only the rough location reads that the precise one is missing', async () => {
  simulatePermission('location', 'blocked');
  simulatePermission('roughLocation', 'granted');
  await LocationPermissionsService.check();
  const answer = LocationPermissionsService.request();
  await settled();
  expect(openAlerts[0]?.message).toMatch(/allow the precise location/);
  simulateAlertPress('Cancel');
  await answer;
});

test('`setStatus` works when taken off its service', () => {
  const { setStatus, isBlocked } = CameraPermissionsService;
  setStatus('blocked');
  expect(isBlocked()).toBe(true);
});

test('the location may always be allowed instead of in use', async () => {
  simulatePermission('location', 'unavailable');
  expect(await LocationPermissionsService.check()).toBe('unavailable');
  simulatePermission('locationAlways', 'granted');
  expect(await LocationPermissionsService.check()).toBe('granted');
});

test('the camera roll explains itself at once, the camera never', async () => {
  simulatePermission('photos', 'blocked');
  const answer = CameraRollPermissionsService.request();
  await settled();
  expect(openAlerts[0]?.title).toBe('Camera roll access');
  simulateAlertPress('Cancel');
  expect(await answer).toBe('blocked');

  simulatePermission('camera', 'blocked');
  expect(await CameraPermissionsService.request()).toBe('blocked');
  expect(openAlerts).toEqual([]);
});

test.each([
  [1, 'granted'],
  [2, 'granted'],
  [-1, 'denied'],
  [0, 'blocked'],
  [3, undefined],
])('push authorisation %s is %s', async (authorization, status) => {
  simulatePushAuthorization(-1, authorization);
  expect(await PushNotificationsPermissionsService.request()).toBe(status);
  expect(PushNotificationsPermissionsService.status).toBe(status);
});

test('other systems than iOS know nothing of app tracking', async () => {
  expect(await AppTrackingPermissionsService.request()).toBe('unavailable');
  expect(AppTrackingPermissionsService.isUnavailable()).toBe(false);
});

describe('back in the foreground', () => {
  async function returnFrom(previous: 'background' | 'inactive') {
    let state = stateAfter(AppActions.setAppState(previous), AppActions.setAppState('active'));
    const io = { getState: () => state, dispatch: (action: never) => (state = reduceFrom(state, action)) };
    await runSaga(io, appStateIsActive).toPromise();
    return state.device.permissions;
  }

  beforeEach(() => simulatePermission('camera', 'granted'));

  test('what the user changed in the settings is noticed', async () => {
    expect(await returnFrom('inactive')).toEqual({});
    expect(await returnFrom('background')).toMatchObject({ camera: 'granted', appTracking: 'unavailable' });
  });

  test('a failing check leaves what is known', async () => {
    jest.spyOn(permissions, 'check').mockRejectedValueOnce(new Error('down'));
    expect(await returnFrom('background')).toEqual({});
  });
});
