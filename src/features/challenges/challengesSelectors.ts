import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';

export const selectRoot = () => (state: RootState) => state.challenges;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectLoading = createPropertySelector('loading');
export const selectHistoryLoading = createPropertySelector('historyLoading');
export const selectChallengesHistory = createPropertySelector('challengesHistory');
export const selectChallengesWithUserStatus = createPropertySelector('challenges');

const TROPHY_CASE_SIZE = 10;

export const selectUserTrophies = shared(() =>
  createSelector([selectChallengesHistory()], (history) =>
    history.filter(
      ({ isActive, trophyType, showInUserTrophies }) => isActive && trophyType !== 'streak' && showInUserTrophies,
    ),
  ),
);

export const selectUserTrophyCase = shared(() =>
  createSelector([selectUserTrophies()], (trophies) => trophies.slice(0, TROPHY_CASE_SIZE)),
);

/** Without those that are sold out, which no list draws. */
export const selectRewardPageChallenges = shared(() =>
  createSelector([selectChallengesWithUserStatus()], (challenges) =>
    challenges.filter(({ showInRewardPage, soldOut }) => showInRewardPage && !soldOut),
  ),
);
