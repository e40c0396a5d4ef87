import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { selectAccessible } from '#/core/entityAccess/selectAccessible';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';
import { selectCash, selectPoints } from '#/features/balance/balanceSelectors';
import { totalOf } from './receiptTotals';

export const selectRoot = () => (state: RootState) => state.receipts;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectVouchersReceipts = createPropertySelector('data');
export const selectCart = createPropertySelector('cart');
export const selectSavedPhoto = createPropertySelector('savedPhoto');
export const selectReceiptFormSubmitting = createPropertySelector('receiptFormSubmitting');

export const selectVouchersReceiptsWithAB = selectAccessible(selectVouchersReceipts);

/** The Coins that the cart costs, and the cash that its receipt pays back. */
export const selectCashbackCartInfo = shared(() =>
  createSelector([selectCart()], (cart) => ({
    points: totalOf(cart, 'price', 'points'),
    cash: totalOf(cart, 'cashback', 'cash'),
  })),
);

/** What is left of the balance once the cart is paid. */
export const selectCartFreeBalance = shared(() =>
  createSelector([selectCart(), selectCash(), selectPoints()], (cart, cash, points) => ({
    cash: cash - totalOf(cart, 'price', 'cash'),
    points: points - totalOf(cart, 'price', 'points'),
  })),
);
