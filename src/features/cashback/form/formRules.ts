import { RECEIPT_FORM_MODES, RECEIPT_IMAGE_STATUSES, RECEIPT_VOUCHER_STATUSES } from '#/core/constants';
import type { ReceiptHistoryRow } from '../receiptHistory';
import type { ReceiptPhotoFile } from '../receiptsSlice';
import type {
  CouponLines,
  CouponUnit,
  FormCoupon,
  FormMode,
  FormPhoto,
  ReceiptCouponLine,
  ReceiptDraft,
  ReceiptRejections,
  RejectionInfo,
} from './types';

const { CREATE, EDIT } = RECEIPT_FORM_MODES;
const { APPROVED, PENDING, REJECTED } = RECEIPT_VOUCHER_STATUSES;

export const isBlocked = ({ active, customVoucherData }: FormCoupon) =>
  !active || Boolean(customVoucherData?.isDisabled);

export const isPicked = (photo: FormPhoto | null): photo is ReceiptPhotoFile =>
  photo?.uri !== undefined && photo.base64 !== undefined;

export const isSettledOrWaiting = (status?: string) => status === APPROVED || status === PENDING;

export const hasReasons = (outcome: RejectionInfo | null) => Boolean(outcome?.message && outcome.reasons);

const wantsNewPhoto = ({ photo }: ReceiptRejections) => photo?.status === RECEIPT_IMAGE_STATUSES.PENDING_CUSTOMER;

export const unitsOf = (lines: CouponLines): CouponUnit[] =>
  Object.entries(lines).flatMap(([id, { amount, data, voucherReceiptIds, voucherIdsInReceipt }]) =>
    Array.from({ length: amount }, (_, place) => ({
      ...data,
      id, // also of a coupon that has left the catalogue
      voucherReceiptId: voucherReceiptIds?.[place],
      voucherIdInReceipt: voucherIdsInReceipt?.[place],
    })),
  );

const withoutFirst = (ids: string[] = [], id?: string) => ids.filter((_, place) => !id || place !== ids.indexOf(id));

export const withoutLine = <Line>(lines: Record<string, Line>, id: string) =>
  Object.fromEntries(Object.entries(lines).filter(([key]) => key !== id));

/** The coupons' records may come, or change, while the form is open. What is no longer there leaves the form too. */
export const withRecordsOf = (
  latest: Record<string, Pick<ReceiptCouponLine, 'data'>>,
  lines: CouponLines,
): CouponLines =>
  Object.fromEntries(
    Object.entries(lines).flatMap(([id, line]) => (latest[id] ? [[id, { ...line, data: latest[id].data }]] : [])),
  );

/** Takes one piece off a stored receipt's lines. A line goes with its last piece. */
export function withoutUnit(lines: CouponLines, { id = '', voucherReceiptId, voucherIdInReceipt }: CouponUnit) {
  const line = lines[id];
  if (!line || line.amount <= 1) return withoutLine(lines, id);
  const rest = {
    ...line,
    amount: line.amount - 1,
    voucherReceiptIds: withoutFirst(line.voucherReceiptIds, voucherReceiptId),
    voucherIdsInReceipt: withoutFirst(line.voucherIdsInReceipt, voucherIdInReceipt),
  };
  return { ...lines, [id]: rest };
}

export const offersSubmit = (mode: FormMode, { photoDiff, deletedCoupons }: ReceiptDraft) =>
  mode === CREATE || (mode === EDIT && (photoDiff || deletedCoupons.length > 0));

/** It is whole, and it answers all that the review has asked for. */
export function canSubmit(
  mode: FormMode,
  { coupons, photo, photoDiff, comment, deletedCoupons, rejectionsData }: ReceiptDraft,
) {
  const lines = Object.values(coupons);
  // A stored receipt may lose its last coupon, so that its Coins come back.
  const hasContent = lines.some(({ amount }) => amount) || deletedCoupons.length > 0;
  if (!photo || !hasContent) return false;
  // What was claimed in time is mended also when the offer has ended.
  if (mode === CREATE && lines.some(({ data }) => isBlocked(data))) return false;
  if (wantsNewPhoto(rejectionsData) && !photoDiff) return false;
  const hasRefusedCoupon = Object.values(rejectionsData.coupons).some(({ status }) => status === REJECTED);
  return !hasRefusedCoupon || deletedCoupons.length > 0 || comment !== '';
}

export const offersRemoval = (receipt: ReceiptHistoryRow, rejections: ReceiptRejections) =>
  Boolean(receipt._id) && (!isSettledOrWaiting(receipt.individualReceiptVoucherStatus) || wantsNewPhoto(rejections));
