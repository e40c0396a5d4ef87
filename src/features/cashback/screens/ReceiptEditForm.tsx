import { useNavigation } from '@react-navigation/native';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { notSentText } from '#/core/appNotification/tellNotSent';
import { RECEIPT_FORM_MODES, RECEIPT_VOUCHER_STATUSES } from '#/core/constants';
import { back } from '#/core/navigation/navigationService';
import { useRequest } from '#/core/store/useRequest';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { isPicked } from '../form/formRules';
import { ReceiptForm } from '../form/ReceiptForm';
import { storedFormData } from '../form/storedReceipt';
import type { ReceiptDraft, StoredReceiptRoute } from '../form/types';
import { selectVouchersReceipts } from '../receiptsSelectors';
import { ReceiptsActions } from '../receiptsSlice';
import { useCashbackHeader } from '../useCashbackHeader';

const { EDIT } = RECEIPT_FORM_MODES;
const {
  header,
  EDIT: { notifications },
} = messages.app.receiptForm;
const { addNotification } = AppNotificationActions;

/** A receipt that the user may mend: with another photo, or without its refused coupons. */
export function ReceiptEditForm({ route }: { route: StoredReceiptRoute }) {
  const text = useText();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const commentReceipt = useRequest(ReceiptsActions.commentReceipt);
  const updateReceiptImage = useRequest(ReceiptsActions.updateReceiptImage);
  const { receiptData, usedCouponTap } = route.params ?? {};
  const initialData = storedFormData(receiptData, useSelect(selectVouchersReceipts), EDIT);
  const isInReview = receiptData?.individualReceiptVoucherStatus === RECEIPT_VOUCHER_STATUSES.PENDING;
  useCashbackHeader(isInReview ? header.review.title : header.EDIT.title);

  // A photo that is refused with attempts left never settles: the form tells why, and the user sends again.
  async function send(receiptId: string, { photo, photoDiff, comment, deletedCoupons: vouchers }: ReceiptDraft) {
    if (comment) await commentReceipt({ receiptId, comment });
    if (photoDiff && isPicked(photo)) {
      await updateReceiptImage({ receiptId, photo });
      dispatch(addNotification({ icon: 'check', message: text(notifications.imageUpdateSuccess) }));
    }
    if (vouchers.length) dispatch(ReceiptsActions.deleteVouchersReceipt({ receiptId, vouchers }));
    if (navigation.isFocused()) back();
  }

  function tellFailure(failure: unknown) {
    if (!readRefusal(failure).isCancelled) dispatch(addNotification({ message: notSentText() }));
  }

  return (
    <ReceiptForm
      formMode={EDIT}
      initialData={initialData}
      usedCouponTap={usedCouponTap}
      onSumbit={receiptData && ((draft) => send(receiptData._id, draft).catch(tellFailure))}
    />
  );
}
