import { withLists } from './lists';
import type { Answer } from '../rest/Api';
import { fromListAnswer, type ListAnswer } from './normalizer';
import type { Picture } from './Picture';

/** What the service thinks of a receipt, a photo or a coupon on it. */
export type ReviewStatus = { status: string; rejections?: { message?: string; reasons?: string[] } };

export type ReceiptImage = { image: Picture; status: ReviewStatus };

/** Finds the outcome of a coupon's review. */
export type VoucherReceiptId = string;

/** Names a coupon that is to be taken off its receipt. */
export type VoucherIdInReceipt = string;

/** One claimed piece of a cashback coupon. */
export type ReceiptVoucher = {
  _id: VoucherReceiptId;
  /** The redeemed coupon, with the id of its catalogue entry. */
  voucher: { _id: VoucherIdInReceipt; data: { voucher_type_id: string; redeem_date: string } };
  status: ReviewStatus;
};

/** A receipt that the user handed in for cashback, as the service sends it. */
export type UserReceipt = {
  _id: string;
  data: {
    status: { status: string };
    /** The last one counts. */
    images: ReceiptImage[];
    vouchers: ReceiptVoucher[];
  };
};

const toReceipt = (receipt: UserReceipt): UserReceipt => ({
  ...receipt,
  data: withLists(receipt.data, 'images', 'vouchers'),
});

export const normalizeUserReceipts = fromListAnswer(
  ({ success, meta, serverDateTime, results }: ListAnswer<UserReceipt>): Answer<UserReceipt[]> => ({
    success,
    meta,
    serverDateTime,
    result: results.map(toReceipt),
  }),
);
