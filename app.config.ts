import type { ExpoConfig } from 'expo/config';

type Plugin = NonNullable<ExpoConfig['plugins']>[number];

const { env } = process;

/** A service takes part in the phone build when its setting is there. */
const when = (setting: string | undefined, ...plugins: Plugin[]): Plugin[] => (setting ? plugins : []);

const listed = (...values: (string | undefined)[]) => values.flatMap((value) => value?.match(/[^,\s]+/g) ?? []);

const channel = env.EXPO_PUBLIC_APP_CHANNEL === 'Staging' ? 'Staging' : 'Release';
const linkHosts = [...new Set(listed(env.EXPO_PUBLIC_LINK_HOSTS, env.EXPO_PUBLIC_ATTRIBUTION_HOST))];

/** A store takes each number once. */
const buildNumber = env.BUILD_NUMBER || '1';
if (!/^[1-9]\d*$/.test(buildNumber)) throw new Error(`BUILD_NUMBER is no whole number: ${buildNumber}`);

/** Google's. Without one an iPhone has Apple's map. */
const mapKey = env.EXPO_PUBLIC_GOOGLE_API_KEY || undefined;

const picture = (name: string) => `./src/assets/launcher/${name}.png`;
const green = { dark: '#285F3C', medium: '#00AB5A' };

