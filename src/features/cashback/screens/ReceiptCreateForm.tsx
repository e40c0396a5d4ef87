import { RECEIPT_FORM_MODES } from '#/core/constants';
import { replace } from '#/core/navigation/navigationService';
import { RECEIPT_FORM_SUBMITTED } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectActiveVouchers } from '#/features/coupons/couponListSelectors';
import messages from '#/i18n/messages';
import { HeaderBackButtonEnchanced } from '../components/HeaderBackButtonEnchanced';
import { isPicked, withRecordsOf } from '../form/formRules';
import { ReceiptForm } from '../form/ReceiptForm';
import type { ReceiptDraft } from '../form/types';
import { selectCart, selectSavedPhoto } from '../receiptsSelectors';
import { couponsIdsOf } from '../receiptTotals';
import { useCashbackHeader } from '../useCashbackHeader';
import { useSendReceipt } from '../useSendReceipt';

/** A new receipt for the coupons in the cart, on one page. */
export function ReceiptCreateForm() {
  const sendReceipt = useSendReceipt();
  const cart = useSelect(selectCart);
  // The cart's own records know nothing of a coupon that is sold out by now.
  const offers = Object.fromEntries(useSelect(selectActiveVouchers).map((data) => [data.id, { data }]));
  const initialData = { coupons: withRecordsOf({ ...cart, ...offers }, cart), photo: useSelect(selectSavedPhoto) };
  useCashbackHeader(messages.app.cashback.redeem.header.title, { BackButton: HeaderBackButtonEnchanced });

  async function submit({ coupons, photo, comment }: ReceiptDraft) {
    if (!isPicked(photo)) return;
    await sendReceipt({ couponsIds: couponsIdsOf(coupons), photo, comment });
    replace(RECEIPT_FORM_SUBMITTED);
  }

  return (
    <ReceiptForm
      // Who was elsewhere when the receipt was taken finds the form as empty as the cart, and nothing to send again.
      key={String(couponsIdsOf(cart).length > 0)}
      formMode={RECEIPT_FORM_MODES.CREATE}
      initialData={initialData}
      onSumbit={submit}
    />
  );
}
