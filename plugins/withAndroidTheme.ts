import { AndroidConfig, withAndroidStyles, type ConfigPlugin } from 'expo/config-plugins';

/** What the app's theme switches off, with the Android version that has it. */
const REFUSED = {
  // A text would be broken into lines by its letters' ink, but React Native 0.86 still measures it by their widths.
  // Where the ink is wider, as at some Arabic words, the last word would get a line for which there is no room.
  'android:useBoundsForWidth': '35',
  // In dark mode some phones, Xiaomi's above all, would recolour the app, and texts might vanish in their background.
  'android:forceDarkAllowed': '29',
};

const withAndroidTheme: ConfigPlugin = (config) =>
  withAndroidStyles(config, (file) => {
    for (const [name, targetApi] of Object.entries(REFUSED)) {
      const item = { add: true, parent: AndroidConfig.Styles.getAppThemeGroup(), name, value: 'false', targetApi };
      file.modResults = AndroidConfig.Styles.assignStylesValue(file.modResults, item);
    }
    return file;
  });

export default withAndroidTheme;
