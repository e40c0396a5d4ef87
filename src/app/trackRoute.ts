import { navigationRef, setCurrentRoute, type CurrentRoute } from '#/core/navigation/navigationService';
import { MONEY_VOUCHERS, RECEIPTS_BRANDS_LIST, SCANNER_RECEIPT, VOUCHER } from '#/core/routes';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS, getEventName } from '#/services/analytics/events';
import { ANALYTICS_PROVIDERS_TYPES } from '#/services/analytics/providerTypes';

/** Routes that install attribution hears of too; some under a name of their own. */
const ATTRIBUTION_NAMES: Record<string, string | undefined> = {
  [MONEY_VOUCHERS]: 'navigate: Money Vouchers',
  [RECEIPTS_BRANDS_LIST]: 'navigate: Cashback',
  [VOUCHER]: 'navigate: Coupon',
};

let previousName: string | undefined;

/** Runs on every change of the navigation's state; reports the route when it is another one. */
export function trackRoute() {
  const route = navigationRef.getCurrentRoute() as CurrentRoute | undefined;
  setCurrentRoute(route);
  if (route && route.name !== previousName) {
    const { name, params } = route;
    const event = getEventName(ANALYTICS_EVENTS.GENERAL_NAVIGATE, { route: name });
    void AnalyticsService.sendEvent(event, params);

    const attributionEvent = name === SCANNER_RECEIPT ? event : ATTRIBUTION_NAMES[name];
    if (attributionEvent) {
      void AnalyticsService.sendEvent(attributionEvent, params, [ANALYTICS_PROVIDERS_TYPES.APPS_FLYER]);
    }
  }
  previousName = route?.name;
}
