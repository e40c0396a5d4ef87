export const ANALYTICS_PROVIDERS_TYPES = {
  MIXPANEL: 'mixpanel',
  INTERCOM: 'intercom',
  BRAZE: 'braze',
  APPS_FLYER: 'appsFlyer',
} as const;

export type ProviderId = (typeof ANALYTICS_PROVIDERS_TYPES)[keyof typeof ANALYTICS_PROVIDERS_TYPES];

export type ProviderEvent = { eventName: string; eventData: unknown };

/** One outside service that is told what happens in the app. */
export type AnalyticsProvider = {
  normalizeEventName: (eventName: string) => string;
  normalizeEventPayload: (event: ProviderEvent) => ProviderEvent;
  sendEvent: (event: ProviderEvent) => unknown;
  identifyUser?: (user: object, previous?: object | null) => unknown;
  updateUserAttributes?: (user: object, previous?: object | null) => unknown;
  trackScreen?: (screenName: string, start: boolean) => unknown;
};
