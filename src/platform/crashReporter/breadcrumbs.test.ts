import { NativeModules } from 'react-native';
import type * as phoneHalf from './index.native';

test('on a phone the reports name their user, and no addresses of requests', async () => {
  // The package's own code runs; only the phone below it is simulated.
  const [leaveBreadcrumb, updateUser] = [jest.fn(), jest.fn()];
  const configure = () => ({ apiKey: 'a'.repeat(32), autoDetectErrors: false });
  const phone = { configure, leaveBreadcrumb, updateUser };
  NativeModules.BugsnagReactNative = new Proxy(phone, { get: (known, name) => Reflect.get(known, name) ?? jest.fn() });
  NativeModules.BugsnagReactNativeEmitter = { addListener: jest.fn(), removeListeners: jest.fn() };
  const XMLHttpRequest = class extends EventTarget {};
  Object.assign(globalThis, { RN$Bridgeless: true, XMLHttpRequest, fetch: async () => new Response() });
  const { crashReporter } = jest.requireActual<typeof phoneHalf>('./index.native');

  crashReporter.start({ apiKey: 'key', codeBundleId: '1', releaseStage: 'Release' });
  await fetch('https://service.example/users/exists?email=anna@example.com');
  crashReporter.leaveBreadcrumb('Scanner', {});
  crashReporter.setUser({ id: '7', name: 'Anna', email: 'anna@example.com' });

  const left = JSON.stringify(leaveBreadcrumb.mock.calls);
  expect(left).toContain('Scanner');
  expect(left).not.toContain('anna');
  expect(updateUser).toHaveBeenLastCalledWith('7', 'anna@example.com', 'Anna');
});
