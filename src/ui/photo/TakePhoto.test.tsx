import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import { DeviceActions } from '#/core/device/deviceSlice';
import { goBack, navigateByName, navigationRef } from '#/core/navigation/navigationService';
import { simulateAppState } from '#/platform/appState/index.web';
import type { CameraProps, Photo } from '#/platform/camera';
import { recordedCrashReporter } from '#/platform/crashReporter';
import { imageTools } from '#/platform/imageTools';
import { simulatePermission } from '#/platform/permissions/index.web';
import { CameraPermissionsService } from '#/services/permissions/CameraPermissionsService';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { TakePhoto } from './TakePhoto';

jest.useFakeTimers();

const mockTakePhoto = jest.fn<Promise<Photo>, []>();

function MockCamera({ ref, isTorchOn }: CameraProps) {
  useImperativeHandle(ref, () => ({ takePhoto: mockTakePhoto }));
  return <View testID={isTorchOn ? 'lit camera' : 'camera'} />;
}
jest.mock('#/platform/camera', () => ({ Camera: MockCamera }));

const photo = { path: '/cache/1.jpg', width: 1920, height: 1080 };
const onNewPhoto = jest.fn();

/** Lets a move and all that follows from it come to an end. */
const settle = (move?: () => void) =>
  act(async () => {
    move?.();
    await jest.advanceTimersByTimeAsync(1000);
  });
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const shoot = () => press('Take a photo');

async function start(permission: 'granted' | 'blocked' = 'granted') {
  const store = makeStore();
  simulatePermission('camera', permission);
  store.dispatch(DeviceActions.setPermission('camera', permission));
  await CameraPermissionsService.check();
  const { Navigator, Screen } = createStackNavigator();
  renderIn(
    store,
    <NavigationContainer ref={navigationRef}>
      <Navigator>
        <Screen name="Form" component={View} />
        <Screen name="Camera">{() => <TakePhoto withFlashlight onNewPhoto={onNewPhoto} />}</Screen>
        <Screen name="Help" component={View} />
      </Navigator>
    </NavigationContainer>,
  );
  await settle(() => navigateByName('Camera'));
  return () => store.getState().device.torchIsOn;
}

beforeEach(() => {
  jest.clearAllMocks();
  mockTakePhoto.mockResolvedValue(photo);
  jest.spyOn(imageTools, 'toBase64').mockImplementation(async (address) => `bytes of ${address}`);
});

test('each press hands on one photo with its content', async () => {
  await start();
  await settle(shoot);
  await settle(shoot);
  const img = { ...photo, uri: 'file:///cache/1.jpg', base64: 'bytes of file:///cache/1.jpg' };
  expect(onNewPhoto.mock.calls).toEqual([[{ img }], [{ img }]]);
});

test('the address of a photo that is no file stays as it is', async () => {
  mockTakePhoto.mockResolvedValue({ ...photo, path: 'blob:1' });
  await start();
  await settle(shoot);
  expect(onNewPhoto).toHaveBeenCalledWith({
    img: expect.objectContaining({ uri: 'blob:1', base64: 'bytes of blob:1' }),
  });
});

test('a photo is no larger than it has to be', async () => {
  mockTakePhoto.mockResolvedValue({ path: 'file:///large.jpg', width: 3024, height: 4032 });
  jest.spyOn(imageTools, 'edit').mockResolvedValue({ path: 'file:///small.jpg', width: 2000, height: 2667 });
  await start();
  await settle(shoot);
  const img = { path: 'file:///small.jpg', width: 2000, height: 2667, uri: 'file:///small.jpg' };
  expect(onNewPhoto).toHaveBeenCalledWith({ img: { ...img, base64: 'bytes of file:///small.jpg' } });
});

test('the shutter waits for the running photo, and works again after a failure, which is reported', async () => {
  await start();
  const shutter = screen.getByRole('button', { name: 'Take a photo' });
  const failure = new Error('busy');
  mockTakePhoto.mockRejectedValueOnce(failure);
  await settle(() => {
    shutter.props.onClick();
    shutter.props.onClick();
  });
  expect(mockTakePhoto).toHaveBeenCalledTimes(1);
  expect(onNewPhoto).not.toHaveBeenCalled();
  expect(recordedCrashReporter).toEqual([['notify', failure, undefined]]);
  await settle(shoot);
  expect(onNewPhoto).toHaveBeenCalledTimes(1);
});

test('a photo that arrives after the screen has gone is dropped', async () => {
  await start();
  let arrive = (_photo: Photo) => {};
  mockTakePhoto.mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  shoot();
  await settle(goBack);
  await settle(() => arrive(photo));
  expect(onNewPhoto).not.toHaveBeenCalled();
});

test('a photo that the background interrupts is dropped, and the shutter works again', async () => {
  await start();
  mockTakePhoto.mockReturnValueOnce(new Promise(() => {}));
  await settle(shoot);
  await settle(() => simulateAppState('background'));
  await settle(() => simulateAppState('active'));
  await settle(shoot);
  expect(onNewPhoto).toHaveBeenCalledTimes(1);
});

test('the torch follows its button, and is off after leaving', async () => {
  const isTorchOn = await start();
  press('Flash off');
  expect(screen.getByTestId('lit camera')).toBeTruthy();
  press('Flash on');
  expect(isTorchOn()).toBe(false);
  press('Flash off');
  await settle(goBack);
  expect(isTorchOn()).toBe(false);
});

test('the camera is free in the background and under another screen', async () => {
  await start();
  const isOpen = () => Boolean(screen.queryByTestId('camera'));
  act(() => simulateAppState('background'));
  expect(isOpen()).toBe(false);
  act(() => simulateAppState('active'));
  expect(isOpen()).toBe(true);
  await settle(() => navigateByName('Help'));
  expect(isOpen()).toBe(false);
  await settle(goBack);
  expect(isOpen()).toBe(true);
});

test('without permission there is a way to the settings, and no camera', async () => {
  await start('blocked');
  expect(screen.getByText('Open Settings')).toBeTruthy();
  expect(screen.queryByTestId('camera')).toBeNull();
});
