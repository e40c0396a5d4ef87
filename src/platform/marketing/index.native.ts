import Braze from '@braze/react-native-sdk';
import type { Marketing } from './types';

export type * from './types';

type Gender = Parameters<typeof Braze.setGender>[0];
type Month = Parameters<typeof Braze.setDateOfBirth>[1];
type AttributeValue = Parameters<typeof Braze.setCustomUserAttribute>[1];

/** The maker's package, once the service is on. */
let braze: typeof Braze | undefined;

const neverHeard = () => undefined;

export const marketing: Marketing = {
  start({ apiKey, endpoint }) {
    if (!apiKey) return;
    Braze.initialize(apiKey, endpoint);
    braze = Braze;
  },

  changeUser: (userId) => braze?.changeUser(userId),
  setEmail: (email) => braze?.setEmail(email),
  setFirstName: (name) => braze?.setFirstName(name),
  setLastName: (name) => braze?.setLastName(name),
  setLanguage: (language) => braze?.setLanguage(language),
  setCountry: (country) => braze?.setCountry(country),
  setHomeCity: (city) => braze?.setHomeCity(city),
  setGender: (letter) => braze?.setGender(letter as Gender),
  setDateOfBirth: (year, month, day) => braze?.setDateOfBirth(year, month as Month, day),
  setCustomUserAttribute: (key, value) => braze?.setCustomUserAttribute(key, value as AttributeValue),
  logCustomEvent: (event, properties) => braze?.logCustomEvent(event, properties),

  getContentCards: async () => (await braze?.getContentCards()) ?? [],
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
  getInitialPushPayload: (callback) =>
    braze ? braze.getInitialPushPayload((push) => callback(push && { ...push })) : callback(null),
  getInitialURL: (callback) =>
    braze ? braze.getInitialPushPayload((push) => callback(push?.url ?? null)) : callback(null),
  registerPushToken: (token) => braze?.registerPushToken(token),
  requestPushPermission: (options) => braze?.requestPushPermission(options),
  setPushNotificationSubscriptionType: (type) => braze?.setPushNotificationSubscriptionType(type),
  setEmailNotificationSubscriptionType: (type) => braze?.setEmailNotificationSubscriptionType(type),
};
