import type { UserReceipt } from '#/api/records/userReceipt';
import type { Voucher } from '#/api/records/voucher';
import { getDaysBetweenDates } from '#/core/dates/betweenDates';
import { formatDateMMMDDYYYY, formatDateYYYYMMDD } from '#/core/dates/formatDate';
import { serviceTime } from '#/core/time/serviceClock';
import messages, { formatMessage } from '#/i18n/messages';

/** One coupon of a receipt. The receipt's forms are opened with it. */
export type ReceiptHistoryRow = UserReceipt & {
  /** Empty when the coupon has left the catalogue. */
  redeemedVoucher: Partial<Voucher>;
  individualReceiptVoucherStatus: string;
  redeemedDate: string;
};

export const getVoucherDataById = (vouchers: Voucher[], id: string): Partial<Voucher> =>
  vouchers.find((voucher) => voucher.id === id) ?? {};

const rowsOf = (receipt: UserReceipt, catalogue: Voucher[]) =>
  receipt.data.vouchers.map(({ voucher, status }): ReceiptHistoryRow => ({
    ...receipt,
    redeemedVoucher: getVoucherDataById(catalogue, voucher?.data?.voucher_type_id),
    individualReceiptVoucherStatus: status?.status,
    redeemedDate: voucher?.data?.redeem_date,
  }));

/** The rows by the phone's day, and the day that came first in the list last. */
export function receiptSections(receipts: UserReceipt[], catalogue: Voucher[]) {
  const days = new Map<string, ReceiptHistoryRow[]>();
  for (const row of receipts.flatMap((receipt) => rowsOf(receipt, catalogue))) {
    const day = formatDateYYYYMMDD(row.redeemedDate);
    if (!days.get(day)?.push(row)) days.set(day, [row]);
  }
  return [...days].map(([key, data]) => ({ key, data })).reverse();
}

export function dayTitle(day: string): string {
  const { today, yesterday, daysAgo } = messages.app.profile.statistics;
  const days = getDaysBetweenDates(day, formatDateYYYYMMDD(serviceTime()));
  if (days <= 0) return formatMessage(today);
  if (days === 1) return formatMessage(yesterday);
  return days <= 6 ? formatMessage(daysAgo, { days }) : formatDateMMMDDYYYY(day);
}
