import type { Voucher } from '#/api/records/voucher';
import { couponOpenSource } from '#/core/constants';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, JOURNEY_STACK, SCANNER, TROPHY_DETAILS, VOUCHER } from '#/core/routes';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

/** Shows a suggested coupon in the rewards store, in one of `VOUCHER_SCREEN_MODES`. */
export async function openCoupon(coupon: Voucher, mode: string) {
  const { id, brand_id, title, couponMethod, type_interval, active, createdAt, cashback, price, deep_link } = coupon;
  await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_VOUCHERS_COUPON, {
    couponId: id,
    brand_id,
    voucherName: title,
    coupon_type: couponMethod === 'kupong' ? 'coupon' : couponMethod,
    type_interval,
    active,
    createdAt,
    cashback: cashback?.cash,
    price: price?.cash,
    title,
    source: couponOpenSource.productCard,
    couponLink: deep_link,
  });
  navigateAnotherStackWithParams(BALANCE, VOUCHER, { id, mode, cartInputEnabled: true, navSource: SCANNER });
}

/** Shows a suggested challenge or lottery on the journey. */
export async function openChallenge(item: object, report: { data: object; brandId: string }) {
  await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHALLENGES_CLICK_CHALLENGE, report);
  navigateAnotherStackWithParams(JOURNEY_STACK, TROPHY_DETAILS, { item, isChallenge: true, navSource: SCANNER });
}
