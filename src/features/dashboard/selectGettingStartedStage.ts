import { createSelector } from '@reduxjs/toolkit';
import { selectPhase } from '#/core/store/phases';
import { shared } from '#/core/store/shared';
import { selectRecycledTimesBaseOnHistory } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { selectIsGettingStartedAchieved } from '#/features/challenges/combinedSelectors';
import { selectBagPhase, selectRecyclingBagItemsAmount } from '#/features/scanner/scannerSelectors';
import { selectMyStations } from '#/features/stations/stationsSelectors';
import { StationsActions } from '#/features/stations/stationsSlice';

/**
 * How far the user is with getting started. Who waits for the challenge's end is "between". Undefined while that isn't
 * known of somebody who may be new.
 */
export const selectGettingStartedStage = shared(() =>
  createSelector(
    [
      selectIsGettingStartedAchieved(),
      selectRecycledTimesBaseOnHistory(),
      selectRecyclingBagItemsAmount(),
      selectMyStations(),
      selectPhase(ChallengeActions.getChallenges),
      selectPhase(UserActions.getUserRecycleHistory),
      selectBagPhase(),
      selectPhase(StationsActions.getMyStations),
    ],
    (isAchieved, recycledTimes, packages, ownStations, ...phases) => {
      const [ofChallenges, ofRecyclings, ofBag, ofStations] = phases;
      if (recycledTimes === 0 && ofChallenges === 'awaited') return undefined;
      if (isAchieved) return 'achieved';
      if (recycledTimes !== 0) return 'between';
      if (ofRecyclings === 'awaited' || ofBag === 'awaited') return undefined;
      if (packages === 0) return 'scanning';
      if (ofStations === 'awaited') return undefined;
      return ownStations?.length === 0 ? 'station' : 'between';
    },
  ),
);
