import type { Reducer } from '@reduxjs/toolkit';
import { AppActions } from '#/core/app/appSlice';
import { isRecord } from '#/core/data/isRecord';
import { actionSet } from '#/core/store/actionSet';
import { on, sliceReducer } from '#/core/store/sliceReducer';
import { UserActions } from '#/core/user/userSlice';
import { createUUID } from '#/core/text/createUUID';
import type { RewardIcon } from './rewardDrawings';

export type OverlayCardReward = {
  xp: number;
  points: number;
  connectedPoints: number;
  /** Whole units of the service's base currency; `cashFloat` has the fraction too. */
  cash: number;
  cashFloat?: number;
  tickets?: number;
  /** The treasure chest opens with a drop-off before this day. */
  expireDate?: string;
  showTreasure: boolean;
  /** There is something to show. */
  isAvailable: boolean;
};

export type OverlayCardItem = {
  type: string;
  subtitle: string;
  title: string;
  text?: string;
  icon?: RewardIcon;
  reward: OverlayCardReward;
};

export type QueuedCard = OverlayCardItem & { id: string; visible: boolean };

/** Whether a saved card can be drawn: another version of the app may have saved another kind. */
export function isDrawable(card: unknown): card is QueuedCard {
  if (!isRecord(card) || !card.id || !isRecord(card.reward)) return false;
  const { reward, icon = '', ...fields } = card;
  // The number of a picture in the app's bundle is another one's after an update, or nobody's.
  return typeof icon === 'string' && ![...Object.values(fields), ...Object.values(reward)].some(isRecord);
}

export type OverlayGamificationState = { items: QueuedCard[] };

export const { actions: OverlayGamificationActions, types: OverlayGamificationTypes } = actionSet(
  'OverlayGamification/',
  {
    addItem: (item: OverlayCardItem) => ({ item: { ...item, id: createUUID(), visible: true } }),
    removeItem: (id: string) => ({ id }),
  },
);

const initialState: OverlayGamificationState = { items: [] };

/** The cards that tell of something achieved, in the order in which they are shown. */
export const overlayGamificationReducer: Reducer<OverlayGamificationState> = sliceReducer(
  initialState,
  on(OverlayGamificationActions.addItem, (state, { item }) => {
    state.items.push(item);
  }),
  on(OverlayGamificationActions.removeItem, (state, { id }) => {
    state.items = state.items.filter((item) => item.id !== id);
  }),
  on([UserActions.logout, AppActions.drawingFailed], () => initialState),
);
