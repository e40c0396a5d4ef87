import { AccessToken, LoginManager, Settings } from 'react-native-fbsdk-next';
import type { FacebookSignIn } from './types';

export type * from './types';

let isOn = false;

export const facebookSignIn: FacebookSignIn = {
  start(appId) {
    if (!appId) return;
    Settings.setAppID(appId);
    Settings.initializeSDK();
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
};
