import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { RECEIPT_FORM_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { RECEIPT_FORM_SUBMITTED } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages from '#/i18n/messages';
import { HeaderBackButtonEnchanced } from '../components/HeaderBackButtonEnchanced';
import { isPicked } from '../form/formRules';
import { ReceiptForm } from '../form/ReceiptForm';
import { couponsIdsOf } from '../receiptTotals';
import type { ReceiptDraft } from '../form/types';
import { selectCart, selectSavedPhoto } from '../receiptsSelectors';
import { ReceiptsActions } from '../receiptsSlice';
import { useCashbackHeader } from '../useCashbackHeader';

/** A new receipt for the coupons in the cart, on one page. */
export function ReceiptCreateForm() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const initialData = { coupons: useSelect(selectCart), photo: useSelect(selectSavedPhoto) };
  const [sent, setSent] = useState(0);
  useCashbackHeader(messages.app.cashback.redeem.header.title, { BackButton: HeaderBackButtonEnchanced });

  // Who comes back finds the form as empty as the cart, and not a receipt to send again.
  function onSent() {
    setSent(sent + 1);
    if (navigation.isFocused()) navigate(RECEIPT_FORM_SUBMITTED);
  }

  function submit({ coupons, photo, comment }: ReceiptDraft) {
    if (!isPicked(photo)) return;
    dispatch(ReceiptsActions.createReceipt({ couponsIds: couponsIdsOf(coupons), photo, comment }, onSent));
  }

  return <ReceiptForm key={sent} formMode={RECEIPT_FORM_MODES.CREATE} initialData={initialData} onSumbit={submit} />;
}
