import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { isSameId } from '#/core/data/isSameId';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';
import { selectVouchers } from './vouchersSelectors';

export const selectRoot = () => (state: RootState) => state.redeems;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectEtag = createPropertySelector('etag');
export const selectNextPossibleRedeems = createPropertySelector('nextPossibleRedeems');
export const selectNextPossibleRedeemsInProgress = createPropertySelector('nextPossibleRedeemsInProgress');
export const selectNextPossibleRedeemsUpdateNeeded = createPropertySelector('nextPossibleRedeemsUpdateNeeded');
export const selectNextPossibleRedeemsReceipts = createPropertySelector('nextPossibleRedeemsReceipts');
export const selectNextPossibleRedeemsReceiptsInProgress = createPropertySelector(
  'nextPossibleRedeemsReceiptsInProgress',
);
export const selectNextPossibleRedeemsReceiptsUpdateNeeded = createPropertySelector(
  'nextPossibleRedeemsReceiptsUpdateNeeded',
);
export const selectUserRedeemMLTries = createPropertySelector('userRedeemMLTries');

/** Newest first. */
export const selectRedeems = shared(() =>
  createSelector([createPropertySelector('data')()], (redeems) =>
    [...redeems].sort((a, b) => b.redeemDate.getTime() - a.redeemDate.getTime()),
  ),
);

/** Each with its coupon, also one that the store no longer shows to this user. */
export const selectUnusedRedeems = shared(() =>
  createSelector([selectRedeems(), selectVouchers()], (redeems, vouchers) =>
    redeems.flatMap(({ voucherId, used, ...redeem }) => {
      const voucher = vouchers.find(({ id }) => id === voucherId);
      return voucher && !used ? [{ ...redeem, voucher }] : [];
    }),
  ),
);

export type UnusedRedeem = ReturnType<ReturnType<typeof selectUnusedRedeems>>[number];

/** By the id that is given here, else by that of the props. */
export const selectRedeem = (id?: string) =>
  createSelector(
    [selectRedeems(), (_state: RootState, props?: { id?: string }) => id ?? props?.id],
    (redeems, wanted) => redeems.find((redeem) => isSameId(redeem.id, wanted)),
  );

export const selectVoucherForRedeem = (id?: string) =>
  createSelector([selectRedeem(id), selectVouchers()], (redeem, vouchers) =>
    vouchers.find((voucher) => voucher.id === redeem?.voucherId),
  );
