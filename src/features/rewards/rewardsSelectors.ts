import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { shared } from '#/core/store/shared';
import {
  selectIsShowTreasureClaimedOverlay,
  selectTreasureChest,
  selectUpdatedTasks,
} from '#/features/missions/missionsSelectors';
import {
  selectUnControlAvailabilityChallenges,
  selectUnControlAvailabilityTreasure,
} from '#/features/stations/stationSelectors';

export const selectFloatingRewards = () => (state: RootState) => state.floatingRewards.items;
export const selectOverlayCards = () => (state: RootState) => state.overlayGamification.items;

const ifAny = <Item>(items: Item[]) => (items.length ? items : undefined);

/** The cards that may show now, if any: a drop-off holds those of challenges back until its chests were seen. */
export const selectDueCards = shared(() =>
  createSelector([selectOverlayCards(), selectUnControlAvailabilityChallenges()], (cards, areChallengesFree) =>
    ifAny(cards.filter(({ type }) => areChallengesFree || type !== 'scan_challenge')),
  ),
);

/** The chests that may show now, if any. */
export const selectDueChests = shared(() =>
  createSelector(
    [selectTreasureChest(), selectIsShowTreasureClaimedOverlay(), selectUnControlAvailabilityTreasure()],
    (chests, isAsked, isFree) => (isAsked && isFree ? ifAny(chests) : undefined),
  ),
);

/** Of the tasks that have just moved, those that are now done. */
export const selectFinishedTasks = shared(() =>
  createSelector([selectUpdatedTasks()], (tasks) =>
    tasks.filter(({ itemsAmount, task }) => itemsAmount === task?.value),
  ),
);
