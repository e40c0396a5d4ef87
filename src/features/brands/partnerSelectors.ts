import { createSelector } from '@reduxjs/toolkit';
import { selectChallengesAndLotteries } from '#/features/challenges/combinedSelectors';
import { selectActiveVouchers, selectVouchersWithAB } from '#/features/coupons/couponListSelectors';
import { brandFilter } from './brandFilter';
import { selectBrandsForPartner } from './brandsSelectors';

/** The partners that the user may see, each with its offers. */
export const selectPartnerBrands = () =>
  createSelector(
    [selectBrandsForPartner(), selectVouchersWithAB(), selectChallengesAndLotteries(), selectActiveVouchers()],
    brandFilter,
  );
