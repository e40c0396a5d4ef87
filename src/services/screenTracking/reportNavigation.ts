import { MONEY_VOUCHERS, RECEIPTS_BRANDS_LIST, SCANNER_RECEIPT, VOUCHER } from '#/core/routes';
import { AnalyticsService } from '../analytics/AnalyticsService';
import { ANALYTICS_EVENTS, getEventName, type AnalyticsEvent } from '../analytics/events';
import { ANALYTICS_PROVIDERS_TYPES } from '../analytics/providerTypes';

/** Install attribution hears of these routes too, of most under another name. */
const ATTRIBUTION_EVENTS: Record<string, ((event: AnalyticsEvent) => AnalyticsEvent | string) | undefined> = {
  [SCANNER_RECEIPT]: (event) => event,
  [MONEY_VOUCHERS]: () => 'navigate: Money Vouchers',
  [RECEIPTS_BRANDS_LIST]: () => 'navigate: Cashback',
  [VOUCHER]: () => 'navigate: Coupon',
};

/** Tells analytics that a route has just come into view. */
export async function reportNavigation(route: string, params?: object) {
  const event = getEventName(ANALYTICS_EVENTS.GENERAL_NAVIGATE, { route });
  await AnalyticsService.sendEvent(event, params);
  const attributionEvent = ATTRIBUTION_EVENTS[route]?.(event);
  if (attributionEvent) {
    await AnalyticsService.sendEvent(attributionEvent, params, [ANALYTICS_PROVIDERS_TYPES.APPS_FLYER]);
  }
}
