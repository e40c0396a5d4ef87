import type { Voucher } from '#/api/records/voucher';
import { couponOpenSource } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, JOURNEY_STACK, SCANNER, TROPHY_DETAILS, VOUCHER } from '#/core/routes';
import { reportCouponPress } from '#/features/coupons/couponEvents';
import type { RouteParams } from '#/navigation/RouteParams';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

/** Shows a suggested coupon in the rewards store, in one of `VOUCHER_SCREEN_MODES`. */
export async function openCoupon(coupon: Voucher, mode: string, navSource: string = SCANNER) {
  await reportCouponPress(coupon, { source: couponOpenSource.productCard });
  navigateAnotherStackWithParams(BALANCE, VOUCHER, { id: coupon.id, mode, cartInputEnabled: true, navSource });
}

/** Shows a suggested challenge or lottery on the journey. */
export async function openChallenge(
  item: RouteParams[typeof TROPHY_DETAILS]['item'],
  report: { data: object; brandId: string },
) {
  await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_CLICK_CHALLENGE, report);
  navigateAnotherStackWithParams(JOURNEY_STACK, TROPHY_DETAILS, { item, isChallenge: true, navSource: SCANNER });
}
