import { daysAfter } from './days';
import type { Coupon, Redeem } from './seed/coupons';

/** How long a code that was activated at a till is good for. */
const AT_THE_TILL = 15 * 60 * 1000;

export function couponDocument(coupon: Coupon, order: number) {
  const { id, method, brand, picture, points, cash = 0, userLimit, everyDays, start, notice } = coupon;
  const isWebShop = method === 'url' && !coupon.isShareable;
  return {
    _id: id,
    meta: { timestamp: { createdAt: start, updatedAt: start } },
    data: {
      order,
      active: true,
      title: coupon.title,
      description: coupon.description,
      brand_id: brand,
      image: picture,
      image_main: { key: id, source: picture },
      coupon_method: method,
      coupon_id: method === 'kupong' ? 1000 + order : undefined,
      price: { points, cash: 0 },
      cashback: { points: 0, cash },
      user_limit: userLimit,
      user_redeem_interval: everyDays,
      user_limit_per_interval: everyDays && 1,
      type_interval: everyDays && 'DAY',
      redeem_start_date: start,
      redeem_end_date: coupon.end,
      show_barcode: method === 'kupong',
      show_space_between_symbols: method === 'kupong',
      show_share: coupon.isShareable,
      stores: coupon.stores,
      rules: method === 'money' ? [] : ['One coupon for each purchase.', 'Not together with other offers.'],
      notification_info: notice ? { value: notice } : null,
      url: brand && `https://${brand}.example`,
      coupon_url: isWebShop ? `https://${brand}.example/offer` : undefined,
      coupon_url_button_title: isWebShop ? 'Go to the shop' : undefined,
      text_after_redeem: method === 'url' ? 'Enter this code at the checkout.' : 'Show this code at the till.',
      deep_link: `gettobrin://coupon?id=${id}`,
    },
  };
}

export function redeemDocument({ id, owner, couponId, code, date, isUsed, isShared }: Redeem, coupon: Coupon) {
  const isAtTheTill = coupon.method === 'kupong' && !isShared;
  const end = isAtTheTill ? Date.parse(date) + AT_THE_TILL : daysAfter(coupon.end, 1).getTime() - 1;
  return {
    _id: id,
    meta: { owner: String(owner), timestamp: { createdAt: date, updatedAt: date } },
    data: {
      voucher_type_id: couponId,
      redeem_date: date,
      used: isUsed,
      share: isShared,
      coupon: {
        name: coupon.title,
        imageUrl: coupon.picture,
        couponCode: code,
        interleavedCode: code,
        code_identifier: 'ITF',
        validFrom: date,
        validTo: new Date(end).toISOString(),
      },
    },
  };
}
