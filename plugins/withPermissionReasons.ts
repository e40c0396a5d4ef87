import {
  IOSConfig,
  withAppDelegate,
  withInfoPlist,
  withPlugins,
  withXcodeProject,
  type ConfigPlugin,
} from 'expo/config-plugins';
import { insertCode } from './insertCode';
import reasons from './permissionReasons.json';

/** What an iPhone says below its own questions, in English where the app has no texts in the phone's language. */
const withReasons: ConfigPlugin = (config) => {
  config = withInfoPlist(config, (plist) => {
    Object.assign(plist.modResults, reasons.en);
    return plist;
  });
  // As the app's own `locales` they would make languages on Android too, whose release check then misses their texts.
  return withXcodeProject(config, async (file) => {
    const { projectRoot } = file.modRequest;
    const place = { projectRoot, project: file.modResults };
    file.modResults = await IOSConfig.Locales.setLocalesAsync({ ...config, locales: reasons }, place);
    return file;
  });
};

const FROM_LEFT_TO_RIGHT = `    RCTI18nUtil.sharedInstance()?.allowRTL(false)
    UIView.appearance().semanticContentAttribute = .forceLeftToRight`;

/** A text in Arabic makes the app an Arabic one for iOS, which would turn its layout round. */
const withLeftToRightLayout: ConfigPlugin = (config) =>
  withAppDelegate(config, (file) =>
    insertCode(file, 'layout', FROM_LEFT_TO_RIGHT, 'before', /= ReactNativeDelegate\(\)/),
  );

const withPermissionReasons: ConfigPlugin = (config) => withPlugins(config, [withReasons, withLeftToRightLayout]);

export default withPermissionReasons;
