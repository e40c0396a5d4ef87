import type { CouponLines } from './form/types';

/** Texts with two decimals, or 0 where nothing could be counted. */
type Sums = { points: string | 0; cash: string | 0 };

type Side = 'price' | 'cashback';

export type ReceiptSummaryTotals = { coupons: number; price: Sums; cashback: Sums };

const NOTHING: Sums = { points: 0, cash: 0 };

export const countOf = (coupons: CouponLines) => Object.values(coupons).reduce((sum, { amount }) => sum + amount, 0);

export const totalOf = (coupons: CouponLines, side: Side, unit: keyof Sums) =>
  Object.values(coupons).reduce((sum, { data, amount }) => sum + (data[side]?.[unit] ?? 0) * amount, 0);

export function receiptTotals(coupons: CouponLines): ReceiptSummaryTotals {
  const lines = Object.values(coupons);
  if (lines.some(({ data }) => !data.price || !data.cashback)) return { coupons: 0, price: NOTHING, cashback: NOTHING };
  const sum = (side: Side, unit: keyof Sums) => totalOf(coupons, side, unit).toFixed(2);
  return {
    coupons: countOf(coupons),
    price: { points: sum('price', 'points'), cash: sum('price', 'cash') },
    cashback: { points: sum('cashback', 'points'), cash: sum('cashback', 'cash') },
  };
}

/** Each coupon's id as often as it is claimed. */
export const couponsIdsOf = (coupons: CouponLines) =>
  Object.entries(coupons).flatMap(([id, { amount }]) => Array.from({ length: amount }, () => id));
