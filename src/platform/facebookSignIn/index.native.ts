import { NativeModules, Platform } from 'react-native';
import { AccessToken, LoginManager, Settings } from 'react-native-fbsdk-next';
import type { FacebookSignIn } from './types';

export type * from './types';

let isOn = false;

export const facebookSignIn: FacebookSignIn = {
  isOffered: Platform.OS === 'android' && Boolean(process.env.EXPO_PUBLIC_FACEBOOK_APP_ID),
  graphUrl: () => 'https://graph.facebook.com',
  start(appId) {
    if (!appId) return;
    // Not by the package: loading it makes all its modules, and Android's script waits for one that asks for an id.
    NativeModules.FBSettings.setAppID(appId);
    NativeModules.FBSettings.initializeSDK();
    isOn = true;
  },
  async logIn(permissions) {
    if (!isOn) return null;
    const { isCancelled } = await LoginManager.logInWithPermissions(permissions);
    return isCancelled ? null : AccessToken.getCurrentAccessToken();
  },
  logOut() {
    if (isOn) LoginManager.logOut();
  },
  async enableAdvertiserTracking() {
    if (isOn) await Settings.setAdvertiserTrackingEnabled(true);
  },
};
