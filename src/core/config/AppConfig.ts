import { deviceFacts } from '#/platform/deviceFacts';
import { LOCAL_SERVER, settings } from './settings';

const API_URL_SE = `${settings.host}/api`;
const API_URL_FIX_ANDROID7_SE = `${settings.hostAndroid7}/api`;

/** Android 7.0 reaches each service under a host of its own. */
export const isAndroid7 = deviceFacts.androidApiLevel === 24;

/** What differs between builds and between the accounts of outside services. */
export const AppConfig = {
  /** Names the keychain entry of the access token. */
  name: 'Ermoloven',
  version: deviceFacts.appVersion,
  buildNumber: deviceFacts.buildNumber,
  APP_CHANNEL: settings.isTestBuild ? 'Staging' : 'Release',
  DEFAULT_APP_LOCALE_LANGUAGE: 'en',
  DEFAULT_APP_LOCALE_REGION: 'SE',
  /** A smaller withdrawal is charged the service fee. */
  WITHDRAW_SERVICE_FEE_MIN_VALUE: '50',

  /** In force until a market is chosen. */
  API_URL: isAndroid7 ? API_URL_FIX_ANDROID7_SE : API_URL_SE,
  API_URL_SE,
  API_URL_FIX_ANDROID7_SE,
  API_URL_LOCAL: `${LOCAL_SERVER}/api`,
  API_URL_ANALYTICS: `${settings.host}/analytics`,
  PELTARION_END_POINT: `${settings.host}/ml/classify`,
  ADD_LOCAL_SERVER_TO_LIST: settings.addLocalServer,
  CLIENT_ID: settings.clientId,
  CLIENT_SECRET: settings.clientSecret,
  /** Until the server starts to answer, and for the whole request, in milliseconds. */
  REQUEST_RESPONSE_TIMEOUT: 300000,
  REQUEST_DEADLINE_TIMEOUT: 600000,

  GRPC_AUTH_URL: settings.grpcAuth,
  GRPC_GAMIFICATION_URL: settings.grpcGamificationStream,
  GRPC_MLMIXERGO_URL: settings.grpcClassifier,
  GRPC_GAMIFICATION_API_URL: settings.grpcGamification,

  FACEBOOK_APP_ID: settings.facebookAppId,
  MIXPANEL_PROJECT_TOKEN: settings.mixpanelToken,
  GOOGLE_API_KEY: settings.googleApiKey,
  INTERCOM_APP_ID: settings.intercomAppId,
  INTERCOM_API_KEY: settings.intercomKey,
  INTERCOM_SECRET: settings.intercomSecret,
  APPS_FLYER_DEV_KEY: settings.appsFlyerKey,
  APPS_FLYER_IOS_APP_ID: settings.appStoreId,
} as const;
