import { BankDrawing, PaypalDrawing, TrustlyDrawing } from '#/assets/illustrations/accountDrawings';
import {
  selectIsShowBankAccountManuallyAdd,
  selectIsShowBankAccountManuallyAddTrustly,
  selectIsShowRedeemMoneyPaypal,
  selectIsShowRedeemMoneyTrustly,
} from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import messages from '#/i18n/messages';

const { paypal, trustly, manual } = messages.app.addBankAccount.options;

/** The ways to add an account that the market offers. `type` names the way to the screen that adds one. */
export function useOfferedAccountTypes() {
  const hasPaypal = useSelect(selectIsShowRedeemMoneyPaypal);
  const hasTrustly = useSelect(selectIsShowRedeemMoneyTrustly);
  const hasManualTrustly = useSelect(selectIsShowBankAccountManuallyAddTrustly);
  const hasManual = useSelect(selectIsShowBankAccountManuallyAdd);
  return [
    { id: 'paypal', type: 'paypal', title: paypal, icon: PaypalDrawing, isOffered: hasPaypal },
    { id: 'trustly', type: 'trustly', title: trustly, icon: TrustlyDrawing, isOffered: hasTrustly },
    { id: 'manual_trustly', type: 'manual_trustly', title: manual, icon: BankDrawing, isOffered: hasManualTrustly },
    { id: 'manual', type: 'ermolo', title: manual, icon: BankDrawing, isOffered: hasManual },
  ].filter(({ isOffered }) => isOffered);
}
