import type { ExpoConfig } from 'expo/config';

type Plugin = NonNullable<ExpoConfig['plugins']>[number];

const { env } = process;
const why = {
  camera: 'Tobrin scans packages and photographs receipts and recycling stations.',
  photos: 'Tobrin lets you pick a photo instead of taking one.',
  location: 'Tobrin shows recycling stations near you.',
  tracking: 'Tobrin learns which invitation or campaign brought you here.',
};

/** A service takes part in the phone build when its setting is there. */
const when = (setting: string | undefined, ...plugins: Plugin[]): Plugin[] => (setting ? plugins : []);

const config: ExpoConfig = {
  name: 'Tobrin',
  slug: 'tobrin',
  version: '3.4.0',
  scheme: ['ermolo', 'gettobrin', 'getmazurel'],
  orientation: 'portrait',
  platforms: ['android', 'ios', 'web'],
  web: { bundler: 'metro', output: 'single' },
  android: {
    package: 'se.ermoloven.ermoloven',
    versionCode: 1,
    blockedPermissions: ['android.permission.RECORD_AUDIO'],
    permissions: ['READ_MEDIA_IMAGES', 'WRITE_EXTERNAL_STORAGE', 'POST_NOTIFICATIONS', 'VIBRATE'],
    googleServicesFile: env.GOOGLE_SERVICES_ANDROID,
  },
  ios: {
    bundleIdentifier: 'se.ermoloven.ermoloven',
    buildNumber: '1',
    infoPlist: { NSUserTrackingUsageDescription: why.tracking },
    googleServicesFile: env.GOOGLE_SERVICES_IOS,
  },
  plugins: [
    'expo-font',
    'expo-localization',
    'expo-splash-screen',
    'expo-notifications',
    'expo-apple-authentication',
    '@react-native-community/datetimepicker',
    ['expo-camera', { cameraPermission: why.camera, recordAudioAndroid: false }],
    ['expo-image-picker', { photosPermission: why.photos, microphonePermission: false }],
    ['expo-location', { locationWhenInUsePermission: why.location }],
    [
      'react-native-permissions',
      { iosPermissions: ['AppTrackingTransparency', 'Camera', 'LocationWhenInUse', 'Notifications', 'PhotoLibrary'] },
    ],
    ...when(env.GOOGLE_SERVICES_ANDROID, '@react-native-firebase/app', '@react-native-firebase/crashlytics'),
    ...when(env.EXPO_PUBLIC_FACEBOOK_APP_ID, [
      'react-native-fbsdk-next',
      {
        appID: env.EXPO_PUBLIC_FACEBOOK_APP_ID,
        clientToken: env.FACEBOOK_CLIENT_TOKEN,
        displayName: 'Tobrin',
        scheme: `fb${env.EXPO_PUBLIC_FACEBOOK_APP_ID}`,
      },
    ]),
    ...when(env.EXPO_PUBLIC_GOOGLE_API_KEY, [
      'react-native-maps',
      { androidGoogleMapsApiKey: env.EXPO_PUBLIC_GOOGLE_API_KEY, iosGoogleMapsApiKey: env.EXPO_PUBLIC_GOOGLE_API_KEY },
    ]),
  ],
  experiments: { baseUrl: '/app', reactCompiler: true },
};

export default config;
