import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { useFetched, type Fetched, type Occasion } from '#/core/store/useFetched';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { MoneyVouchersActions } from './moneyVouchersSlice';
import { ALL_REDEEMS, RedeemsActions } from './redeemsSlice';
import { VouchersActions } from './vouchersSlice';

/** The coupons that the user has taken. */
export const useRedeems = (occasion?: Occasion) =>
  useFetched(RedeemsActions.getRedeems, { ask: () => RedeemsActions.getRedeems(ALL_REDEEMS), ...occasion });

// Each list of offers, with the days on which the user can have them.

export function useVouchers(occasion?: Occasion): Fetched {
  useFetched(RedeemsActions.getNextPossibleRedeems, occasion);
  return useFetched(VouchersActions.getVouchers, { ask: VouchersActions.getVouchersData, ...occasion });
}

export function useMoneyVouchers(occasion?: Occasion): Fetched {
  useFetched(MoneyVouchersActions.getMoneyVouchersValidation, occasion);
  return useFetched(MoneyVouchersActions.getMoneyVouchers, {
    ask: MoneyVouchersActions.getMoneyVouchersData,
    ...occasion,
  });
}

export function useCashbacks(occasion?: Occasion): Fetched {
  useFetched(RedeemsActions.getNextPossibleRedeemsReceipts, occasion);
  return useFetched(ReceiptsActions.getVouchersReceipts, occasion);
}

/** The list for one of `VOUCHER_SCREEN_MODES`. */
export function useOffers(mode?: string, occasion?: Occasion): Fetched {
  const { MONEY_VOUCHER, RECEIPT } = VOUCHER_SCREEN_MODES;
  const vouchers = useVouchers({ ...occasion, isOn: mode !== MONEY_VOUCHER && mode !== RECEIPT });
  const moneyVouchers = useMoneyVouchers({ ...occasion, isOn: mode === MONEY_VOUCHER });
  const cashbacks = useCashbacks({ ...occasion, isOn: mode === RECEIPT });
  if (mode === RECEIPT) return cashbacks;
  return mode === MONEY_VOUCHER ? moneyVouchers : vouchers;
}
