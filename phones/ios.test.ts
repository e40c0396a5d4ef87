import { testPhone } from './testPhone';

testPhone('ios', {
  channel: 'Staging',
  ownSecrets: [
    'APPS_FLYER_KEY',
    'AUTOMATION_PASSWORD',
    'BRAZE_KEY',
    'CRASH_REPORTER_KEY',
    'GOOGLE_API_KEY',
    'INTERCOM_KEY_IOS',
    'INTERCOM_SECRET_IOS',
    'MIXPANEL_TOKEN',
    'STAGING_CLIENT_SECRET',
  ],
});
