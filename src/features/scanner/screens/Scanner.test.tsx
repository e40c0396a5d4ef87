import { NavigationContainer } from '@react-navigation/native';
import { combineReducers, configureStore, Tuple, type Middleware } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { reducers } from '#/app/reducers';
import { DeviceActions } from '#/core/device/deviceSlice';
import { simulateAppState } from '#/platform/appState/index.web';
import type { CameraProps, ScannedCode } from '#/platform/camera';
import { simulatePermission } from '#/platform/permissions/index.web';
import { CameraPermissionsService } from '#/services/permissions/CameraPermissionsService';
import { SheetHost } from '#/ui/sheet/SheetHost';
import { normalizeScanData } from '../normalizeScanData';
import { ScannerActions2 } from '../scannerSlice';
import type { ScanAnswer } from '../scanRequest';
import { Scanner } from './Scanner';

jest.useFakeTimers();
jest.mock('#/ui/withStatusBarColor', () => ({ withStatusBarColor: (Screen: unknown) => Screen }));

function MockCamera({ onCode }: CameraProps) {
  return <View testID="camera" {...{ onCode }} />;
}
jest.mock('#/platform/camera', () => ({ Camera: MockCamera }));

type ScanAction = ReturnType<typeof ScannerActions2.scan>;

const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
/** How the camera reports a code, while it looks for any. */
const camera = (): CameraProps['onCode'] => screen.getByTestId('camera', { includeHiddenElements: true }).props.onCode;
const see = (value: string, type: ScannedCode['type'] = 'ean-13') => act(() => camera()?.({ value, type }));
const isLooking = () => Boolean(camera());

/** Shows the scanner, and answers the requests that it sends. */
async function start() {
  const requests: ScanAction[] = [];
  const record: Middleware = () => (next) => (action) => {
    if ((action as ScanAction).type === ScannerActions2.scan.type) requests.push(action as ScanAction);
    return next(action);
  };
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple(record) });
  simulatePermission('camera', 'granted');
  store.dispatch(DeviceActions.setPermission('camera', 'granted'));
  await CameraPermissionsService.check();
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } }}>
      <Provider store={store}>
        <NavigationContainer>
          <SheetHost>
            <Scanner />
          </SheetHost>
        </NavigationContainer>
      </Provider>
    </SafeAreaProvider>,
  );
  await wait();
  return {
    requests,
    resolve: (index: number, answer?: ScanAnswer) => act(() => requests[index]!.resolve!(answer)),
    reject: (index: number, error?: unknown) => act(() => requests[index]!.reject!(error)),
  };
}

const packageCalled = (name: string): ScanAnswer => [normalizeScanData({ id: name, code: '1', name })];

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation()); // the sheet component misses its native scroll view

test('of the codes in view one is sent, without its blanks, and its package shown', async () => {
  const { requests, resolve } = await start();
  see(' 7310865004703 ');
  see('5000112637922');
  expect(requests.map(({ data }) => data)).toEqual([
    { items: [{ code: '7310865004703', code_type: 'ean-13' }], groupId: '', type: 'barcodes' },
  ]);
  expect(isLooking()).toBe(false);
  resolve(0, packageCalled('Milk'));
  expect(screen.getByText('Milk')).toBeTruthy();
});

test('a code that can not be read is told by its type, and not sent', async () => {
  const { requests } = await start();
  see('', 'qr');
  expect(screen.getByText('Wrong barcode type')).toBeTruthy();
  expect(screen.getByText(/Looks like a qr code/)).toBeTruthy();
  expect(requests).toHaveLength(0);
});

test('a package that stays in view is scanned once, and again when it comes back', async () => {
  const { requests, resolve } = await start();
  see('1');
  resolve(0, undefined);
  for (let times = 0; times < 5; times++) {
    await wait(600);
    see('1');
  }
  expect(requests).toHaveLength(1);
  await wait(2000);
  see('1');
  expect(requests).toHaveLength(2);
});

test('the scanner is never left busy: an answer without anything to tell leads back to scanning', async () => {
  const { resolve, reject } = await start();
  see('1');
  resolve(0);
  expect(isLooking()).toBe(true);
  await wait(600);
  see('2');
  reject(1);
  expect(isLooking()).toBe(true);
});

test('an answer that was overtaken by a newer scan stays silent', async () => {
  const { resolve } = await start();
  see('1');
  await act(async () => simulateAppState('background'));
  expect(screen.queryByTestId('camera')).toBeNull();
  await act(async () => simulateAppState('active'));
  await wait(200);
  await wait(600);
  see('2');
  resolve(0, packageCalled('Milk'));
  expect(screen.queryByText('Milk')).toBeNull();
  resolve(1, packageCalled('Juice'));
  expect(screen.getByText('Juice')).toBeTruthy();
});

const OOPS = 'Oops, something went wrong';
const refusal = (errorExtra: object, errorCode = 'refused') => ({
  errors: { _error: 'No', errorCode, errorExtra: { text: 'Because.', ...errorExtra } },
});
const scanData = { id: '1', name: 'Milk' };

test.each([
  ['a text', 'broken', [OOPS]],
  ['an empty form error', { errors: { _error: '', errorExtra: null } }, [OOPS]],
  ['a code in place of a text', { errors: { _error: 'down', errorCode: 'down' } }, [OOPS]],
  ['a refusal', refusal({}), ['No', 'Because.', 'Close']],
  ['a refused product', refusal({ scanData }), ['Milk', 'No', 'Because.']],
  ['a product with a code of its own', refusal({ scanData, type: 'scan_code_has_uniq_qr_v2' }), ['No', 'Got it']],
  ['different products', refusal({}, 'multi_scan_not_the_same_product'), ['No', 'Read more']],
])('a scan that fails with %s tells why', async (_kind, error, texts) => {
  const { reject } = await start();
  see('1');
  reject(0, error);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
});
