import { selectIsShowRedeemMoneyPaypal, selectIsShowRedeemMoneyTrustly } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { BankAccounts } from './BankAccounts';

/** The store's tab for withdrawals. */
export function WithdrawTab() {
  const hasTrustly = useSelect(selectIsShowRedeemMoneyTrustly);
  const hasPaypal = useSelect(selectIsShowRedeemMoneyPaypal);
  if (hasTrustly) return <BankAccounts type="trustly" />;
  return <BankAccounts type={hasPaypal ? 'paypal' : 'ermolo'} />;
}
