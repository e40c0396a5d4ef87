/**
 * What the build environment supplies. Expo fills in a name only where it is written out in full.
 * Hosts fall back to the service that serves the page, which is the sandbox on your own machine.
 */
const env = (value: string | undefined, fallback = '') => value || fallback;

export const LOCAL_SERVER = 'http://localhost:4000';
const sandbox = globalThis.location?.origin ?? LOCAL_SERVER;
const sandboxAddress = sandbox.replace(/^https?:\/\//, '');

const host = env(process.env.EXPO_PUBLIC_HOST, sandbox);
const stagingHost = env(process.env.EXPO_PUBLIC_STAGING_HOST, sandbox);

/** What UI automation signs in with and looks for. The literal comparison keeps it out of a release bundle. */
const automation =
  process.env.EXPO_PUBLIC_APP_CHANNEL === 'Staging'
    ? {
        email: env(process.env.EXPO_PUBLIC_AUTOMATION_EMAIL),
        password: env(process.env.EXPO_PUBLIC_AUTOMATION_PASSWORD),
        organisation: env(process.env.EXPO_PUBLIC_AUTOMATION_ORGANISATION),
      }
    : { email: '', password: '', organisation: '' };

export const settings = {
  isTestBuild: process.env.EXPO_PUBLIC_APP_CHANNEL === 'Staging',
  automation,
  addLocalServer: process.env.EXPO_PUBLIC_ADD_LOCAL_SERVER === 'true',

  host,
  stagingHost,
  hostAndroid7: env(process.env.EXPO_PUBLIC_HOST_ANDROID7, host),
  stagingHostAndroid7: env(process.env.EXPO_PUBLIC_STAGING_HOST_ANDROID7, stagingHost),

  grpcAuth: env(process.env.EXPO_PUBLIC_GRPC_AUTH, sandboxAddress),
  grpcClassifier: env(process.env.EXPO_PUBLIC_GRPC_CLASSIFIER, sandboxAddress),
  grpcGamification: env(process.env.EXPO_PUBLIC_GRPC_GAMIFICATION, sandboxAddress),
  grpcGamificationStream: env(process.env.EXPO_PUBLIC_GRPC_GAMIFICATION_STREAM, sandboxAddress),

  clientId: env(process.env.EXPO_PUBLIC_CLIENT_ID),
  clientSecret: env(process.env.EXPO_PUBLIC_CLIENT_SECRET),
  stagingClientSecret: env(process.env.EXPO_PUBLIC_STAGING_CLIENT_SECRET),

  crashReporterKey: env(process.env.EXPO_PUBLIC_CRASH_REPORTER_KEY),
  mixpanelToken: env(process.env.EXPO_PUBLIC_MIXPANEL_TOKEN),
  brazeKey: env(process.env.EXPO_PUBLIC_BRAZE_KEY),
  brazeEndpoint: env(process.env.EXPO_PUBLIC_BRAZE_ENDPOINT),
  googleApiKey: env(process.env.EXPO_PUBLIC_GOOGLE_API_KEY),
  facebookAppId: env(process.env.EXPO_PUBLIC_FACEBOOK_APP_ID),
  appsFlyerKey: env(process.env.EXPO_PUBLIC_APPS_FLYER_KEY),
  intercomAppId: env(process.env.EXPO_PUBLIC_INTERCOM_APP_ID),
  intercomKeyIos: env(process.env.EXPO_PUBLIC_INTERCOM_KEY_IOS),
  intercomKeyAndroid: env(process.env.EXPO_PUBLIC_INTERCOM_KEY_ANDROID),
  intercomSecretIos: env(process.env.EXPO_PUBLIC_INTERCOM_SECRET_IOS),
  intercomSecretAndroid: env(process.env.EXPO_PUBLIC_INTERCOM_SECRET_ANDROID),

  /** These two tell where a phone is. */
  ipInfoUrl: env(process.env.EXPO_PUBLIC_IP_INFO_URL, host),
  geocodingUrl: env(process.env.EXPO_PUBLIC_GEOCODING_URL, host),

  /** Web links to these hosts open the app. */
  linkHosts: env(process.env.EXPO_PUBLIC_LINK_HOSTS, sandboxAddress).split(','),
  /** Invitation links are made on this host. */
  attributionHost: env(process.env.EXPO_PUBLIC_ATTRIBUTION_HOST),
  /** The path segment that install-attribution links begin with. */
  attributionTemplateId: env(process.env.EXPO_PUBLIC_ATTRIBUTION_TEMPLATE_ID),

  appStoreId: env(process.env.EXPO_PUBLIC_APP_STORE_ID),
  instagramUrl: env(process.env.EXPO_PUBLIC_INSTAGRAM_URL, 'https://www.instagram.com/'),
  tiktokUrl: env(process.env.EXPO_PUBLIC_TIKTOK_URL, 'https://www.tiktok.com/'),
};
