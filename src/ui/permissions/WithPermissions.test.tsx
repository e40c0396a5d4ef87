import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AppActions } from '#/core/app/appSlice';
import { DeviceActions } from '#/core/device/deviceSlice';
import type { PermissionStatus } from '#/platform/permissions';
import { recordedPermissions, simulatePermission } from '#/platform/permissions/index.web';
import { CameraPermissionsService } from '#/services/permissions/CameraPermissionsService';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { permissionSnapshotWatchers } from '#/services/permissions/permissionSnapshotWorkflows';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { WithPermissions } from './WithPermissions';
import { WithPermissionService, type ServiceProps } from './WithPermissionService';

const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));

/** Starts the app's part that keeps the permissions up to date, and shows a component in it. */
async function show(Screen: ReturnType<ReturnType<typeof WithPermissions>>) {
  const store = makeStore({ watchers: permissionSnapshotWatchers() });
  renderIn(store, <Screen />);
  await settled();
  return store;
}

const Scanner = () => <Text>Scanner</Text>;
Scanner.navigationOptions = { title: 'Scan' };

const camera = { type: 'camera', required: true, fullScreen: true } as const;
const geolocation = { type: 'geolocation', required: true, fullScreen: true } as const;

const set = (cameraStatus: PermissionStatus, locationStatus: PermissionStatus) => {
  simulatePermission('camera', cameraStatus, 'granted');
  simulatePermission('location', locationStatus, 'granted');
};

test('a granted permission lets the screen through', async () => {
  set('granted', 'denied');
  const Gate = WithPermissions({ permissions: [camera] })(Scanner);
  expect(Gate).toHaveProperty('navigationOptions', { title: 'Scan' });
  await show(Gate);
  expect(screen.getByText('Scanner')).toBeTruthy();
});

test('"Continue" asks for one permission after the other, then the screen appears', async () => {
  set('denied', 'denied');
  const store = await show(WithPermissions({ permissions: [camera, geolocation] })(Scanner));
  expect(screen.getByText('Enable camera access')).toBeTruthy();
  fireEvent.press(screen.getByText('Continue'));
  await settled();
  expect(screen.getByText('Enable camera and location access')).toBeTruthy();
  fireEvent.press(screen.getByText('Continue'));
  await settled();
  expect(screen.getByText('Scanner')).toBeTruthy();
  expect(store.getState().device.permissions).toMatchObject({ camera: 'granted', location: 'granted' });
});

test('a blocked permission leads to the settings, and the return from there to the screen', async () => {
  set('granted', 'blocked');
  const store = await show(WithPermissions({ permissions: [camera, geolocation] })(Scanner));
  expect(screen.getByText(/through your phone settings/)).toBeTruthy();
  fireEvent.press(screen.getByText('Open Settings'));
  expect(recordedPermissions).toEqual([['openSettings']]);

  store.dispatch(AppActions.setAppState('background'));
  set('granted', 'granted');
  store.dispatch(AppActions.setAppState('active'));
  store.dispatch(AppActions.stateIsActive());
  await settled();
  expect(screen.getByText('Scanner')).toBeTruthy();
});

test('without a camera the page stays, with nothing to press', async () => {
  set('unavailable', 'granted');
  await show(WithPermissions({ permissions: [camera] })(Scanner));
  expect(screen.queryByText('Scanner')).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
});

test('until the phone has answered, nothing is drawn that the camera would only push away', async () => {
  CameraPermissionsService.setStatus(undefined);
  const store = makeStore();
  const Gate = WithPermissions({ permissions: [camera] })(Scanner);
  renderIn(store, <Gate />);
  expect(screen.toJSON()).toMatchObject({ type: 'View', children: null });
  CameraPermissionsService.setStatus('granted');
  act(() => void store.dispatch(DeviceActions.setPermission('camera', 'granted')));
  expect(screen.getByText('Scanner')).toBeTruthy();
});

test('a request that fails counts as denied', async () => {
  set('granted', 'granted');
  const Map = ({ ask }: { ask: () => void }) => <Text onPress={ask}>Map</Text>;
  const mapping = ({ request }: ServiceProps) => ({ ask: request });
  const store = await show(WithPermissionService([LocationPermissionsService, mapping])(Map));
  jest.spyOn(LocationPermissionsService, 'request').mockRejectedValueOnce(new Error('down'));
  fireEvent.press(screen.getByText('Map'));
  await settled();
  expect(store.getState().device.permissions.location).toBe('denied');
});
