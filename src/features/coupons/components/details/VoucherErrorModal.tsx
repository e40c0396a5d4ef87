import { useState } from 'react';
import { shallowEqual, useDispatch } from 'react-redux';
import { selectIsOnline, selectShowMaintenancePopup } from '#/core/app/appSelectors';
import { getValueFromPath } from '#/core/data/getValueFromPath';
import { goBack } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import { ScanErrorModal } from '#/features/cashback/components/ScanErrorModal';
import messages, { useText } from '#/i18n/messages';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { selectRedeemsError, selectRedeemsErrorExtraInfo } from '../../redeemsSelectors';
import { RedeemsActions } from '../../redeemsSlice';
import { selectVoucherError, selectVoucherErrorExtraInfo } from '../../vouchersSelectors';
import { VouchersActions } from '../../vouchersSlice';

function displayOf(error: unknown, extraInfo: unknown) {
  const title = getValueFromPath<string>(extraInfo, 'title') ?? '';
  const text = getValueFromPath<string>(extraInfo, 'text') ?? '';
  return { title, text, isVisible: Boolean(error || title || text) };
}

type Props = {
  isSubmitting: boolean;
  /** For a refusal that comes without an explanation. */
  message?: string;
};

/** What went wrong with a coupon or a redeem, whichever request it was. */
export function VoucherErrorModal({ isSubmitting, message }: Props) {
  const text = useText();
  const dispatch = useDispatch();
  const isOnline = useSelect(selectIsOnline);
  const isServicePopupOpen = useSelect(selectShowMaintenancePopup);
  const ofVoucher = displayOf(useSelect(selectVoucherError), useSelect(selectVoucherErrorExtraInfo));
  const ofRedeem = displayOf(useSelect(selectRedeemsError), useSelect(selectRedeemsErrorExtraInfo));

  const isVisible = isOnline && !isServicePopupOpen && !isSubmitting && (ofVoucher.isVisible || ofRedeem.isVisible);
  const explanation = ofVoucher.text || ofRedeem.text;
  const fallback = explanation ? '' : message || text(messages.app.form.error.unknown);
  const wording = { title: ofVoucher.title || ofRedeem.title || fallback, text: explanation };
  // The words stay while the sheet leaves.
  const [shown, setShown] = useState(wording);
  if (isVisible && !shallowEqual(wording, shown)) setShown(wording);

  function close() {
    if (!isVisible) return;
    if (ofVoucher.isVisible) dispatch(VouchersActions.clearVoucherError());
    if (ofRedeem.isVisible) dispatch(RedeemsActions.clearRedeemError());
  }

  return (
    <ScanErrorModal
      isVisible={isVisible}
      {...shown}
      iconType="confused"
      buttonPrimaryText={text(messages.app.store.voucher.redeem.error.cta)}
      buttonPrimaryVariant={BUTTON_VARIANTS.SECONDARY}
      onPrimaryPress={() => {
        close();
        goBack();
      }}
      onClose={close}
    />
  );
}
