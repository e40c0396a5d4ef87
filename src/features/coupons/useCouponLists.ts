import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { useFetched, type Fetched, type FetchConditions } from '#/core/store/useFetched';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { MoneyVouchersActions } from './moneyVouchersSlice';
import { ALL_REDEEMS, RedeemsActions } from './redeemsSlice';
import { VouchersActions } from './vouchersSlice';

/** The coupons that the user has taken. */
export const useFetchedRedeems = (occasion?: FetchConditions) =>
  useFetched(RedeemsActions.getRedeems, { actionCreator: () => RedeemsActions.getRedeems(ALL_REDEEMS), ...occasion });

// Each list of offers, with the days on which the user can have them.

export function useFetchedVouchers(occasion?: FetchConditions): Fetched {
  useFetched(RedeemsActions.getNextPossibleRedeems, occasion);
  return useFetched(VouchersActions.getVouchers, { actionCreator: VouchersActions.getVouchersData, ...occasion });
}

export function useFetchedMoneyVouchers(occasion?: FetchConditions): Fetched {
  useFetched(MoneyVouchersActions.getMoneyVouchersValidation, occasion);
  return useFetched(MoneyVouchersActions.getMoneyVouchers, {
    actionCreator: MoneyVouchersActions.getMoneyVouchersData,
    ...occasion,
  });
}

export function useFetchedCashbacks(occasion?: FetchConditions): Fetched {
  useFetched(RedeemsActions.getNextPossibleRedeemsReceipts, occasion);
  return useFetched(ReceiptsActions.getVouchersReceipts, occasion);
}

/** The list for one of `VOUCHER_SCREEN_MODES`. */
export function useFetchedOffers(mode?: string, occasion?: FetchConditions): Fetched {
  const { MONEY_VOUCHER, RECEIPT } = VOUCHER_SCREEN_MODES;
  const vouchers = useFetchedVouchers({ ...occasion, isOn: mode !== MONEY_VOUCHER && mode !== RECEIPT });
  const moneyVouchers = useFetchedMoneyVouchers({ ...occasion, isOn: mode === MONEY_VOUCHER });
  const cashbacks = useFetchedCashbacks({ ...occasion, isOn: mode === RECEIPT });
  if (mode === RECEIPT) return cashbacks;
  return mode === MONEY_VOUCHER ? moneyVouchers : vouchers;
}
