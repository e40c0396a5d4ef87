import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { isSameId } from '#/core/data/isSameId';
import { today } from '#/core/dates/useToday';
import { selectAccessible } from '#/core/entityAccess/selectAccessible';
import { shared } from '#/core/store/shared';
import { selectBrands } from '#/features/brands/brandsSelectors';
import { selectVouchersReceiptsWithAB } from '#/features/cashback/receiptsSelectors';
import { selectCharities } from '#/features/charities/charitiesSelectors';
import { listVouchers, type ListedVoucher } from './availability';
import { selectMoneyVouchers, selectNextPossibleRedeems as selectNextMoneyRedeems } from './moneyVouchersSelectors';
import { selectNextPossibleRedeems, selectNextPossibleRedeemsReceipts } from './redeemsSelectors';
import { selectVouchers } from './vouchersSelectors';

export const selectVouchersWithAB = selectAccessible(selectVouchers);
export const selectMoneyVouchersWithAB = selectAccessible(selectMoneyVouchers);

export const voucherSortedList = shared(() =>
  createSelector([selectVouchersWithAB(), selectNextPossibleRedeems(), selectBrands(), today], listVouchers),
);

export const moneyVoucherSortedList = shared(() =>
  createSelector([selectMoneyVouchersWithAB(), selectNextMoneyRedeems(), selectBrands(), today], listVouchers),
);

/** The cashback coupons. */
export const selectActiveVouchers = shared(() =>
  createSelector([selectVouchersReceiptsWithAB(), selectNextPossibleRedeemsReceipts(), today], (vouchers, entries) =>
    listVouchers(
      vouchers.filter(({ active }) => active),
      entries,
    ),
  ),
);

function selectListOf(mode?: string): (state: RootState) => ListedVoucher[] {
  if (mode === VOUCHER_SCREEN_MODES.RECEIPT) return selectActiveVouchers();
  return mode === VOUCHER_SCREEN_MODES.MONEY_VOUCHER ? moneyVoucherSortedList() : voucherSortedList();
}

export const selectVoucherById = (id: string, mode?: string) =>
  createSelector([selectListOf(mode)], (vouchers) => vouchers.find((voucher) => isSameId(voucher.id, id)));

const selectIsFilled = (selectList: () => (state: RootState) => unknown[]) =>
  shared(() => createSelector([selectList()], ({ length }) => length > 0));

export const selectIsDonationHighlightShow = selectIsFilled(selectCharities);
export const selectIsVouchersHighlightShow = selectIsFilled(voucherSortedList);
export const selectIsMoneyVouchersHighlightShow = selectIsFilled(moneyVoucherSortedList);
