import { createSelector } from '@reduxjs/toolkit';
import { selectRecycledTimesBaseOnHistory } from '#/core/user/userSelectors';
import { selectIsGettingStartedAchieved } from '#/features/challenges/combinedSelectors';
import { selectRecyclingBagItemsAmount } from '#/features/scanner/scannerSelectors';
import { selectMyStations } from '#/features/stations/stationsSelectors';

/** How far the user is with getting started. Who waits for the challenge's end is "between". */
export const selectStage = () =>
  createSelector(
    [
      selectIsGettingStartedAchieved(),
      selectRecycledTimesBaseOnHistory(),
      selectRecyclingBagItemsAmount(),
      selectMyStations(),
    ],
    (isAchieved, recycledTimes, packages, ownStations) => {
      if (isAchieved) return 'achieved';
      if (recycledTimes !== 0) return 'between';
      if (packages === 0) return 'scanning';
      return ownStations?.length === 0 ? 'station' : 'between';
    },
  );
