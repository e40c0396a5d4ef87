import { AppConfig } from '#/core/config/AppConfig';
import { recordedAttribution } from '#/platform/attribution/index.web';
import { recordedChat } from '#/platform/chat/index.web';
import { recordedMarketing } from '#/platform/marketing/index.web';
import { recordedProductAnalytics } from '#/platform/productAnalytics/index.web';
import { deviceInfo } from '../deviceInfo';
import { AnalyticsService } from './AnalyticsService';

const services = {
  productAnalytics: recordedProductAnalytics,
  chat: recordedChat,
  marketing: recordedMarketing,
  attribution: recordedAttribution,
};

/** What each service was told since the last question. */
const told = () =>
  Object.fromEntries(Object.entries(services).map(([name, recorded]) => [name, recorded.splice(0)])) as typeof services;

/** Nobody waits for the chat. */
const chatIsDone = () => new Promise(setImmediate);

const user = {
  id: 4217,
  email: 'anna@example.com',
  fullname: 'Anna Berg',
  first_name: 'Anna',
  last_name: 'Berg',
  gender: 'female',
  lang: 'sv',
  selectedLanguage: 'no',
  countryCode: 'SE',
  emailVerified: true,
  phoneVerified: false,
  is_blocked: false,
  dateOfBirth: '03-25-1990',
  date_of_birth: new Date('1990-03-25T00:00:00.000Z'),
  created: '2024-01-05T10:00:00.000Z',
  referral_code: '',
  featureFlags: ['levels'],
  preferences: { enabledPushNotifications: true, enabledEmailNotifications: false },
  accessToken: 'the-access-token',
  password: 'the-password',
};

const wasIdentifiedAtStart = AnalyticsService.getIsIdentified();

beforeEach(() => {
  jest.replaceProperty(AppConfig, 'INTERCOM_SECRET', 'the-chat-secret' as never);
  Object.assign(deviceInfo, { infoByIP: { city: 'Lund' }, infoBDCByIP: { locality: 'Centrum' }, isEmulator: false });
  told();
});

test('a first sign-in introduces the user to every service', async () => {
  expect(wasIdentifiedAtStart).toBe(false);
  await AnalyticsService.identifyUser(user);
  expect(AnalyticsService.getIsIdentified()).toBe(true);
  await chatIsDone();

  const { productAnalytics, chat, marketing, attribution } = told();
  expect(productAnalytics).toEqual([
    ['identify', '4217'],
    ['registerSuperProperties', { appCountryCode: 'SE' }],
    [
      'setUserProperties',
      {
        $braze_external_id: '4217',
        tobrin_id: '4217',
        $country_code: 'SE',
        appCountryCode: 'SE',
        emailVerified: true,
        phoneVerified: false,
        gender: 'female',
        dateOfBirth: user.date_of_birth.toISOString(),
        featureFlags: ['levels'],
        pushNotificationsEnabled: true,
        emailNotificationsEnabled: false,
        language: 'sv',
        appDownloadSource: 'browser',
        registrationDate: '2024-01-05T10:00:00.000Z',
        isInvitedByReferralCode: false,
        isEmulator: false,
      },
    ],
  ]);
  expect(chat).toEqual([
    ['setUserHash', expect.stringMatching(/^[\da-f]{64}$/)],
    ['loginUserWithUserAttributes', { userId: '4217', email: 'anna@example.com', languageOverride: 'nb' }],
    ['showInAppMessages'],
    [
      'updateUser',
      {
        userId: '4217',
        email: 'anna@example.com',
        name: 'Anna Berg',
        languageOverride: 'nb',
        customAttributes: {
          country: 'SE',
          featureFlags: ['levels'],
          emailVerified: true,
          phoneVerified: false,
          pushNotificationsEnabled: true,
          emailNotificationsEnabled: false,
          gender: 'female',
        },
      },
    ],
  ]);
  expect(marketing).toEqual([
    ['changeUser', '4217'],
    ['setEmail', 'anna@example.com'],
    ['setFirstName', 'Anna'],
    ['setLastName', 'Berg'],
    ['setLanguage', 'sv'],
    ['setCountry', 'SE'],
    ['setCustomUserAttribute', 'enabledPushNotifications', true],
    ['setCustomUserAttribute', 'enabledEmailNotifications', false],
    ['setCustomUserAttribute', 'is_blocked', false],
    ['setCustomUserAttribute', 'user_id_ends_with', 7],
    ['setCustomUserAttribute', 'emailVerified', true],
    ['setCustomUserAttribute', 'phoneVerified', false],
    ['setCustomUserAttribute', 'gender', 'female'],
    ['setGender', 'f'],
    ['setHomeCity', 'Lund'],
    ['setCustomUserAttribute', 'city', 'Lund'],
    ['setCustomUserAttribute', 'locality', 'Centrum'],
    ['setCustomUserAttribute', 'is_deleted', false],
    ['setDateOfBirth', 1990, 3, 25],
  ]);
  expect(attribution).toEqual([
    ['setCustomerUserId', '4217'],
    ['setUserEmail', 'anna@example.com'],
  ]);
  expect(JSON.stringify([productAnalytics, chat, marketing, attribution])).not.toMatch(/the-/);
});

test('an unchanged second sign-in writes no marketing profile anew', async () => {
  await AnalyticsService.identifyUser(user, JSON.parse(JSON.stringify(user)));
  await chatIsDone();
  const { productAnalytics, chat, marketing, attribution } = told();
  expect(marketing.map(([call, field]) => [call, field])).toEqual([
    ['setHomeCity', 'Lund'],
    ['setCustomUserAttribute', 'city'],
    ['setCustomUserAttribute', 'locality'],
    ['setCustomUserAttribute', 'is_deleted'],
    ['setDateOfBirth', 1990],
  ]);
  expect([productAnalytics.length, chat.length, attribution.length]).toEqual([3, 4, 2]);
});

test('a profile edit reaches the chat and the marketing profile', async () => {
  const { id, email } = user;
  const changes = { first_name: 'Ann', last_name: 'Berg', fullname: 'Ann Berg', gender: '', dateOfBirth: '03-26-1990' };
  await AnalyticsService.updateUserAttributes({ id, email, ...changes }, user);
  expect(told()).toEqual({
    productAnalytics: [],
    attribution: [],
    chat: [['updateUser', { userId: '4217', customAttributes: { userId: '4217', email, name: 'Ann Berg' } }]],
    marketing: [
      ['setFirstName', 'Ann'],
      ['setCustomUserAttribute', 'gender', ''],
      ['setDateOfBirth', 1990, 3, 26],
    ],
  });
});

test('an edit of the birthday alone leaves name and gender', async () => {
  await AnalyticsService.updateUserAttributes({ id: user.id, email: user.email, dateOfBirth: '03-26-1990' }, user);
  expect(told().marketing).toEqual([['setDateOfBirth', 1990, 3, 26]]);
});

test('without a secret the chat goes on unverified', async () => {
  jest.replaceProperty(AppConfig, 'INTERCOM_SECRET', '' as never);
  await AnalyticsService.identifyUser(user);
  await chatIsDone();
  expect(told().chat.map(([call]) => call)).toEqual(['loginUserWithUserAttributes', 'showInAppMessages', 'updateUser']);
});

test('nobody is introduced without an id', async () => {
  await AnalyticsService.identifyUser({ email: user.email });
  expect(told()).toEqual({ productAnalytics: [], chat: [], marketing: [], attribution: [] });
});
