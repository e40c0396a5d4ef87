import { NativeModules } from 'react-native';
import { crashlytics } from '../crashlytics';
import type * as phoneHalf from './index.native';

/** The package's own code runs, above a native half that the build has not started. */
NativeModules.BugsnagReactNative = { configure: () => null };
Object.assign(globalThis, { RN$Bridgeless: true });
const { crashReporter } = jest.requireActual<typeof phoneHalf>('./index.native');

test.each([
  ['', 0],
  ['key', 1],
])('with the key %j a reporter that cannot start is told of %i times', (apiKey, times) => {
  const recorded = jest.spyOn(crashlytics, 'recordError').mockClear();
  const logged = jest.spyOn(console, 'error').mockClear().mockImplementation();
  crashReporter.start({ apiKey, codeBundleId: '1', releaseStage: 'Release' });

  const told = Array(times).fill([expect.objectContaining({ message: expect.stringMatching(/not start.*native/) })]);
  expect(recorded.mock.calls).toEqual(told);
  expect(logged.mock.calls).toEqual(told);
  expect(() => crashReporter.notify(new Error('later'))).not.toThrow();
});
