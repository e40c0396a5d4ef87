import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { RECEIPT_FORM_MODES, RECEIPT_VOUCHER_STATUSES } from '#/core/constants';
import { back } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { useRequest, useRequestSequence } from '#/ui/useRequest';
import { isPicked } from '../form/formRules';
import { ReceiptForm } from '../form/ReceiptForm';
import { storedFormData } from '../form/storedReceipt';
import type { ReceiptDraft, StoredReceiptProps } from '../form/types';
import { selectVouchersReceipts } from '../receiptsSelectors';
import { ReceiptsActions } from '../receiptsSlice';
import { useCashbackHeader } from '../useCashbackHeader';

const { EDIT } = RECEIPT_FORM_MODES;
const { header, EDIT: texts } = messages.app.receiptForm;

/** A receipt that the user may mend: with another photo, or without its refused coupons. */
export function ReceiptEditForm({ receiptData, usedCouponTap }: StoredReceiptProps) {
  const text = useText();
  const dispatch = useDispatch();
  const photoUpdated = { icon: 'check', message: text(texts.notifications.imageUpdateSuccess) };
  const deleteCoupons = useRequest(ReceiptsActions.deleteVouchersReceipt);
  const initialData = storedFormData(receiptData, useSelect(selectVouchersReceipts), EDIT);
  const { run: send } = useRequestSequence(
    async (ask, { receiptId, ...draft }: ReceiptDraft & { receiptId: string }) => {
      const { photo, photoDiff, comment, deletedCoupons: vouchers } = draft;
      const isNewPhoto = photoDiff && isPicked(photo);
      if (comment) await ask(ReceiptsActions.commentReceipt, { receiptId, comment });
      if (isNewPhoto) await ask(ReceiptsActions.updateReceiptImage, { receiptId, photo });
      if (vouchers.length) void deleteCoupons.send({ receiptId, vouchers });
      return isNewPhoto;
    },
    (isNewPhoto) => (isNewPhoto ? photoUpdated : undefined),
    Object.values(initialData.coupons)[0]?.data.title,
  );
  const isInReview = receiptData?.individualReceiptVoucherStatus === RECEIPT_VOUCHER_STATUSES.PENDING;
  useCashbackHeader(isInReview ? header.review.title : header.EDIT.title);

  async function update(receiptId: string, draft: ReceiptDraft) {
    if (await send({ ...draft, receiptId })) dispatch(AppNotificationActions.addNotification(photoUpdated));
    back();
  }

  return (
    <ReceiptForm
      formMode={EDIT}
      initialData={initialData}
      usedCouponTap={usedCouponTap}
      onSumbit={receiptData && ((draft) => update(receiptData._id, draft))}
    />
  );
}
