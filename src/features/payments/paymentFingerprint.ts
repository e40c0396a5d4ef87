import type { HistoryAmounts } from '#/api/records/historyEntry';
import { transactionTypes } from '#/core/constants';

const COUPONS: string[] = [transactionTypes.VOUCHERS, transactionTypes.MONEY_VOUCHER];

export type PaymentValue = Pick<HistoryAmounts, 'cash'> & { type: string; points?: number | string };

/** The kind and amount of a payment, the same in the order and in the history. Of a coupon only the price counts. */
export const paymentFingerprint = ({ type, points = 0, cash = 0 }: PaymentValue) =>
  [type, Math.abs(Number(points)), COUPONS.includes(type) ? '' : Math.abs(cash).toFixed(2)].join(' ');
