import type { Reducer } from '@reduxjs/toolkit';
import { actionSet } from '#/core/store/actionSet';
import { on, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import { createUUID } from '#/core/text/createUUID';
import type { RewardIcon } from './rewardDrawings';

export type FloatingRewardItem = {
  type: string;
  reward?: {
    points?: number;
    connectedPoints?: number;
    cash?: number;
    cashFloat?: number;
    xp?: number;
    tickets?: number;
  };
  icon?: RewardIcon;
};

export type QueuedReward = FloatingRewardItem & { id: string; visible: boolean };

export type FloatingRewardsState = { items: QueuedReward[] };

export const { actions: FloatingRewardActions, types: FloatingRewardTypes } = actionSet('FloatingRewards/', {
  addItem: (item: FloatingRewardItem) => ({ item: { ...item, id: createUUID(), visible: true } }),
  removeItem: (id: string) => ({ id }),
});

const initialState: FloatingRewardsState = { items: [] };

/** The rewards that rise over the screen as bubbles. */
export const floatingRewardsReducer: Reducer<FloatingRewardsState> = sliceReducer(
  initialState,
  on(FloatingRewardActions.addItem, (state, { item }) => {
    state.items.push(item);
  }),
  on(FloatingRewardActions.removeItem, (state, { id }) => {
    state.items = state.items.filter((item) => item.id !== id);
  }),
  on(UserActions.logout, () => initialState),
);
