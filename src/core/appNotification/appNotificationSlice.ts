import type { Reducer } from '@reduxjs/toolkit';
import type { FoundEntry } from '#/api/lostAnswers/entries';
import { actionSet } from '../store/actionSet';
import { on, sliceReducer } from '../store/sliceReducer';
import { UserActions } from '../user/userSlice';
import { addNotice, hideNotice, withoutNotice, type Queued } from './noticeQueue';

/** A short notice over the screen: a snack bar, or a toaster. */
export type AppNotice = {
  /** Of several things of its kind, the one that the message is about. */
  title?: string;
  message: string;
  icon?: string;
  type?: string;
  variant?: string;
  toaster?: boolean;
  /** Confirms what the user has just done, and goes after a glance. Other good news goes by itself too, but later. */
  autoClose?: boolean;
  loader?: boolean;
  /** Tells of a lack of network, and goes when there is one. */
  isOffline?: boolean;
  /** The keys of requests that may have been done. It goes when nobody needs to wonder any more. */
  doubtedKeys?: string[];
  numberOfLines?: number;
  /** Of the app's own. A press on the notice follows it. */
  link?: string;
  /** What it tells of, if that is something whose answer got lost. */
  found?: FoundEntry;
};

/** The type of the notice that an e-mail's link has failed. */
export const FAILED_LINK = 'failedEmailLink';

export type AppNotificationState = { notifications: (AppNotice & Queued & { isRead?: boolean })[] };

export const { actions: AppNotificationActions, types: AppNotificationTypes } = actionSet('AppNotification/', {
  addNotification: (data: AppNotice) => ({ data }),
  /** It has been in front for as long as it takes to read it. */
  setRead: (id: number) => ({ id }),
  removeNotification: (id: number) => ({ id }),
  clearNotification: (id: number) => ({ id }),
});

const initialState: AppNotificationState = { notifications: [] };

const isSame = (a: AppNotice, b: AppNotice) =>
  a.message === b.message && a.title === b.title && a.link === b.link && a.found?.key === b.found?.key;

export const appNotificationReducer: Reducer<AppNotificationState> = sliceReducer(
  initialState,
  on(AppNotificationActions.addNotification, (state, { data }) => {
    // Whoever presses again is told again, but not in ever more bars. One bar then tells of all that is in doubt.
    const earlier = state.notifications.find((notice) => notice.visible && isSame(notice, data))?.doubtedKeys ?? [];
    const doubtedKeys = data.doubtedKeys && [...new Set([...earlier, ...data.doubtedKeys])];
    state.notifications = state.notifications.filter((notice) => !isSame(notice, data));
    addNotice(state.notifications, { ...data, doubtedKeys });
  }),
  on(AppNotificationActions.setRead, (state, { id }) => {
    for (const notice of state.notifications) if (notice.id === id) notice.isRead = true;
  }),
  on(AppNotificationActions.removeNotification, (state, { id }) => hideNotice(state.notifications, id)),
  on(AppNotificationActions.clearNotification, (state, { id }) => {
    state.notifications = withoutNotice(state.notifications, id);
  }),
  // The new e-mail's link isn't the one that has failed.
  on(UserActions.requestEmailCodeSuccess, ({ notifications }) => {
    for (const notice of notifications) if (notice.type === FAILED_LINK) notice.visible = false;
  }),
  on(UserActions.logout, () => initialState),
);
