import { withMainActivity, type ConfigPlugin } from 'expo/config-plugins';
import { insertCode } from './insertCode';

const NO_HANDOVER = `    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.clearOnExitAnimationListener()
    }`;

/**
 * Expo's package fades the launch screen out by itself, for which Android hands it over to the app. If the user has left
 * the app before, Android 12 and 13 either end it then, or leave the launch screen over it for good. There the system
 * fades it out, as long as nothing calls `SplashScreen.setOptions`.
 */
const withLeavingSplash: ConfigPlugin = (config) =>
  withMainActivity(config, (file) =>
    insertCode(file, 'leaving-splash', NO_HANDOVER, 'after', /SplashScreenManager\.registerOnActivity\(this\)/),
  );

export default withLeavingSplash;
