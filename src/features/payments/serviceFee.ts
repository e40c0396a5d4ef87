import { selectAppInfoParamsServiceFee } from '#/core/appInfo/appInfoSelectors';
import { useSelect } from '#/core/store/useSelect';
import type { Amount } from '#/features/balance/useMoney';

/** In the base currency; NaN while the service hasn't told it. */
export const useServiceFee = () => parseFloat(String(useSelect(selectAppInfoParamsServiceFee)));

/**
 * What reaches the account, all in the user's money. Below the threshold the fee is taken off; the service judges that
 * in its base currency, so the threshold comes unrounded.
 */
export function getFeeUsedAmount(amount: Amount, threshold: number, fee: number) {
  if (Number(amount) >= threshold) return { finalAmount: amount, withFee: false };
  if (Number(amount) < fee) return { finalAmount: 0, withFee: false };
  return { finalAmount: (Number(amount) - fee).toFixed(2), withFee: true };
}
