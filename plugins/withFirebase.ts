import {
  AndroidConfig,
  withAndroidManifest,
  withPlugins,
  withPodfile,
  type ConfigPlugin,
  type ExportedConfig,
} from 'expo/config-plugins';

const NO_SWIFT_PACKAGES = '$RNFirebaseDisableSPM = true';
const NOTIFICATION_COLOR = 'com.google.firebase.messaging.default_notification_color';

/** The maker's plugins demand the project's file on both platforms. They act only where there is one. */
function withMakersPlugins(config: ExportedConfig) {
  const without = (['android', 'ios'] as const).filter((platform) => !config[platform]?.googleServicesFile);
  const untouched = Object.fromEntries(without.map((platform) => [platform, { ...config.mods?.[platform] }]));
  const next: ExportedConfig = withPlugins(config, [
    '@react-native-firebase/app',
    '@react-native-firebase/crashlytics',
  ]);
  return { ...next, mods: { ...next.mods, ...untouched } };
}

/** As Swift packages Firebase can't be linked statically, and `pod install` stops. */
const withFirebaseAsPods: ConfigPlugin = (config) =>
  withPodfile(config, (podfile) => {
    const { contents } = podfile.modResults;
    if (!contents.includes(NO_SWIFT_PACKAGES)) podfile.modResults.contents = `${NO_SWIFT_PACKAGES}\n${contents}`;
    return podfile;
  });

/** The messaging package names a colour too, and Android refuses two unless one is said to win. */
const withOwnNotificationColor: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    AndroidConfig.Manifest.ensureToolsAvailable(manifest.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const color = application['meta-data']?.find(({ $ }) => $['android:name'] === NOTIFICATION_COLOR);
    if (color) Object.assign(color.$, { 'tools:replace': 'android:resource' });
    return manifest;
  });

/** Firebase's packages are linked into every build, also one without its files. */
const withFirebase: ConfigPlugin = (config) =>
  withPlugins(config, [withMakersPlugins, withFirebaseAsPods, withOwnNotificationColor]);

export default withFirebase;
