import type { Reducer } from '@reduxjs/toolkit';
import { withoutNotice } from '../appNotification/noticeQueue';
import { actionSet } from '../store/actionSet';
import { on, sliceReducer } from '../store/sliceReducer';

type NotificationId = number | string;
type TrophyNotification = { id: NotificationId; visible: boolean; [field: string]: unknown };

/** Oldest first. */
export type AppTrophyNotificationState = { trophyNotifications: TrophyNotification[] };

export const { actions: AppTrophyNotificationActions, types: AppTrophyNotificationTypes } = actionSet(
  'AppTrophyNotification/',
  {
    addTrophyNotification: (data: { id?: NotificationId | null; [field: string]: unknown }) => ({ data }),
    removeTrophyNotification: (id: NotificationId) => ({ id }),
  },
);

const initialState: AppTrophyNotificationState = { trophyNotifications: [] };

export const appTrophyNotificationReducer: Reducer<AppTrophyNotificationState> = sliceReducer(
  initialState,
  on(AppTrophyNotificationActions.addTrophyNotification, (state, { data }) => {
    state.trophyNotifications.push({ ...data, id: data.id || Date.now(), visible: true });
  }),
  on(AppTrophyNotificationActions.removeTrophyNotification, (state, { id }) => {
    state.trophyNotifications = withoutNotice(state.trophyNotifications, id);
  }),
);
