import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { isSameId } from '#/core/data/isSameId';
import { selectAccessible } from '#/core/entityAccess/selectAccessible';
import { selectBrands } from '../brands/brandsSelectors';
import { selectVouchersReceiptsWithAB } from '../cashback/receiptsSelectors';
import { selectCharities } from '../charities/charitiesSelectors';
import { listVouchers, type ListedVoucher } from './availability';
import { selectMoneyVouchers, selectNextPossibleRedeems as selectNextMoneyRedeems } from './moneyVouchersSelectors';
import { selectNextPossibleRedeems, selectNextPossibleRedeemsReceipts } from './redeemsSelectors';
import { selectVouchers } from './vouchersSelectors';

export const selectVouchersWithAB = selectAccessible(selectVouchers);
export const selectMoneyVouchersWithAB = selectAccessible(selectMoneyVouchers);

export const voucherSortedList = () =>
  createSelector([selectVouchersWithAB(), selectNextPossibleRedeems(), selectBrands()], listVouchers);

export const moneyVoucherSortedList = () =>
  createSelector([selectMoneyVouchersWithAB(), selectNextMoneyRedeems(), selectBrands()], listVouchers);

/** The cashback coupons. */
export const selectActiveVouchers = () =>
  createSelector([selectVouchersReceiptsWithAB(), selectNextPossibleRedeemsReceipts()], (vouchers, entries) =>
    listVouchers(
      vouchers.filter(({ active }) => active),
      entries,
    ),
  );

function selectListOf(mode?: string): (state: RootState) => ListedVoucher[] {
  if (mode === VOUCHER_SCREEN_MODES.RECEIPT) return selectActiveVouchers();
  return mode === VOUCHER_SCREEN_MODES.MONEY_VOUCHER ? moneyVoucherSortedList() : voucherSortedList();
}

export const selectVoucherById = (id: string, mode?: string) =>
  createSelector([selectListOf(mode)], (vouchers) => vouchers.find((voucher) => isSameId(voucher.id, id)));

const selectIsFilled = (selectList: () => (state: RootState) => unknown[]) => () =>
  createSelector([selectList()], ({ length }) => length > 0);

export const selectIsDonationHighlightShow = selectIsFilled(selectCharities);
export const selectIsVouchersHighlightShow = selectIsFilled(voucherSortedList);
export const selectIsMoneyVouchersHighlightShow = selectIsFilled(moneyVoucherSortedList);
