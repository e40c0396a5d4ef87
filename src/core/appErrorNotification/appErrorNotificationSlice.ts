import type { Reducer } from '@reduxjs/toolkit';
import type { ImageSourcePropType } from 'react-native';
import { addNotice, hideNotice, withoutNotice, type Queued } from '../appNotification/noticeQueue';
import { actionSet } from '../store/actionSet';
import { on, sliceReducer } from '../store/sliceReducer';
import { UserActions } from '../user/userSlice';

/** A failure that the user should read about and may act on. */
export type AppErrorNotice = {
  title: string;
  body: string;
  image?: ImageSourcePropType;
  buttonPrimaryText?: string;
  buttonPrimaryIconLeft?: string;
  buttonPrimaryVariant?: string;
  onPrimaryPress?: () => void;
};

export type AppErrorNotificationItem = AppErrorNotice & Queued;
export type AppErrorNotificationState = { notifications: AppErrorNotificationItem[] };

export const { actions: AppErrorNotificationActions, types: AppErrorNotificationTypes } = actionSet(
  'AppErrorNotification/',
  {
    addErrorNotification: (data: AppErrorNotice) => ({ data }),
    removeErrorNotification: (id: number) => ({ id }),
    clearErrorNotification: (id: number) => ({ id }),
  },
);

const initialState: AppErrorNotificationState = { notifications: [] };

export const appErrorNotificationReducer: Reducer<AppErrorNotificationState> = sliceReducer(
  initialState,
  on(AppErrorNotificationActions.addErrorNotification, (state, { data }) => addNotice(state.notifications, data)),
  on(AppErrorNotificationActions.removeErrorNotification, (state, { id }) => hideNotice(state.notifications, id)),
  on(AppErrorNotificationActions.clearErrorNotification, (state, { id }) => {
    state.notifications = withoutNotice(state.notifications, id);
  }),
  on(UserActions.logout, () => initialState),
);
