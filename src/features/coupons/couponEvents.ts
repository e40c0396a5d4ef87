import type { Voucher } from '#/api/records/voucher';
import type { couponOpenSource } from '#/core/constants';
import type { BrandImpression } from '#/features/brands/useBrandImpressions';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

type Source = (typeof couponOpenSource)[keyof typeof couponOpenSource];

/** Tells that a coupon was pressed; with a `source`, also its link. */
export function reportCouponPress(coupon: Voucher, place?: { source: Source; brand_name?: string }) {
  const { id, brand_id, title, couponMethod, type_interval, active, createdAt, cashback, price, deep_link } = coupon;
  return AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_VOUCHERS_COUPON, {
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
    ...(place && { ...place, couponLink: deep_link }),
  });
}

/** What a list of coupons reports of one that comes into view. */
export const couponImpression =
  (origin: string, campaignType: 'voucher' | 'cashback') =>
  ({ id, brand_id, targetBrandId }: Voucher): BrandImpression => ({
    origin,
    brandId: brand_id || targetBrandId,
    campaignId: id,
    campaignType,
  });
