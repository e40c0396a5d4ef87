import { act, renderHook } from '@testing-library/react-native';
import type * as NativeHalf from './index.native';

/** The app's window on Android. Who holds it is known for the whole run, and the first and the last of them change it. */
let appWindow: { staysOn: boolean } | undefined;
const holders = new Set<string>();
function getWindow() {
  if (appWindow) return appWindow;
  throw new Error('The current activity is no longer available');
}
const ExpoKeepAwake = {
  async activate(holder: string) {
    const current = getWindow();
    if (!holders.size) current.staysOn = true;
    holders.add(holder);
  },
  async deactivate(holder: string) {
    const current = getWindow();
    if (holders.delete(holder) && !holders.size) current.staysOn = false;
  },
};
Object.assign(globalThis.expo.modules, { ExpoKeepAwake });
const { useKeepAwake } = jest.requireActual<typeof NativeHalf>('./index.native');

/** Whether the display stays on while the scanner is open, and once it has gone. */
async function scan({ endsApp = false } = {}) {
  appWindow = { staysOn: false };
  const { unmount } = renderHook(useKeepAwake);
  await act(async () => {});
  const { staysOn } = appWindow;
  if (endsApp) appWindow = undefined;
  unmount();
  await act(async () => {});
  return [staysOn, appWindow?.staysOn];
}

test('the display stays on over the scanner, also after Android has closed the app there', async () => {
  expect(await scan()).toEqual([true, false]);
  expect(await scan({ endsApp: true })).toEqual([true, undefined]);
  expect(await scan()).toEqual([true, false]);
});
