import type { ReviewStatus, UserReceipt } from '#/api/records/userReceipt';
import type { Voucher } from '#/api/records/voucher';
import { RECEIPT_FORM_MODES, RECEIPT_VOUCHER_STATUSES } from '#/core/constants';
import { extractReceiptPhoto, isPhotoApproved } from '../receiptFeeds';
import { getVoucherDataById, type ReceiptHistoryRow } from '../receiptHistory';
import type { CouponLines, FormMode, FormPhoto, ReceiptCouponLine, ReceiptFormData, ReceiptRejections } from './types';

const { APPROVED } = RECEIPT_VOUCHER_STATUSES;

export const getInitialPhoto = (receipt: UserReceipt): FormPhoto => ({
  uri: extractReceiptPhoto(receipt)?.image?.source,
});

export function getInitialCoupons({ data }: UserReceipt, vouchers: Voucher[]): CouponLines {
  const lines: Record<string, Required<ReceiptCouponLine>> = {};
  for (const { _id, voucher } of data.vouchers) {
    const id = voucher?.data?.voucher_type_id;
    const line = (lines[id] ??= {
      amount: 0,
      data: getVoucherDataById(vouchers, id),
      voucherReceiptIds: [],
      voucherIdsInReceipt: [],
    });
    line.amount += 1;
    line.voucherReceiptIds.push(_id);
    line.voucherIdsInReceipt.push(voucher?._id);
  }
  return lines;
}

const outcomeOf = ({ status, rejections }: ReviewStatus) =>
  status === APPROVED ? { status } : { status, message: rejections?.message, reasons: rejections?.reasons };

/** The view form leaves approved coupons out, so that they show their price in place of a tag. */
export function getRejectionsData(receipt: UserReceipt, formMode: FormMode): ReceiptRejections {
  const review = extractReceiptPhoto(receipt)?.status;
  const entries = receipt.data.vouchers.filter(
    ({ status }) => status && (formMode === RECEIPT_FORM_MODES.EDIT || status.status !== APPROVED),
  );
  return {
    photo: review && !isPhotoApproved(receipt) ? outcomeOf(review) : null,
    coupons: Object.fromEntries(entries.map(({ _id, status }) => [_id, outcomeOf(status)])),
  };
}

/** What the edit and the view form open with. */
export const storedFormData = (
  receiptData: ReceiptHistoryRow | undefined,
  vouchers: Voucher[],
  formMode: FormMode,
): ReceiptFormData =>
  receiptData
    ? {
        receiptData,
        photo: getInitialPhoto(receiptData),
        coupons: getInitialCoupons(receiptData, vouchers),
        rejectionsData: getRejectionsData(receiptData, formMode),
      }
    : { photo: {}, coupons: {} };
