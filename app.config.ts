import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Tobrin',
  slug: 'tobrin',
  version: '3.4.0',
  scheme: ['ermolo', 'gettobrin', 'getmazurel'],
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'ios', 'web'],
  web: { bundler: 'metro', output: 'single' },
  android: { package: 'se.ermoloven.ermoloven', versionCode: 1 },
  ios: { bundleIdentifier: 'se.ermoloven.ermoloven', buildNumber: '1' },
  plugins: ['expo-font', 'expo-localization', 'expo-splash-screen', 'expo-camera'],
  experiments: { baseUrl: '/app', reactCompiler: true },
};

export default config;
