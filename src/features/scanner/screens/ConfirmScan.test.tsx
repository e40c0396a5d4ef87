import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import type { Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { DeviceActions } from '#/core/device/deviceSlice';
import { back, replace } from '#/core/navigation/navigationService';
import type { CameraProps } from '#/platform/camera';
import { simulatePermission } from '#/platform/permissions/index.web';
import { mutate } from '#/navigation/mutate';
import { CameraPermissionsService } from '#/services/permissions/CameraPermissionsService';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { Window } from '#test/sheetStage';
import { ScannerActions2 } from '../scannerSlice';
import { ConfirmScan } from './ConfirmScan';

jest.useFakeTimers();
jest.mock('#/core/navigation/navigationService');

function MockCamera({ onCode }: CameraProps) {
  return <View testID="camera" {...{ onCode }} />;
}
jest.mock('#/platform/camera', () => ({ Camera: MockCamera }));

type Confirmation = ReturnType<typeof ScannerActions2.confirmScan>;

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const camera = (): Partial<CameraProps> => screen.getByTestId('camera', { includeHiddenElements: true }).props;
const see = (value: string) => act(() => void camera().onCode!({ value, type: 'ean-13' }));
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const enableStationSearch = jest.fn();

/** Opens the screen and goes on to its camera. */
async function start() {
  const requests: Confirmation[] = [];
  const record: Middleware = () => (next) => (action) => {
    if ((action as Confirmation).type === ScannerActions2.confirmScan.type) requests.push(action as Confirmation);
    return next(action);
  };
  const store = makeStore({ middleware: record });
  simulatePermission('camera', 'granted');
  store.dispatch(DeviceActions.setPermission('camera', 'granted'));
  await CameraPermissionsService.check();
  const { Navigator, Screen } = createStackNavigator();
  renderIn(
    store,
    <Window>
      <SheetHost>
        <NavigationContainer>
          <Navigator>
            <Screen name="ConfirmScan" component={mutate(ConfirmScan)} initialParams={{ enableStationSearch }} />
          </Navigator>
        </NavigationContainer>
      </SheetHost>
    </Window>,
  );
  await wait(0);
  see('1');
  expect(requests).toEqual([]);
  await press('Got it');
  await wait(400);
  return requests;
}

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

test('a package of the bag leads to the receipt', async () => {
  const requests = await start();
  see('1');
  expect(requests[0]!.data).toEqual({ code: '1' });
  const scans = [{ id: 'a' }] as never;
  await act(async () =>
    requests[0]!.resolve!({ supportedMaterialScans: scans, notSupportedMaterialScans: [], receiptId: 'r' }),
  );
  expect(screen.getByText('Control scan successful', { includeHiddenElements: true })).toBeTruthy();
  await wait(1500);
  expect(replace).toHaveBeenCalledWith('ScannerReceipt', { scans });
});

test('a refusal is explained, and a failure that was told elsewhere leads back to the camera', async () => {
  const requests = await start();
  see('1');
  await act(async () =>
    requests[0]!.reject!({ errors: { _error: 'Not yours', errorExtra: { text: 'Try another.' }, isFinal: true } }),
  );
  expect(screen.getByText('Not yours')).toBeTruthy();
  await press('Close');
  await wait(500);
  see('1');
  await wait(500);
  see('1');
  see('2');
  await act(async () => requests[1]!.reject!({ errors: { _error: '' } }));
  await wait(500);
  see('2');
  expect(requests).toHaveLength(2);
  await wait(50);
  see('2');
  expect(requests.map(({ data }) => data.code)).toEqual(['1', '2', '2']);
});

test('after two minutes the user has to look for the station again', async () => {
  const requests = await start();
  await wait(119_000);
  expect(screen.queryByText('Are you still here?')).toBeNull();
  await wait(2000);
  see('1');
  expect(requests).toEqual([]);
  await wait(1000);
  await press('Re-connect to recycling location');
  await wait(300);
  expect(back).toHaveBeenCalledWith();
  expect(enableStationSearch).toHaveBeenCalled();
});
