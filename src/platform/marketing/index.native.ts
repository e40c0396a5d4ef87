import Braze from '@braze/react-native-sdk';
import { Platform } from 'react-native';
import type { Marketing, MarketingPush } from './types';
import { cloudMessaging } from '../cloudMessaging';

export type * from './types';

const GENDERS = ['m', 'f', 'n', 'o', 'p', 'u'] as const;
const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

/** The maker's package, once the service is on. */
let braze: typeof Braze | undefined;

/** The service answers only a few questions for cards at a time. What comes later is among the kept ones by itself. */
let arrival: Promise<unknown> | undefined;

const neverHeard = () => undefined;

const start: { isOver: boolean; push?: MarketingPush } = { isOver: false };

/** An iPhone tells of the push that launched the app as soon as the service runs, and only who listens by then. */
function holdLaunchPush() {
  Braze.addListener('pushNotificationEvent', (push) => {
    if (!start.isOver && push.payload_type === 'push_opened') start.push = { ...push };
  });
}

/** The phone may have got its token before the service started. Later ones reach its native half by themselves. */
async function handOverPushToken() {
  const token = await (Platform.OS === 'ios' ? cloudMessaging.getAPNSToken() : cloudMessaging.getToken());
  if (token) Braze.registerPushToken(token);
}

export const marketing: Marketing = {
  start({ apiKey, endpoint }) {
    if (!apiKey) return;
    // Android's has started with the app, by the key in the build.
    if (Platform.OS === 'ios') {
      holdLaunchPush();
      Braze.initialize(apiKey, endpoint);
    }
    braze = Braze;
    handOverPushToken().catch(() => undefined);
  },

  changeUser(userId) {
    arrival = undefined;
    braze?.changeUser(userId);
  },
  setEmail: (email) => braze?.setEmail(email),
  setFirstName: (name) => braze?.setFirstName(name),
  setLastName: (name) => braze?.setLastName(name),
  setLanguage: (language) => braze?.setLanguage(language),
  setCountry: (country) => braze?.setCountry(country),
  setHomeCity: (city) => braze?.setHomeCity(city),
  setGender: (letter) => braze?.setGender(GENDERS.find((gender) => gender === letter.toLowerCase()) ?? 'u'),
  setDateOfBirth(year, month, day) {
    const known = MONTHS[month - 1];
    if (known) braze?.setDateOfBirth(year, known, day);
  },
  setCustomUserAttribute(key, value) {
    // The package would pass over an empty value, and the old one would stay.
    if (value === null || value === undefined) braze?.unsetCustomUserAttribute(key);
    else braze?.setCustomUserAttribute(key, value);
  },
  // A copy, since the package rewrites dates in place, at any depth.
  logCustomEvent: (event, properties) => braze?.logCustomEvent(event, JSON.parse(JSON.stringify(properties ?? {}))),

  async getContentCards() {
    if (!braze) return [];
    arrival ??= braze.getContentCards();
    try {
      await arrival;
    } catch (failure) {
      arrival = undefined;
      throw failure;
    }
    return braze.getCachedContentCards();
  },
  requestContentCardsRefresh: () => braze?.requestContentCardsRefresh(),
  onContentCardsUpdated(listener) {
    const subscription = braze?.addListener('contentCardsUpdated', ({ cards }) => listener(cards));
    return subscription ? () => subscription.remove() : neverHeard;
  },
  logContentCardClicked: (id) => braze?.logContentCardClicked(id),
  logContentCardImpression: (id) => braze?.logContentCardImpression(id),
  logContentCardDismissed: (id) => braze?.logContentCardDismissed(id),

  onPush(listener) {
    const subscription = braze?.addListener('pushNotificationEvent', (push) => listener({ ...push }));
    return subscription ? () => subscription.remove() : neverHeard;
  },
  getInitialPushPayload(callback) {
    start.isOver = true;
    if (start.push || !braze) callback(start.push ?? null);
    else braze.getInitialPushPayload((push) => callback(push && { ...push }));
  },
  getInitialURL: (callback) => marketing.getInitialPushPayload((push) => callback(push?.url ?? null)),
  registerPushToken: (token) => braze?.registerPushToken(token),
  requestPushPermission: (options) => braze?.requestPushPermission(options),
  setPushNotificationSubscriptionType: (type) => braze?.setPushNotificationSubscriptionType(type),
  setEmailNotificationSubscriptionType: (type) => braze?.setEmailNotificationSubscriptionType(type),
};