const config: ExpoConfig = {
  name: 'Tobrin',
  slug: 'tobrin',
  version: '3.4.0',
  scheme: ['ermolo', 'gettobrin', 'getmazurel'],
  orientation: 'portrait',
  icon: picture('icon'),
  platforms: ['android', 'ios', 'web'],
  web: { bundler: 'metro', output: 'single' },
  android: {
    package: 'se.ermoloven.ermoloven',
    versionCode: Number(buildNumber),
    // A package or the template asks for them, and a store wants to know what for.
    blockedPermissions: [
      'DOWNLOAD_WITHOUT_NOTIFICATION',
      'READ_MEDIA_IMAGES',
      'RECORD_AUDIO',
      'SYSTEM_ALERT_WINDOW',
    ].map((name) => `android.permission.${name}`),
    permissions: ['WRITE_EXTERNAL_STORAGE', 'POST_NOTIFICATIONS', 'VIBRATE'],
    googleServicesFile: env.GOOGLE_SERVICES_ANDROID || undefined,
    adaptiveIcon: {
      foregroundImage: picture('adaptiveIcon'),
      monochromeImage: picture('adaptiveIcon'),
      backgroundImage: picture('adaptiveBackground'),
    },
    intentFilters: linkHosts.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: 'https', host },
    })),
  },
  ios: {
    bundleIdentifier: 'se.ermoloven.ermoloven',
    buildNumber,
    config: { usesNonExemptEncryption: false },
    googleServicesFile: env.GOOGLE_SERVICES_IOS || undefined,
    associatedDomains: linkHosts.length ? linkHosts.map((host) => `applinks:${host}`) : undefined,
    // Else Safari opens for a link to the app in the chat or in a help article.
    infoPlist: linkHosts.length ? { IntercomUniversalLinkDomains: linkHosts } : undefined,
  },
  plugins: [
    './plugins/withCheckedSettings',
    // A plugin that stands earlier changes a file later: this one has the last word on the notifications' colour.
    './plugins/withFirebase',
    ['./plugins/withMarketing', { apiKey: env.EXPO_PUBLIC_BRAZE_KEY, endpoint: env.EXPO_PUBLIC_BRAZE_ENDPOINT }],
    ['./plugins/withTlsOnly', { isRelease: channel === 'Release' }],
    './plugins/withGradleSettings',
    './plugins/withLivingConnections',
    './plugins/withoutBackup',
    './plugins/withLaunchIntent',
    './plugins/withLeavingSplash',
    './plugins/withAndroidTheme',
    './plugins/withPermissionReasons',
    './plugins/withPrivacyManifest',
    './plugins/withSystemCodeReader',
    [
      'expo-build-properties',
      {
        android: {
          // Once the code is obfuscated, Google's code reader, the map's package and the attribution service still look for
          // these by their names.
          extraProguardRules: [
            '-keep class com.google.mlkit.** { *; }',
            '-keep class com.google.android.gms.internal.mlkit_vision_** { *; }',
            '-keep class * extends androidx.room.RoomDatabase { <init>(); }',
            '-keep class com.appsflyer.** { *; }',
            '-keep class com.android.installreferrer.** { *; }',
            '-keep class kotlin.jvm.internal.** { *; }',
          ].join('\n'),
        },
        ios: {
          // Firebase's Swift pods need frameworks; these bridges include React's headers, which a framework may not.
          useFrameworks: 'static',
          forceStaticLinking: ['RNFBApp', 'RNFBCrashlytics', 'RNFBMessaging', 'react-native-appsflyer'],
          // Without it iOS 27 starts no app that Xcode 27 has built.
          enableSceneSupport: true,
          // Newer ones lack what Facebook's package calls, and the build stops.
          extraPods: [{ name: 'FBSDKCoreKit', version: '18.0.1' }],
        },
      },
    ],
    './plugins/withoutFetchCache',
    'expo-font',
    // The layout runs left to right, also on a phone that is set to Arabic.
    ['expo-localization', { supportsRTL: false }],
    ['expo-splash-screen', { image: picture('launchPicture'), imageWidth: 104, backgroundColor: green.dark }],
    [
      'expo-notifications',
      { icon: picture('notificationIcon'), color: green.medium, enableBackgroundRemoteNotifications: true },
    ],
    'expo-apple-authentication',
    'expo-mail-composer',
    '@react-native-community/datetimepicker',
    'expo-camera',
    'expo-image-picker',
    [
      'expo-location',
      {
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        // Never asked for, but the package could, and the App Store then wants a text.
        motionUsagePermission: 'Tobrin does not use your motion data.',
      },
    ],
    [
      'react-native-permissions',
      { iosPermissions: ['AppTrackingTransparency', 'Camera', 'LocationWhenInUse', 'Notifications', 'PhotoLibrary'] },
    ],
    // Without any key Android's map would end the app; with a wrong one it only stays blank behind its markers.
    ['react-native-maps', { androidGoogleMapsApiKey: mapKey ?? 'none', iosGoogleMapsApiKey: mapKey }],
    ...when(env.EXPO_PUBLIC_CRASH_REPORTER_KEY, [
      './plugins/withCrashReporter',
      { apiKey: env.EXPO_PUBLIC_CRASH_REPORTER_KEY, releaseStage: channel },
    ]),
    ...when(env.EXPO_PUBLIC_INTERCOM_REGION, ['./plugins/withChatRegion', { region: env.EXPO_PUBLIC_INTERCOM_REGION }]),
    ...when(env.EXPO_PUBLIC_INTERCOM_APP_ID && env.EXPO_PUBLIC_INTERCOM_KEY_ANDROID, [
      './plugins/withChatStart',
      { appId: env.EXPO_PUBLIC_INTERCOM_APP_ID, apiKey: env.EXPO_PUBLIC_INTERCOM_KEY_ANDROID },
    ]),
    ...when(env.EXPO_PUBLIC_APPS_FLYER_KEY, 'react-native-appsflyer'),
    ...when(env.EXPO_PUBLIC_FACEBOOK_APP_ID, [
      'react-native-fbsdk-next',
      {
        appID: env.EXPO_PUBLIC_FACEBOOK_APP_ID,
        clientToken: env.FACEBOOK_CLIENT_TOKEN,
        displayName: 'Tobrin',
        scheme: `fb${env.EXPO_PUBLIC_FACEBOOK_APP_ID}`,
      },
    ]),
  ],
  experiments: { baseUrl: '/app', reactCompiler: true },
};

export default config;
