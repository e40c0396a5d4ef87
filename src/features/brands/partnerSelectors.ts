import { createSelector } from '@reduxjs/toolkit';
import { today } from '#/core/dates/useToday';
import { shared } from '#/core/store/shared';
import { selectChallengesAndLotteries } from '#/features/challenges/combinedSelectors';
import { selectActiveVouchers, selectVouchersWithAB } from '#/features/coupons/couponListSelectors';
import { brandFilter } from './brandFilter';
import { selectBrandsForPartner } from './brandsSelectors';

/** The partners that the user may see, each with its offers. */
export const selectPartnerBrands = shared(() =>
  createSelector(
    [selectBrandsForPartner(), selectVouchersWithAB(), selectChallengesAndLotteries(), selectActiveVouchers(), today],
    brandFilter,
  ),
);
