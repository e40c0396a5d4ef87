import { NativeModules } from 'react-native';
import type * as phoneHalf from './index.native';

test('on a phone the addresses of requests stay out of the reports', async () => {
  // The package's own code runs; only the phone below it is played.
  const leaveBreadcrumb = jest.fn();
  const phone = { configure: () => ({ apiKey: 'a'.repeat(32), autoDetectErrors: false }), leaveBreadcrumb };
  NativeModules.BugsnagReactNative = new Proxy(phone, { get: (known, name) => Reflect.get(known, name) ?? jest.fn() });
  NativeModules.BugsnagReactNativeEmitter = { addListener: jest.fn(), removeListeners: jest.fn() };
  const XMLHttpRequest = class extends EventTarget {};
  Object.assign(globalThis, { RN$Bridgeless: true, XMLHttpRequest, fetch: async () => new Response() });
  const { crashReporter } = jest.requireActual<typeof phoneHalf>('./index.native');

  crashReporter.start({ apiKey: 'key', codeBundleId: '1', releaseStage: 'Release' });
  await fetch('https://service.example/users/exists?email=anna@example.com');
  crashReporter.leaveBreadcrumb('Scanner', {});

  const left = JSON.stringify(leaveBreadcrumb.mock.calls);
  expect(left).toContain('Scanner');
  expect(left).not.toContain('anna');
});
