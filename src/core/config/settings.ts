import { refuseHostsWithoutTls } from './refuseHostsWithoutTls';

/**
 * What the build environment supplies. Expo fills in a name only where it is written out in full.
 * Hosts fall back to the service that serves the page, which is the sandbox on your own machine.
 */
const env = (value: string | undefined, fallback = '') => value || fallback;

export const LOCAL_SERVER = 'http://localhost:4000';
const isPhone = process.env.EXPO_OS !== 'web';
const sandbox = isPhone ? LOCAL_SERVER : (globalThis.location?.origin ?? LOCAL_SERVER);
const sandboxAddress = sandbox.replace(/^https?:\/\//, '');

const host = env(process.env.EXPO_PUBLIC_HOST, sandbox);
const stagingHost = env(process.env.EXPO_PUBLIC_STAGING_HOST, sandbox);

// The comparisons below are written out, so that the bundler drops the secrets of other channels and platforms.

const channelSecrets =
  process.env.EXPO_PUBLIC_APP_CHANNEL === 'Staging'
    ? {
        clientSecret: env(process.env.EXPO_PUBLIC_STAGING_CLIENT_SECRET, process.env.EXPO_PUBLIC_SANDBOX_KEY),
        /** What UI automation signs in with and looks for. */
        automation: {
          email: env(process.env.EXPO_PUBLIC_AUTOMATION_EMAIL),
          password: env(process.env.EXPO_PUBLIC_AUTOMATION_PASSWORD),
          organisation: env(process.env.EXPO_PUBLIC_AUTOMATION_ORGANISATION),
        },
      }
    : {
        clientSecret: env(process.env.EXPO_PUBLIC_CLIENT_SECRET, process.env.EXPO_PUBLIC_SANDBOX_KEY),
        automation: { email: '', password: '', organisation: '' },
      };

const chatSecrets =
  process.env.EXPO_OS === 'ios'
    ? {
        intercomKey: env(process.env.EXPO_PUBLIC_INTERCOM_KEY_IOS),
        intercomSecret: env(process.env.EXPO_PUBLIC_INTERCOM_SECRET_IOS),
      }
    : process.env.EXPO_OS === 'android'
      ? {
          intercomKey: env(process.env.EXPO_PUBLIC_INTERCOM_KEY_ANDROID),
          intercomSecret: env(process.env.EXPO_PUBLIC_INTERCOM_SECRET_ANDROID),
        }
      : { intercomKey: '', intercomSecret: '' };

/** A browser has stand-ins for these services. */
const phoneSecrets =
  process.env.EXPO_OS === 'web'
    ? { crashReporterKey: '', mixpanelToken: '', brazeKey: '', appsFlyerKey: '' }
    : {
        crashReporterKey: env(process.env.EXPO_PUBLIC_CRASH_REPORTER_KEY),
        mixpanelToken: env(process.env.EXPO_PUBLIC_MIXPANEL_TOKEN),
        brazeKey: env(process.env.EXPO_PUBLIC_BRAZE_KEY),
        appsFlyerKey: env(process.env.EXPO_PUBLIC_APPS_FLYER_KEY),
      };

export const settings = {
  ...channelSecrets,
  ...chatSecrets,
  ...phoneSecrets,

  isTestBuild: process.env.EXPO_PUBLIC_APP_CHANNEL === 'Staging',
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
  brazeEndpoint: env(process.env.EXPO_PUBLIC_BRAZE_ENDPOINT),
  /** Each region of the product analytics has its own, and takes its own projects only. */
  mixpanelHost: env(process.env.EXPO_PUBLIC_MIXPANEL_HOST, 'api.mixpanel.com'),
  googleApiKey: env(process.env.EXPO_PUBLIC_GOOGLE_API_KEY),
  facebookAppId: env(process.env.EXPO_PUBLIC_FACEBOOK_APP_ID),
  intercomAppId: env(process.env.EXPO_PUBLIC_INTERCOM_APP_ID),

  /** These two tell where a phone is. */
  ipInfoUrl: env(process.env.EXPO_PUBLIC_IP_INFO_URL, host),
  geocodingUrl: env(process.env.EXPO_PUBLIC_GEOCODING_URL, host),

  /** Web links to these hosts open the app. `app.config.ts` tells phones the same ones. */
  linkHosts: [
    env(process.env.EXPO_PUBLIC_LINK_HOSTS, sandboxAddress),
    env(process.env.EXPO_PUBLIC_ATTRIBUTION_HOST),
  ].flatMap((hosts) => hosts.match(/[^,\s]+/g) ?? []),
  /** Invitation links are made on this host. */
  attributionHost: env(process.env.EXPO_PUBLIC_ATTRIBUTION_HOST),
  /** The path segment that install-attribution links begin with. */
  attributionTemplateId: env(process.env.EXPO_PUBLIC_ATTRIBUTION_TEMPLATE_ID),

  /** At the video service: what becomes of each material. */
  recyclingVideoIds: {
    PLASTIC: env(process.env.EXPO_PUBLIC_VIDEO_PLASTIC, 'sandbox:plastic'),
    PAPER: env(process.env.EXPO_PUBLIC_VIDEO_PAPER, 'sandbox:paper'),
    METAL: env(process.env.EXPO_PUBLIC_VIDEO_METAL, 'sandbox:metal'),
    GLASS: env(process.env.EXPO_PUBLIC_VIDEO_GLASS, 'sandbox:glass'),
  },

  appStoreId: env(process.env.EXPO_PUBLIC_APP_STORE_ID),
  instagramUrl: env(process.env.EXPO_PUBLIC_INSTAGRAM_URL, 'https://www.instagram.com/'),
  tiktokUrl: env(process.env.EXPO_PUBLIC_TIKTOK_URL, 'https://www.tiktok.com/'),
};

if (isPhone && !settings.isTestBuild) {
  refuseHostsWithoutTls({
    host,
    others: [settings.hostAndroid7, settings.ipInfoUrl, settings.geocodingUrl],
    grpc: [settings.grpcAuth, settings.grpcClassifier, settings.grpcGamification, settings.grpcGamificationStream],
  });
}
