import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAppDelegate,
  withInfoPlist,
  withMainApplication,
  type ConfigPlugin,
} from 'expo/config-plugins';

/** Puts a line beside another one. It throws when that one is missing, so no build goes without the reporter. */
const insert = (src: string, line: string, place: 'before' | 'after', anchor: RegExp) =>
  CodeGenerator.mergeContents({
    src,
    newSrc: line,
    anchor,
    offset: place === 'before' ? 0 : 1,
    tag: `crash-reporter-${line.startsWith('import') ? 'import' : 'start'}`,
    comment: '//',
  }).contents;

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
    const source = insert(file.modResults.contents, 'import com.bugsnag.android.Bugsnag', 'before', /^import /);
    file.modResults.contents = insert(source, '    Bugsnag.start(this)', 'after', /super\.onCreate\(\)/);
    return file;
  });
  config = withInfoPlist(config, (plist) => {
    plist.modResults.bugsnag = settings;
    return plist;
  });
  return withAppDelegate(config, (file) => {
    const source = insert(file.modResults.contents, 'import Bugsnag', 'after', /^import React$/);
    file.modResults.contents = insert(source, '    Bugsnag.start()', 'before', /= ReactNativeDelegate\(\)/);
    return file;
  });
};

export default withCrashReporter;
