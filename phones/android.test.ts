import { testPhone } from './testPhone';

testPhone('android', [
  'APPS_FLYER_KEY',
  'BRAZE_KEY',
  'CLIENT_SECRET',
  'CRASH_REPORTER_KEY',
  'GOOGLE_API_KEY',
  'INTERCOM_KEY_ANDROID',
  'INTERCOM_SECRET_ANDROID',
  'MIXPANEL_TOKEN',
]);
