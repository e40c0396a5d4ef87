import { RECEIPT_FORM_MODES } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import messages from '#/i18n/messages';
import { ReceiptForm } from '../form/ReceiptForm';
import { storedFormData } from '../form/storedReceipt';
import type { StoredReceiptRoute } from '../form/types';
import { selectVouchersReceipts } from '../receiptsSelectors';
import { useCashbackHeader } from '../useCashbackHeader';

const { VIEW } = RECEIPT_FORM_MODES;

/** A receipt that was handed in, to look at. */
export function ReceiptViewForm({ route }: { route: StoredReceiptRoute }) {
  const { receiptData, usedCouponTap } = route.params ?? {};
  const initialData = storedFormData(receiptData, useSelect(selectVouchersReceipts), VIEW);
  useCashbackHeader(messages.app.receiptForm.header.VIEW.title);
  return <ReceiptForm formMode={VIEW} initialData={initialData} usedCouponTap={usedCouponTap} />;
}
