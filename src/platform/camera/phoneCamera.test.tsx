import { act, render, screen, waitFor } from '@testing-library/react-native';
import { Camera, type CameraProps, type CodeType } from './index.native';

// The package's own component runs; only the phone's view below it is simulated.
jest.mock('expo-camera/build/ExpoCamera', () => 'ExpoCamera');
jest.mock('expo-camera/build/ExpoCameraManager', () => ({}));

const ALL: CodeType[] = ['qr', 'ean-13', 'upc-a'];
const nativeProps = () => screen.root.find(({ type }) => String(type) === 'ExpoCamera').props;
/** The last test's camera may still be on its way out. */
async function open(props: Partial<CameraProps>) {
  render(<Camera {...props} />);
  await waitFor(nativeProps);
}
const see = (nativeEvent: object) => act(() => nativeProps().onBarcodeScanned({ nativeEvent }));

test.each<[string, object, CodeType[], object | undefined]>([
  ['an EAN-13', { type: 'ean13', data: '7310865004703' }, ALL, { type: 'ean-13', value: '7310865004703' }],
  ['a UPC-A on iOS', { type: 'ean13', data: '036000291452' }, ALL, { type: 'upc-a', value: '036000291452' }],
  ['a UPC-A on Android', { type: 'upc_a', data: '036000291452' }, ALL, { type: 'upc-a', value: '036000291452' }],
  ['a UPC-A, unasked', { type: 'ean13', data: '036000291452' }, ['ean-13'], { type: 'ean-13', value: '0036000291452' }],
  ['an EAN-13, unasked', { type: 'ean13', data: '7310865004703' }, ['upc-a'], undefined],
  [
    'a QR code on Android',
    { type: 'qr', data: 'a@b.se', raw: 'mailto:a@b.se' },
    ALL,
    { type: 'qr', value: 'mailto:a@b.se' },
  ],
])('reports %s', async (_name, found, codeTypes, code) => {
  const onCode = jest.fn();
  await open({ codeTypes, onCode });
  see(found);
  expect(onCode.mock.calls).toEqual(code ? [[code]] : []);
});

test('a code that moves in the picture is not reported with every frame', async () => {
  const onCode = jest.fn();
  await open({ codeTypes: ALL, onCode });
  const now = jest.spyOn(performance, 'now');
  for (const time of [1000, 1030, 1099, 1100]) {
    now.mockReturnValue(time);
    see({ type: 'qr', data: 'station', cornerPoints: [{ x: time, y: 0 }] });
  }
  now.mockRestore();
  expect(onCode).toHaveBeenCalledTimes(2);
});

test('neither the torch nor a pause in listening restarts the camera or attaches it anew', async () => {
  const ref = jest.fn();
  await open({ ref, codeTypes: ALL, onCode: jest.fn() });
  screen.rerender(<Camera ref={ref} codeTypes={ALL} isTorchOn />);
  see({ type: 'qr', data: 'station' });
  expect(nativeProps()).toMatchObject({ barcodeScannerEnabled: true, enableTorch: true });
  expect(ref).toHaveBeenCalledTimes(1);
});

test('the flash goes with the torch, but for photos of the scanner', async () => {
  await open({ isTorchOn: true });
  expect(nativeProps().flashMode).toBe('on');
  screen.rerender(<Camera />);
  expect(nativeProps().flashMode).toBe('off');
  screen.rerender(<Camera isTorchOn codeTypes={ALL} />);
  expect(nativeProps().flashMode).toBe('off');
});

test('an iPhone shows codes larger than what it photographs', async () => {
  await open({ codeTypes: ALL, isForCodes: true });
  act(() => nativeProps().onCameraReady());
  expect(nativeProps().zoom).toBeGreaterThan(0);
  screen.rerender(<Camera codeTypes={ALL} />);
  expect(nativeProps().zoom).toBe(0);
});
