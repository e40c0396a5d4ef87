import { RECEIPT_FORM_MODES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import messages from '#/i18n/messages';
import { ReceiptForm } from '../form/ReceiptForm';
import { storedFormData } from '../form/storedReceipt';
import type { StoredReceiptProps } from '../form/types';
import { selectVouchersReceipts } from '../receiptsSelectors';
import { useCashbackHeader } from '../useCashbackHeader';

const { VIEW } = RECEIPT_FORM_MODES;

/** A receipt that was handed in, to look at. */
export function ReceiptViewForm({ receiptData, usedCouponTap }: StoredReceiptProps) {
  const initialData = storedFormData(receiptData, useSelect(selectVouchersReceipts), VIEW);
  useCashbackHeader(messages.app.receiptForm.header.VIEW.title);
  return <ReceiptForm formMode={VIEW} initialData={initialData} usedCouponTap={usedCouponTap} />;
}
