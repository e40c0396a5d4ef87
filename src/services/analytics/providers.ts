import { AppsFlyerService } from '../attribution/AppsFlyerService';
import { IntercomAnalyticService } from '../chat/IntercomAnalyticService';
import { brazeProvider } from '../marketing/brazeProvider';
import type { AnalyticsEvent } from './events';
import { MixpanelService } from './MixpanelService';
import { ANALYTICS_PROVIDERS_TYPES, type AnalyticsProvider, type ProviderId } from './providerTypes';

/** In the order in which they learn who the user is. */
export const ANALYTICS_PROVIDERS: Record<ProviderId, { enabled: boolean; service: AnalyticsProvider }> = {
  mixpanel: { enabled: true, service: MixpanelService },
  intercom: { enabled: true, service: IntercomAnalyticService },
  braze: { enabled: true, service: brazeProvider },
  appsFlyer: { enabled: true, service: AppsFlyerService },
};

export const getEnabledProviders = (): Partial<Record<ProviderId, AnalyticsProvider>> =>
  Object.fromEntries(
    Object.entries(ANALYTICS_PROVIDERS)
      .filter(([, { enabled }]) => enabled)
      .map(([id, { service }]) => [id, service]),
  );

export const getEventName = (event: AnalyticsEvent | string) => (typeof event === 'string' ? event : event.eventName);

/** The sender's choice, else the event's own, else the product analytics. */
export const getEventAnalyticsProvider = (event: AnalyticsEvent | string, receivers?: ProviderId[]): ProviderId[] =>
  receivers ?? (typeof event === 'object' ? event.providers : undefined) ?? [ANALYTICS_PROVIDERS_TYPES.MIXPANEL];
