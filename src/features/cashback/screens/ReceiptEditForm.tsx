import { useDispatch } from 'react-redux';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { RECEIPT_FORM_MODES, RECEIPT_VOUCHER_STATUSES } from '#/core/constants';
import { back } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';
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
  const commentReceipt = useRequest(ReceiptsActions.commentReceipt);
  const updateReceiptImage = useRequest(ReceiptsActions.updateReceiptImage, () => photoUpdated);
  const initialData = storedFormData(receiptData, useSelect(selectVouchersReceipts), EDIT);
  const isInReview = receiptData?.individualReceiptVoucherStatus === RECEIPT_VOUCHER_STATUSES.PENDING;
  useCashbackHeader(isInReview ? header.review.title : header.EDIT.title);

  async function send(receiptId: string, { photo, photoDiff, comment, deletedCoupons: vouchers }: ReceiptDraft) {
    const removeCoupons = () =>
      vouchers.length && dispatch(ReceiptsActions.deleteVouchersReceipt({ receiptId, vouchers }));

    if (comment) await commentReceipt.run({ receiptId, comment });
    if (photoDiff && isPicked(photo)) {
      await updateReceiptImage.run({ receiptId, photo }, removeCoupons);
      dispatch(AppNotificationActions.addNotification(photoUpdated));
    } else removeCoupons();
    back();
  }

  return (
    <ReceiptForm
      formMode={EDIT}
      initialData={initialData}
      usedCouponTap={usedCouponTap}
      onSumbit={receiptData && ((draft) => send(receiptData._id, draft))}
    />
  );
}
