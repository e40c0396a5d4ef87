import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.levels;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectLevels = createPropertySelector('levels');
export const selectLoading = createPropertySelector('loading');
export const selectGamificationUpdateStream = createPropertySelector('gamificationUpdateStream');
export const selectBalanceStream = createPropertySelector('balanceStream');

export const selectCurrentLevel = createPropertySelector('currentLevel');
export const selectCurrentLevelTotalGoal = createPropertySelector('currentLevelTotalGoal');
export const selectNextLevel = createPropertySelector('nextLevel');
export const selectNextLevelGoal = createPropertySelector('nextLevelGoal');
export const selectNextLevelTotalGoal = createPropertySelector('nextLevelTotalGoal');
export const selectLatestLevelUp = createPropertySelector('latestAchievedLevelUp');

export const selectRecycleReceiptBagData = createPropertySelector('recycleReceiptBagData');
export const selectRecycleReceiptTreasuresData = createPropertySelector('recycleReceiptTreasuresData');
export const selectRecycleReceiptChallengesData = createPropertySelector('recycleReceiptChallengesData');
export const selectRecycleReceiptLevelsData = createPropertySelector('recycleReceiptLevelsData');

export const selectStreamChallengesData = createPropertySelector('streamChallengesData');
export const selectStreamCompletedChallengesData = createPropertySelector('streamCompletedChallengesData');
