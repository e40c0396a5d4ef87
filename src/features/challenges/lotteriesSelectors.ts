import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';
import type { AnyLottery } from './challengeFacts';

export const selectRoot = () => (state: RootState) => state.lotteries;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectActiveLottery = createPropertySelector('activeLottery');
export const selectLoading = createPropertySelector('loading');
export const selectLotteriesHistory = createPropertySelector('lotteriesHistory');
export const selectHistoryLoading = createPropertySelector('historyLoading');
export const selectClaimLotteryPrizeLoading = createPropertySelector('claimLotteryPrizeLoading');

/** The history goes first: what it has is over, also while an older list says that it runs. */
export const selectAllLotteries = shared(() =>
  createSelector([selectLotteriesHistory(), selectActiveLottery()], (past, active): AnyLottery[] => [
    ...past,
    ...active,
  ]),
);

export const selectLotteriesHistoryWinnerCard = (lotteryId: string) =>
  createSelector([selectLotteriesHistory()], (history) => history.find(({ id }) => id === lotteryId));
