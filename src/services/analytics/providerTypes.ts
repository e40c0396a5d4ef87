import type { User } from '#/core/user/User';

export const ANALYTICS_PROVIDERS_TYPES = {
  MIXPANEL: 'mixpanel',
  INTERCOM: 'intercom',
  BRAZE: 'braze',
  APPS_FLYER: 'appsFlyer',
} as const;

export type ProviderId = (typeof ANALYTICS_PROVIDERS_TYPES)[keyof typeof ANALYTICS_PROVIDERS_TYPES];

export type ProviderEvent = { eventName: string; eventData?: object };

/** The signed-in user, or what was changed of them, with what the sign-in adds. */
export type IdentifiedUser = Partial<User> & {
  countryCode?: string;
  selectedLanguage?: string;
  featureFlags?: unknown;
  is_blocked?: boolean;
  referral_code?: string | null;
};

/** One outside service that is told what happens in the app. */
export type AnalyticsProvider = {
  normalizeEventName: (eventName: string) => string;
  normalizeEventPayload: (event: ProviderEvent) => ProviderEvent;
  sendEvent: (event: ProviderEvent) => unknown;
  identifyUser?: (user: IdentifiedUser, previous?: IdentifiedUser | null) => unknown;
  updateUserAttributes?: (changes: IdentifiedUser, previous?: IdentifiedUser | null) => unknown;
  trackScreen?: (screenName: string | null, start: boolean) => unknown;
};

/** For a service that takes names and payloads as they are. */
export const unchangedEvents = {
  normalizeEventName: (eventName: string) => eventName,
  normalizeEventPayload: (event: ProviderEvent) => event,
};
