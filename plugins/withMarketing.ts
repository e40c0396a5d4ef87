import { readFileSync } from 'node:fs';
import { AndroidConfig, withAndroidManifest, withPlugins, type ConfigPlugin } from 'expo/config-plugins';

const MESSAGE_SERVICE = 'com.braze.push.BrazeFirebaseMessagingService';

/** Android hands a message to one service only. This one goes first, and passes on what isn't its own. */
const withMessageService: ConfigPlugin = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const others = application.service?.filter(({ $ }) => $['android:name'] !== MESSAGE_SERVICE) ?? [];
    const filter = {
      $: { 'android:priority': '1' },
      action: [{ $: { 'android:name': 'com.google.firebase.MESSAGING_EVENT' } }],
    };
    const service = { $: { 'android:name': MESSAGE_SERVICE, 'android:exported': 'false' }, 'intent-filter': [filter] };
    application.service = [...others, service as (typeof others)[number]];
    return manifest;
  });

const androidPush = (firebaseFile: string) => ({
  enableFirebaseCloudMessaging: true,
  firebaseCloudMessagingSenderId: JSON.parse(readFileSync(firebaseFile, 'utf8')).project_info.project_number,
  // Without it a tap opens nothing.
  androidHandlePushDeepLinksAutomatically: true,
  androidNotificationSmallIcon: '@drawable/notification_icon',
  androidNotificationAccentColor: '@color/notification_icon_color',
});

/**
 * The maker's plugin brings the hooks for the push that launched the app. Its native code is in every build, and waits
 * for the script to start it, but for Android's with a key: while that waits, a tapped push opens the app without its
 * link. Pushes are set up only with a key.
 */
const withMarketing: ConfigPlugin<{ apiKey?: string; endpoint?: string }> = (config, { apiKey, endpoint }) => {
  const firebaseFile = apiKey && config.android?.googleServicesFile;
  const settings = {
    ...(apiKey && { androidApiKey: apiKey, baseUrl: endpoint }),
    enableBrazeIosPush: Boolean(apiKey),
    // Else Safari opens for a tapped push that leads to one of the app's own hosts.
    iosForwardUniversalLinks: true,
    androidFirebaseMessagingFallbackServiceEnabled: true,
    androidFirebaseMessagingFallbackServiceClasspath:
      'io.invertase.firebase.messaging.ReactNativeFirebaseMessagingService',
    ...(firebaseFile && androidPush(firebaseFile)),
  };
  return withPlugins(config, [['@braze/expo-plugin', settings], ...(firebaseFile ? [withMessageService] : [])]);
};

export default withMarketing;
