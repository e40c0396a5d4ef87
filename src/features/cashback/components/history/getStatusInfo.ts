import { RECEIPT_VOUCHER_STATUSES, TAG_TYPE, USER_RECEIPTS_STATUSES } from '#/core/constants';
import messages, { formatMessage, type TextDescriptor } from '#/i18n/messages';
import type { TagType } from '#/ui/cardTag/cardTagSchema';

const { couponState, photoBlock, couponBlock } = messages.app.receiptForm;
const { PENDING, PENDING_CUSTOMER_REJECT_PHOTO, PENDING_CUSTOMER_REJECT_COUPONS } = USER_RECEIPTS_STATUSES;

export type Statuses = { receiptVoucherStatus?: string; rejectionReason?: string; receiptStatus?: string };

export function getStatusInfo({ receiptVoucherStatus: coupon, rejectionReason, receiptStatus }: Statuses) {
  const rules: [holds: boolean, text: TextDescriptor, tagType: TagType][] = [
    [coupon === RECEIPT_VOUCHER_STATUSES.APPROVED, couponState.approved, TAG_TYPE.APPROVED],
    [receiptStatus === PENDING, couponState.inReview, TAG_TYPE.IN_REVIEW],
    [rejectionReason === PENDING_CUSTOMER_REJECT_PHOTO, photoBlock.view.stateBlock.REJECTED, TAG_TYPE.REJECTED],
    [rejectionReason === PENDING_CUSTOMER_REJECT_COUPONS, couponBlock.view.stateBlock.REJECTED, TAG_TYPE.REJECTED],
    [coupon === RECEIPT_VOUCHER_STATUSES.PENDING, couponState.inReview, TAG_TYPE.IN_REVIEW],
    [coupon === RECEIPT_VOUCHER_STATUSES.REJECTED, couponState.rejected, TAG_TYPE.REJECTED],
  ];
  const [, text, tagType] = rules.find(([holds]) => holds) ?? [];
  return { statusText: text ? formatMessage(text) : '', tagType };
}
