import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { selectAppCountry } from '#/core/appSettings/appSettingsSelectors';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { aggregateCountryBasedRewards } from '#/core/rewards/aggregateCountryBasedRewards';
import { shared } from '#/core/store/shared';

export const selectRoot = () => (state: RootState) => state.missions;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectActiveMission = createPropertySelector('activeMission');
export const selectMissionValidation = createPropertySelector('missionValidation');
export const selectLoading = createPropertySelector('loading');
export const selectError = createPropertySelector('error');
export const selectUpdatedTasks = createPropertySelector('updatedTasks');
export const selectIsMissionDone = createPropertySelector('isMissionDone');
export const selectMissionsHistory = createPropertySelector('missionsHistory');
export const selectHistoryLoading = createPropertySelector('historyLoading');
export const selectTreasureChest = createPropertySelector('treasure');
export const selectIsShowTreasureClaimedOverlay = createPropertySelector('showTreasureClaimedOverlay');
export const selectMissionReward = createPropertySelector('missionReward');
export const selectTooltipActiveMissionId = createPropertySelector('tooltipActiveMissionId');
export const selectShowMissionBottomSheet = createPropertySelector('showMissionBottomSheet');

/** What the active mission brings in the user's market. */
export const selectRewardScheme = shared(() =>
  createSelector([selectActiveMission(), selectAppCountry()], (mission, country) =>
    aggregateCountryBasedRewards(mission?.rewards, country),
  ),
);
