import { NativeModules } from 'react-native';
import type * as phoneHalf from './index.native';

jest.mock('react-native-fbsdk-next', () => ({}));
const { facebookSignIn } = jest.requireActual<typeof phoneHalf>('./index.native');

test('the service starts with the app, without anything of its package', () => {
  NativeModules.FBSettings = { setAppID: jest.fn(), initializeSDK: jest.fn() };
  facebookSignIn.start('1');
  expect(NativeModules.FBSettings.initializeSDK).toHaveBeenCalledTimes(1);
});
