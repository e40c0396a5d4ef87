import {
  AndroidConfig,
  withAndroidManifest,
  withAppDelegate,
  withInfoPlist,
  withMainApplication,
  type ConfigPlugin,
} from 'expo/config-plugins';
import { insertCode } from './insertCode';

/** The reporter's script takes its key from its native half, which has to be started before React Native. */
const withCrashReporter: ConfigPlugin<{ apiKey: string; releaseStage: string }> = (config, settings) => {
  config = withAndroidManifest(config, (manifest) => {
    const { addMetaDataItemToMainApplication: add, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    const application = getMainApplicationOrThrow(manifest.modResults);
    add(application, 'com.bugsnag.android.API_KEY', settings.apiKey);
    add(application, 'com.bugsnag.android.RELEASE_STAGE', settings.releaseStage);
    return manifest;
  });
  config = withMainApplication(config, (file) => {
    insertCode(file, 'crash-reporter-import', 'import com.bugsnag.android.Bugsnag', 'before', /^import /);
    return insertCode(file, 'crash-reporter-start', '    Bugsnag.start(this)', 'after', /super\.onCreate\(\)/);
  });
  config = withInfoPlist(config, (plist) => {
    plist.modResults.bugsnag = settings;
    return plist;
  });
  return withAppDelegate(config, (file) => {
    insertCode(file, 'crash-reporter-import', 'import Bugsnag', 'after', /^import React$/);
    return insertCode(file, 'crash-reporter-start', '    Bugsnag.start()', 'before', /= ReactNativeDelegate\(\)/);
  });
};

export default withCrashReporter;
