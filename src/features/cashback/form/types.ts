import type { VoucherIdInReceipt, VoucherReceiptId } from '#/api/records/userReceipt';
import type { RECEIPT_FORM_MODES } from '#/core/constants';
import type { ReceiptHistoryRow } from '../receiptHistory';
import type { CartVoucher, ReceiptPhotoFile } from '../receiptsSlice';

export type FormMode = (typeof RECEIPT_FORM_MODES)[keyof typeof RECEIPT_FORM_MODES];

/** Empty when the coupon has left the catalogue. */
export type FormCoupon = Partial<CartVoucher>;

export type ReceiptCouponLine = {
  amount: number;
  data: FormCoupon;
  /** On a stored receipt both lists hold one id for each piece, in the same order. */
  voucherReceiptIds?: VoucherReceiptId[];
  voucherIdsInReceipt?: VoucherIdInReceipt[];
};

/** By the coupon's id. */
export type CouponLines = Record<string, ReceiptCouponLine>;

/** What a card stands for: a line of the cart, or one piece of a stored receipt. */
export type CouponUnit = FormCoupon & { voucherReceiptId?: VoucherReceiptId; voucherIdInReceipt?: VoucherIdInReceipt };

/** A stored photo has its address at most. */
export type FormPhoto = Partial<ReceiptPhotoFile>;

export type RejectionInfo = { status: string; message?: string; reasons?: string[] };

export type ReceiptRejections = { photo: RejectionInfo | null; coupons: Record<VoucherReceiptId, RejectionInfo> };

export type ReceiptFormData = {
  coupons: CouponLines;
  photo: FormPhoto | null;
  receiptData?: ReceiptHistoryRow;
  rejectionsData?: ReceiptRejections;
};

export type ReceiptDraft = {
  coupons: CouponLines;
  photo: FormPhoto | null;
  comment: string;
  deletedCoupons: VoucherIdInReceipt[];
  /** The photo is not the one that the form opened with. */
  photoDiff: boolean;
  rejectionsData: ReceiptRejections;
};

export type StoredReceiptProps = { receiptData: ReceiptHistoryRow | undefined; usedCouponTap?: boolean };
