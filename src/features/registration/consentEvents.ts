import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

export const reportPrivacyConsent = () =>
  AnalyticsService.sendEvent(ANALYTICS_EVENTS.AUTH_CONSENT_PRIVACY, { isPolicyChecked: true });

export const reportMarketingConsent = () =>
  AnalyticsService.sendEvent(ANALYTICS_EVENTS.AUTH_CONSENT_MARKETING, { isMarketingChecked: true });

export async function sendPreferenceAnalytics(wantsNewsletter: boolean) {
  if (wantsNewsletter) await reportMarketingConsent();
  await reportPrivacyConsent();
}
